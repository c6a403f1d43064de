import { exec } from 'node:child_process';
import { startVitest } from 'vitest/node';
import { provideChromium } from './chromium.ts';

// Checks types and lint, and runs all tests. With names of files it only runs their tests.

const files = process.argv.slice(3);
const count = { passed: 0, failed: 0 };

/** Runs a command. Resolves with its output if it has failed, otherwise with an empty text. */
const faultsOf = (command: string) =>
  new Promise<string>((done) => {
    exec(command, { maxBuffer: 2 ** 26 }, (error, output, errors) =>
      done(error ? `${output}${errors}` || error.message : ''),
    );
  });

if (!files.length) process.env.ALL_TESTS = 'yes';
const checks = files.length ? [] : ['tsc', 'biome check .'].map(faultsOf);

await provideChromium();
const vitest = await startVitest('test', files, { watch: false });
for (const module of vitest.state.getTestModules()) {
  const results = [...module.children.allTests()].map((test) => test.result().state);
  count.passed += results.filter((state) => state === 'passed').length;
  const failed = results.filter((state) => state === 'failed').length;
  // A file that can't be loaded has no tests, but counts as a failure.
  count.failed += failed || (module.ok() ? 0 : 1);
}
count.failed += vitest.state.getUnhandledErrors().length;
await vitest.close();
for (const faults of await Promise.all(checks)) {
  count[faults ? 'failed' : 'passed']++;
  if (faults) console.error(faults);
}

console.log(`${count.passed} passed, ${count.failed} failed`);
process.exit(count.failed || !count.passed ? 1 : 0);
