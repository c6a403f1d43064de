import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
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
/** Modules that depend on the phone. The browser gets a version of its own. */
const played = ['react-native', 'react-native-safe-area-context', 'react-native-video'];

/** Simulates the phone in the browser. Our own code gets the simulated runtime, libraries get the plain web version. */
function phoneRuntime(): Plugin {
  return {
    name: 'phone-runtime',
    enforce: 'pre',
    resolveId(source, importer) {
      if (!played.includes(source)) return null;
      if (source === 'react-native-video') return here('./video.tsx');
      const ours = importer && !importer.includes('/node_modules/');
      if (source === 'react-native') {
        return here(ours ? './react_native.ts' : './react_native_libraries.ts');
      }
      return importer?.endsWith('/safe_area.tsx') ? null : here('./safe_area.tsx');
    },
  };
}

/**
 * Gives every process its own cache of libraries, which takes a second to create. With a shared cache, parallel
 * runs would delete each other's files. Caches of ended processes are removed.
 */
function ownCache() {
  const caches = here('../../node_modules/.vite');
  for (const name of existsSync(caches) ? readdirSync(caches) : []) {
    if (!isRunning(Number(name))) {
      rmSync(`${caches}/${name}`, { recursive: true, force: true, maxRetries: 5 });
    }
  }
  return `${caches}/${process.pid}`;
}

function isRunning(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

const { dependencies } = JSON.parse(readFileSync(here('../../package.json'), 'utf8'));

export const phoneRuntimeConfig = {
  plugins: [phoneRuntime()],
  define: { __DEV__: 'true', 'process.env.NODE_ENV': '"development"', global: 'globalThis' },
  resolve: { extensions: webEndings },
  cacheDir: ownCache(),
  optimizeDeps: {
    exclude: played,
    // Without this, a library that is found late would reload the page.
    entries: [here('./main.tsx')],
    include: [
      ...Object.keys(dependencies).filter((name) => !played.includes(name)),
      'react/jsx-runtime',
      'react/jsx-dev-runtime',
      'react-dom',
      'react-dom/client',
      'react-native-web',
      'redux-saga/effects',
    ],
    rolldownOptions: { resolve: { extensions: webEndings } },
  },
} satisfies UserConfig;
