import { mkdir, rm } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import settings from '../settings.json' with { type: 'json' };
import { makeBundle, type Platform, projectFolder, run } from './make_bundle.ts';

const require = createRequire(import.meta.url);
const requireFromReactNative = createRequire(require.resolve('react-native/package.json'));
const compilers: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};
const compiler = join(
  dirname(requireFromReactNative.resolve('hermes-compiler')),
  'hermesc',
  compilers[process.platform] ?? '',
);
/** File names that React Native expects. */
const programNames = { android: 'index.android.bundle', ios: 'main.jsbundle' };

/** Writes the bytecode and the assets of one platform to `dist`. After a failure nothing is left there. */
async function bundle(platform: Platform) {
  const folder = join(projectFolder, 'dist', platform);
  const script = join(folder, 'main.js');
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  try {
    await makeBundle({ platform, folder });
    const program = join(folder, programNames[platform]);
    // `-g0` leaves out debug information about the minified code, a fifth of the size.
    await run(compiler, ['-emit-binary', '-O', '-g0', '-w', '-out', program, script]);
    await Promise.all([rm(script), rm(`${script}.map`)]);
    console.log(`Made dist/${platform}`);
  } catch (error) {
    await rm(folder, { recursive: true, force: true });
    console.error(`No bundle for ${platform}: ${(error as Error).message}`);
    process.exitCode = 1;
  }
}

const emptySettings = Object.entries(settings)
  .filter(([, value]) => !value)
  .map(([name]) => name);
if (emptySettings.length) {
  console.warn(`settings.json has no value for ${emptySettings.join(', ')}`);
}
await Promise.all([bundle('android'), bundle('ios')]);
