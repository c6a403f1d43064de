import { fileURLToPath } from 'node:url';
import type { Plugin, UserConfig } from 'vite';

const here = (file: string) => fileURLToPath(new URL(file, import.meta.url));
const webEndings = [
  '.web.tsx',
  '.web.ts',
  '.web.js',
  '.tsx',
  '.ts',
  '.jsx',
  '.js',
  '.mjs',
  '.json',
];

/**
 * Lets the browser stand in for the phone: our own source gets the played platform's
 * runtime, libraries get the plain web one.
 */
export function phoneRuntime(): Plugin {
  return {
    name: 'phone-runtime',
    enforce: 'pre',
    resolveId(source, importer) {
      if (source !== 'react-native') return null;
      const ours = importer && !importer.includes('/node_modules/');
      return here(ours ? './react_native.ts' : './react_native_libraries.ts');
    },
  };
}

export const phoneRuntimeConfig = {
  plugins: [phoneRuntime()],
  define: { __DEV__: 'true', 'process.env.NODE_ENV': '"development"', global: 'globalThis' },
  resolve: { extensions: webEndings },
  optimizeDeps: {
    exclude: ['react-native'],
    rolldownOptions: { resolve: { extensions: webEndings } },
  },
} satisfies UserConfig;
