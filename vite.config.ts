import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';
import { browserConfig } from './host/browser/vite_config.ts';

export default defineConfig({
  ...browserConfig,
  // After an edit, Fast Refresh keeps the open scene. An edit of `main.tsx` reloads the page.
  plugins: [
    ...browserConfig.plugins,
    react({ refreshExclude: /\/node_modules\/|\/browser\/main\.tsx$/ }),
  ],
  root: 'host/browser',
});
