import { availableParallelism, loadavg } from 'node:os';
import { playwright } from '@vitest/browser-playwright';
import type { Plugin } from 'vite';
import { configDefaults, defineConfig } from 'vitest/config';
import { phoneRuntimeConfig } from './host/browser/vite_plugin.ts';
import { fixDay } from './host/fixed_day.ts';
import { findChromium } from './scripts/chromium.ts';

const phoneCheck = 'host/phone/**/*.test.ts';
const shippedCheck = 'host/phone/shipped/*.test.ts';
const phoneTests = { setupFiles: 'host/phone/test_setup.ts', testTimeout: 30_000 };
/** A machine that is busy gets more time: with other work, or with all the tests at once. */
const patience = Math.max(process.env.ALL_TESTS ? 3 : 1, loadavg()[0]! / availableParallelism());
/** Milliseconds until a test gives up what it wants to press or see. */
const longestStep = 5000 * patience;

/** The day on which tests run, where it isn't the usual one: TEST_DAY=2028-02-29T23:58:00. */
const day = JSON.stringify(process.env.TEST_DAY);
const onFixedDay: Plugin = {
  name: 'on-fixed-day',
  transformIndexHtml: () => [
    { tag: 'script', children: `(${fixDay})(globalThis, ${day})`, injectTo: 'head-prepend' },
  ],
};

/** Every test file loads the libraries anew, and two thirds of that were their source maps. */
const withoutLibraryMaps: Plugin = {
  name: 'without-library-maps',
  enforce: 'post',
  transform: {
    filter: { id: /\/node_modules\// },
    handler: (code) => ({ code, map: { mappings: '' } }),
  },
};

/** Test files of one run share their modules, which nobody edits meanwhile. */
const cachedModules: Plugin = {
  name: 'cached-modules',
  configureServer({ middlewares, config }) {
    if (config.server.watch) return;
    middlewares.use((_request, response, next) => {
      const setHeader = response.setHeader.bind(response);
      response.setHeader = (name, value) =>
        setHeader(name, name === 'Cache-Control' && value === 'no-cache' ? 'max-age=3600' : value);
      next();
    });
  },
};

/** Most tests wait for animations and answers rather than for the processor. */
const maxWorkers = availableParallelism() + 4;

export default defineConfig({
  test: {
    maxWorkers,
    silent: 'passed-only',
    projects: [
      {
        ...phoneRuntimeConfig,
        plugins: [...phoneRuntimeConfig.plugins, withoutLibraryMaps, cachedModules, onFixedDay],
        test: {
          name: 'screens',
          maxWorkers,
          testTimeout: 3 * longestStep,
          // Hooks may open a mini app as well.
          hookTimeout: 3 * longestStep,
          // For a machine that stands still for a moment: no test needs it by itself.
          retry: process.env.ALL_TESTS ? 1 : 0,
          include: ['{src,host}/**/*.test.{ts,tsx}'],
          exclude: [...configDefaults.exclude, phoneCheck],
          setupFiles: 'host/browser/test_setup.ts',
          attachmentsDir: 'build/attachments',
          expect: { poll: { timeout: longestStep, interval: 20 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotDirectory: 'build/screenshots',
            provider: playwright({
              actionTimeout: longestStep,
              launchOptions: {
                executablePath: findChromium(),
                // There are more pages than processors already.
                args: ['--js-flags=--single-threaded'],
              },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      },
      {
        test: {
          ...phoneTests,
          name: 'phone',
          include: [phoneCheck],
          exclude: [...configDefaults.exclude, shippedCheck],
        },
      },
      {
        test: {
          ...phoneTests,
          name: 'shipped',
          include: [shippedCheck],
          // Bundling can take minutes: only those wait for it that need it.
          globalSetup: 'host/phone/global_setup.ts',
          // Phones mostly wait, for answers and animations.
          maxConcurrency: 3,
        },
      },
    ],
  },
});
