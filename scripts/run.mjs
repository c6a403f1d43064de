// Runs a TypeScript file, which older versions of Node can't do themselves.
import { resolve } from 'node:path';
import { runnerImport } from 'vite';

// The file finds its arguments where it would find them if Node ran it.
process.argv.splice(1, 1);
await runnerImport(resolve(process.argv[1]));
