// Runs a TypeScript file, which older versions of Node can't do themselves.
import { resolve } from 'node:path';
import { runnerImport } from 'vite';

// Without this script's own path, the arguments are the same as if Node ran the file itself.
process.argv.splice(1, 1);
await runnerImport(resolve(process.argv[1]));
