// Runs a TypeScript file on every supported version of Node. The arguments of the script itself start at
// `process.argv[3]`.
import { resolve } from 'node:path';
import { runnerImport } from 'vite';

await runnerImport(resolve(process.argv[2]));
