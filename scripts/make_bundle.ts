import { execFile } from 'node:child_process';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export type Platform = 'android' | 'ios';

export const projectFolder = fileURLToPath(new URL('..', import.meta.url));
const bundler = createRequire(import.meta.url).resolve('react-native/cli.js');

interface Bundle {
  platform: Platform;
  entry?: string;
  /** Gets `main.js`, its source map and the assets. */
  folder: string;
  /** Another Metro configuration than the project's. */
  config?: string;
}

/** The minified program of one platform, as it stands before Hermes compiles it. */
export async function makeBundle({ platform, entry = 'src/index.ts', folder, config }: Bundle) {
  const script = join(folder, 'main.js');
  const options = {
    platform,
    dev: 'false',
    minify: 'true',
    'entry-file': entry,
    'bundle-output': script,
    'sourcemap-output': `${script}.map`,
    'assets-dest': folder,
    config: config ?? 'metro.config.cjs',
  };
  await run(process.execPath, [
    bundler,
    'bundle',
    ...Object.entries(options).flatMap(([name, value]) => [`--${name}`, value]),
  ]);
  return script;
}

/** Runs a program in the project's folder. When it fails, the error tells what it said. */
export function run(program: string, values: string[]) {
  return new Promise<void>((resolve, reject) => {
    const options = { cwd: projectFolder, maxBuffer: 2 ** 26 };
    execFile(program, values, options, (error, output, errors) => {
      if (error) reject(new Error(errors || output || error.message));
      else resolve();
    });
  });
}
