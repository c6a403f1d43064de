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
// back-end at times fails or leaves out data. Without a key it walks through all mini apps:
// `npm run walk -- ShareTaskApp --seconds 60 --seed abc`.
//
// Each screen is laid out as on a phone, at several widths or at one: `--width 360`. `--pictures <folder>` saves
// the screens as PNG files, with the faults found. `--press 新建员工 --press 保存` presses only these buttons, and
// `--height 3000` shows content that would have to be scrolled to. `--long` gives long names and large amounts.

const { values, positionals } = parseArgs({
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
/** Number of mini apps that are open at the same time. */
const parallelWalks = 8;
/** Shares of requests with an unusual answer. The rounds take them in turn. */
const unusualShares = [0, 0.15, 0.4];

const platforms: Platform[] = values.platform ? [values.platform as Platform] : ['android', 'ios'];
console.log(`Building for ${platforms.join(' and ')}`);
const programs = await Promise.all(platforms.map((platform) => buildProgram(platform)));

const sizes = screens
  .filter(({ frame }) => !values.width || values.width.includes(`${frame.width}`))
  .map(({ frame, insets }) => ({
    frame: { ...frame, height: Number(values.height ?? frame.height) },
    insets,
  }));
if (!sizes.length) throw new Error('No phone has this width');

// This phone only tells the keys of the mini apps.
const phone = new Phone(programs[0]!);
phone.switchOff();
const allKeys = phone.keys;
const unknownKeys = positionals.filter((key) => !allKeys.includes(key));
if (unknownKeys.length) throw new Error(`No mini app has the key ${unknownKeys.join(', ')}`);
const keys = positionals.length ? positionals : allKeys;
console.log(`${keys.length} mini apps, --seed ${seed}\n`);

const album = values.pictures ? await openAlbum(values.pictures) : undefined;
const reported = new Set<string>();
const openedLinks = new Set<string>();
let walkCount = 0;

/** Prints a fault, unless one with the same id was printed before. */
function report(id: string, place: string, steps: string[], fault: string) {
  if (reported.has(id)) return;
  reported.add(id);
  console.log(`${place}: ${['opened', ...steps].join(' > ')}\n  ${fault}\n`);
}

/** Checks the mini app to which a link leads. Links that differ only in their numbers are opened once. */
async function checkLink(program: Program, from: string, link: string, steps: string[]) {
  const id = `${program.platform} ${link.replace(/=[^&]*\d[^&]*/g, '=#')}`;
  const key = linkKey(link);
  if (openedLinks.has(id) || key in hostOwnApps) return;
  openedLinks.add(id);
  const faults = allKeys.includes(key)
    ? await firstScreenFaults(program, key, 'ok', { link })
    : ['No mini app has this key'];
  for (const fault of faults) report(id + fault, `${from} leads to ${link}`, steps, fault);
}

/** Walks through a mini app again and again until its time is over, or with `--press` once for each size. */
async function walkThrough(program: Program, key: string) {
  const pressCounts = new Map<string, number>();
  const linkChecks: Promise<void>[] = [];
  const end = Date.now() + Number(values.seconds) * 1000;
  const isOver = (round: number) => (values.press ? round >= sizes.length : Date.now() >= end);
  for (let round = 0; !isOver(round); round++) {
    const size = sizes[round % sizes.length]!;
    walkCount++;
    const findings = await walk({
      program,
      key,
      seed: seed + round,
      size,
      labels: values.press,
      unusualShare: values.press ? 0 : unusualShares[round % unusualShares.length]!,
      hasLongValues: values.long,
      pressCounts,
      onLink: (link, steps) => void linkChecks.push(checkLink(program, key, link, steps)),
      album,
    });
    const place = `${key} on ${program.platform}, ${size.frame.width} wide`;
    for (const { steps, fault } of findings) {
      report(key + fault.replace(/\d+/g, '#'), place, steps, fault);
    }
  }
  await Promise.all(linkChecks);
}

const tasks = keys.flatMap((key) => programs.map((program) => () => walkThrough(program, key)));
async function runTasks() {
  for (let task = tasks.shift(); task; task = tasks.shift()) await task();
}
await Promise.all(Array.from({ length: parallelWalks }, runTasks));
await album?.close();
console.log(`${reported.size} findings in ${walkCount} walks`);
// Programs may have started timers after their phone was switched off.
process.exit(0);
