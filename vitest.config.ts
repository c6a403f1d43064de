import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { phoneRuntimeConfig } from './host/browser/vite_plugin.ts';

export default defineConfig({
  ...phoneRuntimeConfig,
  test: {
    include: ['{src,host}/**/*.test.{ts,tsx}'],
    browser: {
      enabled: true,
      headless: true,
      provider: playwright({ launchOptions: { executablePath: '/usr/bin/chromium' } }),
      instances: [{ browser: 'chromium', viewport: { width: 390, height: 844 } }],
    },
  },
});
