/*
 * Builds the Android and iOS programs at the same time. For each, Metro writes minified
 * JavaScript, `hermesc` compiles it to bytecode, and the source maps of both steps are joined into
 * one in `dist/maps`. A platform that fails only sets the exit code, so the other still finishes.
 */
import { mkdir, rm } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import settings from '../settings.json' with { type: 'json' };
import { makeBundle, type Platform, projectFolder, run } from './make_bundle.ts';

const require = createRequire(import.meta.url);
/**
 * Looks up the compiler from React Native's own folder, so it is the one that React Native depends
 * on, even when it's installed below that package.
 */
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
const mapJoiner = require.resolve('react-native/scripts/compose-source-maps.js');
const mapFolder = join(projectFolder, 'dist', 'maps');
/** File names that React Native expects. */
const programNames = { android: 'index.android.bundle', ios: 'main.jsbundle' };

/** Writes the bytecode and the assets of one platform to `dist`. After a failure nothing is left there. */
async function bundle(platform: Platform) {
  const folder = join(projectFolder, 'dist', platform);
  const script = join(folder, 'main.js');
  // Assets of an earlier build would otherwise stay among the new ones.
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  try {
    await makeBundle({ platform, folder });
    const program = join(folder, programNames[platform]);
    // `-g0` leaves out debug information about the minified code, a fifth of the size.
    const options = ['-emit-binary', '-O', '-g0', '-w', '-output-source-map'];
    await run(compiler, [...options, '-out', program, script]);
    // The order counts: the joiner takes Metro's map first, then the compiler's, which starts from
    // Metro's output.
    const maps = [`${script}.map`, `${program}.map`];
    await run(process.execPath, [mapJoiner, ...maps, '-o', join(mapFolder, `${platform}.map`)]);
    await Promise.all([script, ...maps].map((file) => rm(file)));
    console.log(`Made dist/${platform}`);
  } catch (error) {
    await rm(folder, { recursive: true, force: true });
    console.error(`No bundle for ${platform}: ${(error as Error).message}`);
    process.exitCode = 1;
  }
}

/**
 * A `false` or a 0 counts as empty too.
 */
const emptySettings = Object.entries(settings)
  .filter(([, value]) => !value)
  .map(([name]) => name);
if (emptySettings.length) {
  console.warn(`settings.json has no value for ${emptySettings.join(', ')}`);
}
// Both bundles write their joined map here, and neither creates the folder.
await mkdir(mapFolder, { recursive: true });
await Promise.all([bundle('android'), bundle('ios')]);
