import { playwright } from '@vitest/browser-playwright';
import { configDefaults, defineConfig } from 'vitest/config';
import { phoneRuntimeConfig } from './host/browser/vite_plugin.ts';
import { findChromium } from './scripts/chromium.ts';

const phoneCheck = 'host/phone/**/*.test.ts';
/** Milliseconds until a test gives up what it wants to press or see. */
const longestStep = 5000;

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        ...phoneRuntimeConfig,
        test: {
          name: 'screens',
          include: ['{src,host}/**/*.test.{ts,tsx}'],
          exclude: [...configDefaults.exclude, phoneCheck],
          setupFiles: 'host/browser/test_setup.ts',
          attachmentsDir: 'build/attachments',
          expect: { poll: { timeout: longestStep } },
          browser: {
            enabled: true,
            headless: true,
            screenshotDirectory: 'build/screenshots',
            provider: playwright({
              actionTimeout: longestStep,
              launchOptions: { executablePath: findChromium() },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      },
      {
        test: {
          name: 'phone',
          include: [phoneCheck],
          testTimeout: 30_000,
          // Bundling takes every processor, and animations in the browser would stumble.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
