import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';
import { bundleProgram } from './program.ts';

declare module 'vitest' {
  interface ProvidedContext {
    programFolder: string;
  }
}

/** Bundles the program once for all test files. */
export default async function setup(project: TestProject) {
  const folder = await mkdtemp(join(tmpdir(), 'mini-apps-'));
  await Promise.all([bundleProgram(folder, 'android'), bundleProgram(folder, 'ios')]);
  project.provide('programFolder', folder);
  return () => rm(folder, { recursive: true, force: true });
}
