import { availableParallelism, loadavg } from 'node:os';
import { playwright } from '@vitest/browser-playwright';
import type { Plugin } from 'vite';
import { configDefaults, defineConfig } from 'vitest/config';
import { browserConfig } from './host/browser/vite_config.ts';
import { fixDay } from './host/fixed_day.ts';
import { findChromium } from './scripts/chromium.ts';

const phoneTestFiles = 'host/phone/**/*.test.ts';
const shippedTestFiles = 'host/phone/shipped/*.test.ts';
const phoneTestOptions = { setupFiles: 'host/phone/test_setup.ts', testTimeout: 30_000 };

/** Lengthens the time limits on a busy machine, and when all tests run at once. */
const slowdown = Math.max(process.env.ALL_TESTS ? 3 : 1, loadavg()[0]! / availableParallelism());
/** Milliseconds that a test waits for a button or a text. */
const stepTimeout = 5000 * slowdown;

/** Starts the browser's clock on the usual test day, or on another one: TEST_DAY=2028-02-29T23:58:00. */
const fixedDay: Plugin = {
  name: 'fixed-day',
  transformIndexHtml() {
    const day = JSON.stringify(process.env.TEST_DAY);
    const script = `(${fixDay})(globalThis, ${day})`;
    return [{ tag: 'script', children: script, injectTo: 'head-prepend' }];
  },
};

/** Drops the source maps of libraries: two thirds of what each test file would load. */
const withoutLibraryMaps: Plugin = {
  name: 'without-library-maps',
  enforce: 'post',
  transform: {
    filter: { id: /\/node_modules\// },
    handler: (code) => ({ code, map: { mappings: '' } }),
  },
};

/** Lets the browser cache modules for the next test file, unless Vitest watches for edits. */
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

/** More than there are processors, because tests often wait for animations and answers. */
const maxWorkers = availableParallelism() + 4;

export default defineConfig({
  test: {
    maxWorkers,
    silent: 'passed-only',
    projects: [
      {
        ...browserConfig,
        plugins: [...browserConfig.plugins, withoutLibraryMaps, cachedModules, fixedDay],
        test: {
          name: 'screens',
          maxWorkers,
          testTimeout: 3 * stepTimeout,
          // Hooks may open a mini app as well.
          hookTimeout: 3 * stepTimeout,
          // Other programs may stall the machine during the long run of all tests.
          retry: process.env.ALL_TESTS ? 1 : 0,
          include: ['{src,host}/**/*.test.{ts,tsx}'],
          exclude: [...configDefaults.exclude, phoneTestFiles],
          setupFiles: 'host/browser/test_setup.ts',
          attachmentsDir: 'build/attachments',
          expect: { poll: { timeout: stepTimeout, interval: 20 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotDirectory: 'build/screenshots',
            provider: playwright({
              actionTimeout: stepTimeout,
              launchOptions: {
                executablePath: findChromium(),
                // The pages of the parallel tests already keep all processors busy.
                args: ['--js-flags=--single-threaded'],
              },
            }),
            instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
          },
        },
      },
      {
        test: {
          ...phoneTestOptions,
          name: 'phone',
          include: [phoneTestFiles],
          exclude: [...configDefaults.exclude, shippedTestFiles],
        },
      },
      {
        test: {
          ...phoneTestOptions,
          name: 'shipped',
          include: [shippedTestFiles],
          // Bundles the program, which can take minutes.
          globalSetup: 'host/phone/global_setup.ts',
          // Several phones run at once, as each mostly waits for answers and animations.
          maxConcurrency: 3,
        },
      },
    ],
  },
});
