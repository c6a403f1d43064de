import { Theme } from '#shell/common/theme.ts';
import { BackButton } from './BackButton';

const TEXT_COLOR = '#24282E';

/** Makes the title bar of a scene white, with dark text: `scene({ …, ...lightBar })`. */
export const lightBar = {
  navBarStyle: { backgroundColor: Theme.WHITE },
  titleStyle: { color: TEXT_COLOR, fontWeight: '500' },
  left: <BackButton color={TEXT_COLOR} />,
} as const;
