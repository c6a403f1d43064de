import { mkdir, mkdtemp, readFile, rm } from 'node:fs/promises';
import { SourceMap } from 'node:module';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import vm from 'node:vm';
import { makeBundle, type Platform, projectFolder } from '../../scripts/make_bundle.ts';

/** A shipped program, compiled once for all phones that run it. */
export interface Program {
  platform: Platform;
  script: vm.Script;
  /** Replaces the positions in an error's stack by source lines, such as "src/index.ts:12". */
  locate(stack: string): string;
  /** The source line in which a component starts. */
  sourceLineOf(component: () => unknown): string;
}

/** Bundles a program with the settings of the sample back-end, in a new folder for its platform. */
export async function bundleProgram(parent: string, platform: Platform, entry?: string) {
  const folder = join(parent, platform);
  await mkdir(folder);
  await makeBundle({ platform, entry, folder, config: 'host/phone/metro.config.cjs' });
}

/** Reads a program that `bundleProgram` has made in a folder. */
export async function readProgram(folder: string, platform: Platform): Promise<Program> {
  const file = join(folder, platform, 'main.js');
  const code = await readFile(file, 'utf8');
  const mapText = await readFile(`${file}.map`, 'utf8');
  /** Parsed at the first fault, because the source map is four times as long as the program. */
  let map: SourceMap | undefined;
  const filename = `${platform}.js`;
  const locate: Program['locate'] = (stack) =>
    stack.replace(new RegExp(`${filename}:(\\d+):(\\d+)`, 'g'), (position, line, column) => {
      map ??= new SourceMap(JSON.parse(mapText));
      const entry = map.findEntry(line - 1, column - 1);
      if (!('originalSource' in entry)) return position;
      return `${relative(projectFolder, entry.originalSource)}:${entry.originalLine + 1}`;
    });
  /** The source lines that were already looked up, by the code of the component. */
  const sourceLines = new Map<string, string>();
  return {
    platform,
    script: new vm.Script(code, { filename }),
    locate,
    sourceLineOf(component) {
      const componentCode = component.toString();
      let sourceLine = sourceLines.get(componentCode);
      if (!sourceLine) {
        const linesBefore = code.slice(0, code.indexOf(componentCode)).split('\n');
        const column = linesBefore.at(-1)!.length + 1;
        sourceLine = locate(`${filename}:${linesBefore.length}:${column}`);
        sourceLines.set(componentCode, sourceLine);
      }
      return sourceLine;
    },
  };
}

/** Bundles a program and reads it. */
export async function buildProgram(platform: Platform, entry?: string) {
  const folder = await mkdtemp(join(tmpdir(), 'mini-apps-'));
  try {
    await bundleProgram(folder, platform, entry);
    return await readProgram(folder, platform);
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}
