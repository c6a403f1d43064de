import { exec } from 'node:child_process';
import { startVitest } from 'vitest/node';
import { provideChromium } from './chromium.ts';

// Checks types and lint, and runs all tests. With names of files it only runs their tests.

const files = process.argv.slice(2);
const runsAll = !files.length;
const count = { passed: 0, failed: 0 };

/** Runs a check. Resolves with the faults that it prints, or with an empty text if it finds none. */
const findFaults = (command: string) =>
  new Promise<string>((resolve) => {
    exec(command, { maxBuffer: 2 ** 26 }, (error, output, errors) =>
      resolve(error ? `${output}${errors}` || error.message : ''),
    );
  });

async function runTests() {
  await provideChromium();
  const vitest = await startVitest('test', files, { watch: false });
  for (const file of vitest.state.getTestModules()) {
    const states = [...file.children.allTests()].map((test) => test.result().state);
    const failed = states.filter((state) => state === 'failed').length;
    count.passed += states.filter((state) => state === 'passed').length;
    // A file that can't be loaded has no tests, but counts as a failure.
    count.failed += failed || (file.ok() ? 0 : 1);
  }
  count.failed += vitest.state.getUnhandledErrors().length;
  await vitest.close();
}

// With this variable, `vitest.config.ts` gives each test more time.
if (runsAll) process.env.ALL_TESTS = 'yes';
const checks = runsAll ? ['tsc', 'biome check .'].map(findFaults) : [];
await runTests();
for (const faults of await Promise.all(checks)) {
  count[faults ? 'failed' : 'passed']++;
  if (faults) console.error(faults);
}

console.log(`${count.passed} passed, ${count.failed} failed`);
process.exit(count.failed || !count.passed ? 1 : 0);
