import { Theme } from '#shell/common/theme.ts';
import { BackButton } from './BackButton';

const INK = '#24282E';

/** Router options for a white title bar with dark text. */
export const lightBar = {
  navBarStyle: { backgroundColor: Theme.WHITE },
  titleStyle: { color: INK, fontWeight: '500' },
  left: <BackButton color={INK} />,
} as const;
