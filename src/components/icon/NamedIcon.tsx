import { type IconLook, Outline } from './Glyph';
import { materialIcon } from './material_icons';

interface NamedIconProps extends IconLook {
  /** A name of the icon font; the back-end writes "_" where the font has "-". */
  name?: string | null;
}

/** An icon that the back-end chooses. */
export function NamedIcon({ name, ...look }: NamedIconProps) {
  const path = materialIcon(name?.replaceAll('_', '-') ?? '') ?? materialIcon('assignment');
  return <Outline path={path} {...look} />;
}
