import { availableParallelism, loadavg } from 'node:os';
import { playwright } from '@vitest/browser-playwright';
import type { Plugin } from 'vite';
import { configDefaults, defineConfig } from 'vitest/config';
import { phoneRuntimeConfig } from './host/browser/vite_plugin.ts';
import { findChromium } from './scripts/chromium.ts';

const phoneCheck = 'host/phone/**/*.test.ts';
/** A machine that is busy with other work gets more time. */
const patience = Math.max(1, loadavg()[0]! / availableParallelism());
/** Milliseconds until a test gives up what it wants to press or see. */
const longestStep = 5000 * patience;

/** Every test file loads the libraries anew, and two thirds of that were their source maps. */
const withoutLibraryMaps: Plugin = {
  name: 'without-library-maps',
  enforce: 'post',
  transform: {
    filter: { id: /\/node_modules\// },
    handler: (code) => ({ code, map: { mappings: '' } }),
  },
};

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        ...phoneRuntimeConfig,
        plugins: [...phoneRuntimeConfig.plugins, withoutLibraryMaps],
        test: {
          name: 'screens',
          testTimeout: 3 * longestStep,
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
