import { View } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

interface SpaceProps {
  size?: number;
}

const VSpace = ({ size = Theme.V_SPACING_MD }: SpaceProps) => <View style={{ height: size }} />;
const HSpace = ({ size = Theme.H_SPACING_MD }: SpaceProps) => <View style={{ width: size }} />;

/** Empty space between two elements, one above the other or side by side. */
export const WhiteSpace = Object.assign((props: SpaceProps) => <VSpace {...props} />, {
  VSpace,
  HSpace,
});
