/*
 * Writes the two icon tables in `src/components/icon` from the SVG files of installed packages,
 * with each icon reduced to one path text. The Material table takes every file of its folder. The
 * other takes just the names that `glyphs.ts` already has, so that file is both input and output.
 */
import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { glyphs } from '../src/components/icon/glyphs.ts';
import { projectFolder } from './make_bundle.ts';

const packages = join(projectFolder, 'node_modules');
const googleIcons = join(packages, '@material-design-icons/svg/filled');
const communityIcons = join(packages, '@mdi/svg/svg');

/** Returns the shapes of an icon as one outline. */
async function readOutline(folder: string, name: string) {
  const svg = await readFile(join(folder, `${name}.svg`), 'utf8');
  const shapes = Array.from(svg.matchAll(/<(?:path|circle|ellipse) [^>]+/g), ([shape]) => {
    // The space before the name keeps `d` from matching the end of `id`.
    const value = (attribute: string) => shape.match(` ${attribute}="([^"]+)"`)?.[1];
    return value('d') ?? ellipse(value('cx'), value('cy'), value('rx') ?? value('r'), value('ry'));
  });
  // A shape may begin with a relative step, which counts from 0 0.
  return shapes.join('M0 0');
}

/**
 * Draws two half arcs, because an arc that ends where it starts draws nothing. A circle at 12 12
 * with radius 2 has no `ry`, so the height is 2 as well: `M12 12m-2 0a2 2 0 1 0 4 0a2 2 0 1 0 -4
 * 0`.
 */
function ellipse(x?: string, y?: string, width?: string, height = width) {
  const half = `a${width} ${height} 0 1 0 `;
  return `M${x} ${y}m-${width} 0${half}${2 * Number(width)} 0${half}-${2 * Number(width)} 0`;
}

/** Returns outlines by icon name. */
async function readOutlines(folder: string, names: string[]): Promise<object> {
  // Only the key gets hyphens; the file is still read by its own name.
  const outlines = names.map(async (name) => [
    name.replaceAll('_', '-'),
    await readOutline(folder, name),
  ]);
  return Object.fromEntries(await Promise.all(outlines));
}

function writeTable(name: string, file: string, about: string, outlines: object) {
  const text = `// \`npm run icons\` writes this table of outlines, drawn in a box of 24 by 24.
// ${about}
// biome-ignore format: one line an icon
export const ${name} = ${JSON.stringify(outlines, null, 2)};
`;
  return writeFile(join(projectFolder, 'src/components/icon', file), text);
}

const googleNames = (await readdir(googleIcons)).map((file) => file.replace('.svg', ''));
await writeTable(
  'materialOutlines',
  'material_outlines.ts',
  "Google's Material Icons, Apache License 2.0.",
  await readOutlines(googleIcons, googleNames),
);

// The outlines are read before anything is written, so a name without an SVG file stops the script
// and leaves `glyphs.ts` as it was.
await writeTable(
  'glyphs',
  'glyphs.ts',
  'Material Design Icons (pictogrammers.com), Apache License 2.0. For another one, first add its name with an empty text.',
  {
    ...(await readOutlines(communityIcons, Object.keys(glyphs))),
    // Two that the package draws otherwise: a filled cloud, and a ticket with a star.
    'cloud-alert': await readOutline(communityIcons, 'cloud-alert-outline'),
    ticket:
      'M22,10V6C22,4.89 21.1,4 20,4H4A2,2 0 0,0 2,6V10C3.11,10 4,10.9 4,12A2,2 0 0,1 2,14V18A2,2 0 0,0 4,20H20A2,2 0 0,0 22,18V14C20.89,14 20,13.1 20,12C20,10.89 20.9,10 22,10Z',
  },
);
