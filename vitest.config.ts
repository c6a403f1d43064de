import { playwright } from '@vitest/browser-playwright';
import { configDefaults, defineConfig } from 'vitest/config';
import { phoneRuntimeConfig } from './host/browser/vite_plugin.ts';
import { findChromium } from './scripts/chromium.ts';

const phoneCheck = 'host/phone/**/*.test.ts';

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
          expect: { poll: { timeout: 5000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotDirectory: 'build/screenshots',
            provider: playwright({ launchOptions: { executablePath: findChromium() } }),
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
