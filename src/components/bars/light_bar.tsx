import { Theme } from '#shell/common/theme.ts';
import { BackButton } from './BackButton';

const INK = '#24282E';

/** A white top bar with dark marks. */
export const lightBar = {
  navBarStyle: { backgroundColor: Theme.WHITE },
  titleStyle: { color: INK, fontWeight: '500' },
  left: <BackButton color={INK} />,
} as const;
