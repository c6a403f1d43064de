import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin, UserConfig } from 'vite';

/** The full path of a file that is given relative to this folder. */
const pathTo = (file: string) => fileURLToPath(new URL(file, import.meta.url));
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
/** Libraries that need a phone. Versions for the browser stand in this folder. */
const simulated = ['react-native', 'react-native-safe-area-context', 'react-native-video'];

/** Uses the versions for the browser. Our own code gets another `react-native` than libraries do. */
function browserVersions(): Plugin {
  return {
    name: 'browser-versions',
    enforce: 'pre',
    resolveId(source, importer) {
      if (!simulated.includes(source)) return null;
      if (source === 'react-native-video') return pathTo('./video.tsx');
      const isOwnCode = importer && !importer.includes('/node_modules/');
      if (source === 'react-native') {
        return pathTo(isOwnCode ? './react_native.ts' : './react_native_libraries.ts');
      }
      // The simulation itself builds on the real library.
      return importer?.endsWith('/safe_area.tsx') ? null : pathTo('./safe_area.tsx');
    },
  };
}

/** Each process caches its libraries in a folder of its own, as parallel runs would delete each other's files. */
const caches = pathTo('../../node_modules/.vite');

function removeCachesOfEndedProcesses() {
  for (const name of existsSync(caches) ? readdirSync(caches) : []) {
    if (!isRunning(Number(name))) {
      rmSync(`${caches}/${name}`, { recursive: true, force: true, maxRetries: 5 });
    }
  }
}

function isRunning(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

removeCachesOfEndedProcesses();
const { dependencies } = JSON.parse(readFileSync(pathTo('../../package.json'), 'utf8'));

export const browserConfig = {
  plugins: [browserVersions()],
  define: { __DEV__: 'true', 'process.env.NODE_ENV': '"development"', global: 'globalThis' },
  resolve: { extensions: webEndings },
  cacheDir: `${caches}/${process.pid}`,
  optimizeDeps: {
    exclude: simulated,
    // Finds all libraries at the start, because one that is found later would reload the page.
    entries: [pathTo('./main.tsx')],
    include: [
      ...Object.keys(dependencies).filter((name) => !simulated.includes(name)),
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
