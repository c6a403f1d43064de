// Runs a TypeScript file, which older versions of Node can't do themselves. The file finds its own arguments from
// `process.argv[3]` on.
import { resolve } from 'node:path';
import { runnerImport } from 'vite';

await runnerImport(resolve(process.argv[2]));
