import { type IconLook, PathIcon } from './Glyph';
import { materialIcon } from './material_icons';

interface BackendIconProps extends IconLook {
  /** A name of Google's Material Icons. The back-end may write "_" for "-". */
  name?: string | null;
}

/** An icon whose name comes from the back-end. An unknown name shows a clipboard. */
export function BackendIcon({ name, ...look }: BackendIconProps) {
  const path = materialIcon(name?.replaceAll('_', '-') ?? '') ?? materialIcon('assignment');
  return <PathIcon path={path} {...look} />;
}
