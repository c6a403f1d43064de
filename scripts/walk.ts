import { parseArgs } from 'node:util';
import { hostOwnApps } from '../host/browser/mini_apps.ts';
import { linkKey } from '../host/modules/index.ts';
import { firstScreenFaults } from '../host/phone/first_screen.ts';
import { openAlbum } from '../host/phone/layout/pictures.ts';
import { Phone } from '../host/phone/phone.ts';
import { screens } from '../host/phone/phone_modules.ts';
import { buildProgram, type Program } from '../host/phone/program.ts';
import { walk } from '../host/phone/walk.ts';
import type { Platform } from './make_bundle.ts';

// Presses random buttons in mini apps, and opens the mini apps that they lead to. In two of three rounds the
// back-end fails at times and answers carelessly. Without a key it walks through all mini apps:
// `npm run walk -- ShareTaskApp --seconds 60 --seed abc`.
//
// Each screen is laid out as on a phone, at several widths or at one: `--width 360`. `--pictures <folder>` saves
// the screens as PNG files, with the faults found. `--press 新建员工 --press 保存` presses only these buttons, and
// `--height 3000` shows content that would have to be scrolled to. `--long` gives long names and large amounts.

const { values, positionals } = parseArgs({
  args: process.argv.slice(3),
  allowPositionals: true,
  options: {
    seconds: { type: 'string', default: '20' },
    seed: { type: 'string', default: Math.random().toString(36).slice(2, 8) },
    width: { type: 'string', multiple: true },
    height: { type: 'string' },
    platform: { type: 'string' },
    pictures: { type: 'string' },
    press: { type: 'string', multiple: true },
    long: { type: 'boolean' },
  },
});
const { seed } = values;
const sideBySide = 8;

const platforms: Platform[] = values.platform ? [values.platform as Platform] : ['android', 'ios'];
console.log(`Building for ${platforms.join(' and ')}`);
const programs = await Promise.all(platforms.map((platform) => buildProgram(platform)));
const sizes = screens
  .filter(({ frame }) => !values.width || values.width.includes(`${frame.width}`))
  .map(({ frame, ...rest }) => ({
    ...rest,
    frame: { ...frame, height: Number(values.height ?? frame.height) },
  }));
if (!sizes.length) throw new Error('No phone has this width');
const album = values.pictures ? await openAlbum(values.pictures) : undefined;
const first = new Phone(programs[0]!);
first.switchOff();
const keys = positionals.length ? positionals : first.keys;
const unknown = keys.filter((key) => !first.keys.includes(key));
if (unknown.length) throw new Error(`No mini app has the key ${unknown.join(', ')}`);
const tasks = keys.flatMap((key) => programs.map((program) => ({ key, program })));
console.log(`${keys.length} mini apps, --seed ${seed}\n`);

const reported = new Set<string>();
const followed = new Set<string>();
let walks = 0;

/** Opens a link of a mini app, but each kind of link only once. */
async function follow(program: Program, from: string, link: string, way: string[]) {
  const kind = `${program.platform} ${link.replace(/=[^&]*\d[^&]*/g, '=#')}`;
  const key = linkKey(link);
  if (followed.has(kind) || key in hostOwnApps) return;
  followed.add(kind);
  const faults = first.keys.includes(key)
    ? await firstScreenFaults(program, key, 'ok', { link })
    : ['No mini app has this key'];
  for (const what of faults) {
    reported.add(kind + what);
    console.log(`${from} leads to ${link}: ${['opened', ...way].join(' > ')}\n  ${what}\n`);
  }
}
async function next(): Promise<void> {
  const task = tasks.shift();
  if (!task) return;
  const { platform } = task.program;
  const pressed = new Map<string, number>();
  const links: Promise<void>[] = [];
  const onLink = (link: string, way: string[]) =>
    void links.push(follow(task.program, task.key, link, way));
  const end = Date.now() + Number(values.seconds) * 1000;
  for (let round = 0; values.press ? round < sizes.length : Date.now() < end; round++) {
    const moody = values.press ? 0 : [0, 0.15, 0.4][round % 3]!;
    const size = sizes[(round + Math.floor(round / 3)) % sizes.length]!;
    walks++;
    for (const { key, way, what } of await walk({
      ...task,
      pressed,
      moody,
      isLong: values.long,
      onLink,
      size,
      album,
      presses: values.press,
      seed: seed + round,
    })) {
      const kind = key + what.replace(/\d+/g, '#');
      if (reported.has(kind)) continue;
      reported.add(kind);
      const { width } = size.frame;
      console.log(
        `${key} on ${platform}, ${width} wide: ${['opened', ...way].join(' > ')}\n  ${what}\n`,
      );
    }
  }
  await Promise.all(links);
  return next();
}
await Promise.all(Array.from({ length: sideBySide }, next));
await album?.close();
console.log(`${reported.size} findings on ${walks} ways`);
process.exit(0);
