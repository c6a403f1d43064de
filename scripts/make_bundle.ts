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
  /** Folder for `main.js`, its source map and the assets. */
  folder: string;
  /** A Metro configuration other than the project's. */
  config?: string;
}

/** Bundles and minifies the program of one platform. */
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

/** Runs a program in the project's folder. The error after a failure contains the program's output. */
export function run(program: string, args: string[]) {
  return new Promise<void>((resolve, reject) => {
    const options = { cwd: projectFolder, maxBuffer: 2 ** 26 };
    execFile(program, args, options, (error, output, errors) => {
      if (error) reject(new Error(errors || output || error.message));
      else resolve();
    });
  });
}
