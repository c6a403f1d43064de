import { mkdir, rm } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import settings from '../settings.json' with { type: 'json' };
import { makeBundle, type Platform, projectFolder, run } from './make_bundle.ts';

const require = createRequire(import.meta.url);
const compiler = join(
  dirname(createRequire(require.resolve('react-native/package.json')).resolve('hermes-compiler')),
  'hermesc',
  { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' }[
    process.platform as string
  ] ?? '',
);
/** File names that React Native expects. */
const programNames = { android: 'index.android.bundle', ios: 'main.jsbundle' };

async function ship(platform: Platform) {
  const folder = join(projectFolder, 'dist', platform);
  const script = join(folder, 'main.js');
  await rm(folder, { recursive: true, force: true });
  await mkdir(folder, { recursive: true });
  try {
    await makeBundle({ platform, folder });
    const program = join(folder, programNames[platform]);
    // Without debug information, which is a fifth of the size. Positions in minified code help nobody.
    await run(compiler, ['-emit-binary', '-O', '-g0', '-w', '-out', program, script]);
    await Promise.all([rm(script), rm(`${script}.map`)]);
    console.log(`Made dist/${platform}`);
  } catch (error) {
    await rm(folder, { recursive: true, force: true });
    console.error(`No bundle for ${platform}: ${(error as Error).message}`);
    process.exitCode = 1;
  }
}

const empty = Object.entries(settings).filter(([, value]) => !value);
if (empty.length) {
  console.warn(`settings.json: empty are ${empty.map(([name]) => name).join(', ')}`);
}
await Promise.all([ship('android'), ship('ios')]);
