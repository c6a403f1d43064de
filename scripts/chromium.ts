import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './make_bundle.ts';

/** Program names of the browser. The headless shell comes first, because with it the tests take a third less time. */
const programs = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const { env, platform } = process;
const usualPaths: Partial<Record<NodeJS.Platform, string[]>> = {
  linux: ['/usr/bin/chromium', '/snap/bin/chromium', '/opt/google/chrome/chrome'],
  darwin: [
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  ],
  win32: ['ProgramFiles', 'ProgramFiles(x86)', 'LOCALAPPDATA'].flatMap((name) =>
    ['Chromium', 'Google/Chrome'].map((product) =>
      join(env[name] ?? 'C:/Program Files', product, 'Application/chrome.exe'),
    ),
  ),
};

/** Finds the browser for the tests: the one in the variable CHROMIUM, or else an installed one. */
export function findChromium(): string | undefined {
  if (env.CHROMIUM) return env.CHROMIUM;
  const ending = platform === 'win32' ? '.exe' : '';
  const onPath = (env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => programs.map((program) => join(folder, program + ending)));
  return [...onPath, ...(usualPaths[platform] ?? [])].find((file) => existsSync(file));
}

/** Makes sure that a browser is there. On Debian it installs Chromium, if it may. */
export async function provideChromium() {
  const isDebian = existsSync('/etc/debian_version');
  const isRoot = process.getuid?.() === 0;
  if (!findChromium() && isDebian && isRoot) await installChromium();
  if (!findChromium()) {
    throw new Error('Install Chromium or Chrome, or name its program in the variable CHROMIUM.');
  }
}

async function installChromium() {
  console.log('Installing Chromium and a Chinese font');
  const apt = ['DEBIAN_FRONTEND=noninteractive', 'apt-get', '--yes'];
  const install = (browser: string) => run('env', [...apt, 'install', browser, 'fonts-noto-cjk']);
  await run('env', [...apt, 'update']);
  // Older systems have only the full browser.
  await install('chromium-headless-shell').catch(() => install('chromium'));
}
