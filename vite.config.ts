import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { phoneRuntimeConfig } from './host/browser/vite_plugin.ts';

export default defineConfig({
  ...phoneRuntimeConfig,
  // An edit redraws what it changes, and the scene that is open stays. Nothing redraws the start.
  plugins: [
    ...phoneRuntimeConfig.plugins,
    react({ refreshExclude: /\/node_modules\/|\/browser\/main\.tsx$/ }),
  ],
  root: 'host/browser',
});
