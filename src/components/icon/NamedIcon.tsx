import { type IconLook, Outline } from './Glyph';
import { materialIcon } from './material_icons';

interface NamedIconProps extends IconLook {
  /** A name of the icon font. The back-end writes "_" for "-". */
  name?: string | null;
}

/** An icon whose name comes from the back-end. */
export function BackendIcon({ name, ...look }: NamedIconProps) {
  const path = materialIcon(name?.replaceAll('_', '-') ?? '') ?? materialIcon('assignment');
  return <Outline path={path} {...look} />;
}
