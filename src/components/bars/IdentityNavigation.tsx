import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import { type BackHeaderBarProps, HeaderBar } from './BackHeaderBar';

export interface IdentityNavigationProps extends BackHeaderBarProps {
  /** Whether the user has several roles. The bar then has a button to switch between them. */
  checkoutIdentity?: boolean;
  /** Called when the button to switch roles is pressed. */
  callback?: () => void;
  /** Where the mini app was opened from. "superBoss" and "workbench" hide the button to switch roles. */
  source?: string;
}

/** The top bar of the home screens for roles such as boss or guide. */
export function IdentityNavigation({
  checkoutIdentity = false,
  callback,
  source,
  backgroundColor = Theme.CORVAN_PRIMARY_COLOR,
  ...slots
}: IdentityNavigationProps) {
  const canSwitch = checkoutIdentity && source !== 'superBoss' && source !== 'workbench';
  return (
    <HeaderBar {...slots} backgroundColor={backgroundColor} sideWidth={50}>
      {canSwitch && (
        <Touchable
          hitSlop={10}
          onPress={callback}
          style={local.button}
          pressedStyle={local.pressed}
        >
          <Glyph name="swap-horizontal" size={12} color={Theme.WHITE} />
          <Text style={local.text}>切换岗位</Text>
        </Touchable>
      )}
    </HeaderBar>
  );
}

const local = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 5,
    padding: 5,
    borderRadius: 200,
    borderWidth: 1,
    borderColor: Theme.WHITE,
  },
  pressed: { opacity: 0.8 },
  text: { marginLeft: 3, fontSize: 12, color: Theme.WHITE },
});
