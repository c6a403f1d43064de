import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { startVitest } from 'vitest/node';
import { type Backend, createBackend } from '../host/backend/index.ts';
import { missingContent, preparePhone } from '../host/phone/first_screen.ts';
import { Phone } from '../host/phone/phone.ts';
import { buildProgram, type Program } from '../host/phone/program.ts';
import { provideChromium } from './chromium.ts';

// Measures how fast the shipped program starts, the time and memory that each mini app needs until it shows content,
// and how fast lists and tables scroll.

/** The program may take this many times as long to start as a bare app. */
const maxStartRatio = 1.1;
/** Our lists may take this many times as long to scroll as React Native's list. */
const maxListRatio = 1;

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

function median(values: number[]) {
  return values.sort((one, other) => one - other)[values.length >> 1]!;
}

/** Memory in use, in megabytes, after the garbage collection. */
async function memoryInUse() {
  for (let round = 0; round < 3; round++) {
    await new Promise(setImmediate);
    collectGarbage();
  }
  return process.memoryUsage().heapUsed / 2 ** 20;
}

/** Loads a program on a new phone. The phone is off afterwards, but keeps its `loadingTime` and `keys`. */
function loadOnPhone(program: Program) {
  collectGarbage();
  const phone = new Phone(program);
  phone.switchOff();
  return phone;
}

async function measureFirstContent(program: Program, key: string, { request, ...rest }: Backend) {
  // The work of the sample back-end and of the simulated phone isn't counted.
  let backendTime = 0;
  const backend: Backend = {
    ...rest,
    request(wanted) {
      const start = performance.now();
      const answer = request(wanted);
      backendTime += performance.now() - start;
      return answer;
    },
  };
  const { phone, open } = preparePhone(program, key, { backend });
  const before = await memoryInUse();
  const started = performance.now();
  open();
  while (missingContent(phone).length) {
    if (performance.now() - started > 10_000) throw new Error(`${key} shows nothing`);
    await new Promise(setImmediate);
  }
  const time = performance.now() - started - backendTime - phone.layoutTime;
  const memory = (await memoryInUse()) - before;
  phone.switchOff();
  return { time, memory };
}

const [program, bareApp] = await Promise.all([
  buildProgram('android'),
  buildProgram('android', 'host/phone/bare_app.tsx'),
]);

const starts = { program: [] as number[], bareApp: [] as number[] };
for (let run = 0; run < 31; run++) {
  starts.program.push(loadOnPhone(program).loadingTime);
  starts.bareApp.push(loadOnPhone(bareApp).loadingTime);
}
const { keys } = loadOnPhone(program);
const ratio = median(starts.program) / median(starts.bareApp);
console.log(
  `Load and register ${keys.length} keys: ${median(starts.program).toFixed(1)} ms,`,
  `a bare app: ${median(starts.bareApp).toFixed(1)} ms, ratio ${ratio.toFixed(2)}`,
  `(at most ${maxStartRatio})\n`,
);

console.log('First content'.padEnd(36), '   ms', '   MB');
for (const key of keys) {
  const backend = createBackend({});
  // The first run fills the caches, and isn't counted.
  await measureFirstContent(program, key, backend);
  const runs = [];
  for (let run = 0; run < 5; run++) runs.push(await measureFirstContent(program, key, backend));
  // The fastest run counts, because other programs on the machine slow the rest.
  const time = Math.min(...runs.map((run) => run.time)).toFixed(0);
  const memory = median(runs.map((run) => run.memory)).toFixed(1);
  console.log(key.padEnd(36), time.padStart(5), memory.padStart(5));
}

await provideChromium();
const vitest = await startVitest('benchmark', [], {
  watch: false,
  project: 'screens',
  benchmark: {
    reporters: [
      {
        onUserConsoleLog({ content }) {
          if (content.includes('rows were drawn')) console.log(content);
        },
      },
    ],
  },
});
const tasks = [...vitest.state.idMap.values()];
const timeOf = (name: string) =>
  tasks.find((task) => task.name === name)?.result?.benchmark?.mean ?? Number.NaN;
const plain = timeOf("React Native's list");
const lists = ['List', 'PagedList'].map((name) => ({ name, ratio: timeOf(name) / plain }));
await vitest.close();
console.log(`\nScroll to row 200 of 10,000 with React Native's list: ${plain.toFixed(0)} ms`);
for (const list of lists) {
  console.log(`${list.name}: ratio ${list.ratio.toFixed(2)} (at most ${maxListRatio})`);
}
// The table has no time if its benchmark failed.
const table = timeOf('200 shops');
console.log(`Scroll through a table of 200 shops: ${table.toFixed(0)} ms`);
const isFast = ratio <= maxStartRatio && lists.every((list) => list.ratio <= maxListRatio);
process.exit(isFast && table > 0 ? 0 : 1);
