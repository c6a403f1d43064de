import { mkdtemp, readFile, rm } from 'node:fs/promises';
import { SourceMap } from 'node:module';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import vm from 'node:vm';
import { makeBundle, type Platform, projectFolder } from '../../scripts/make_bundle.ts';

/** A shipped program, compiled once for all the phones that run it. */
export interface Program {
  platform: Platform;
  script: vm.Script;
  /** Names the source lines in an error's stack. */
  locate(stack: string): string;
}

export async function buildProgram(platform: Platform, entry?: string): Promise<Program> {
  const folder = await mkdtemp(join(tmpdir(), 'mini-apps-'));
  try {
    const file = await makeBundle({
      platform,
      entry,
      folder,
      config: 'host/phone/metro.config.cjs',
    });
    const map = new SourceMap(JSON.parse(await readFile(`${file}.map`, 'utf8')));
    const filename = `${platform}.js`;
    return {
      platform,
      script: new vm.Script(await readFile(file, 'utf8'), { filename }),
      locate: (stack) =>
        stack.replace(new RegExp(`${filename}:(\\d+):(\\d+)`, 'g'), (place, line, column) => {
          const found = map.findEntry(line - 1, column - 1);
          return 'originalSource' in found
            ? `${relative(projectFolder, found.originalSource)}:${found.originalLine + 1}`
            : place;
        }),
    };
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}
