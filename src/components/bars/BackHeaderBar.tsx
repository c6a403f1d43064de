import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { StatusBarColor } from '../layout/StatusBarColor';
import { Text } from '../text/Text';
import { BackButton } from './BackButton';

export interface BackHeaderBarProps {
  /** Drawn in place of the back button. */
  leftNavBar?: ReactNode;
  /** Colour of the back button. */
  leftColor?: string;
  pageTitle?: ReactNode;
  rightNavBar?: ReactNode;
  backgroundColor?: string;
}

/** The top bar for a scene that hides the bar of the router. */
export function BackHeaderBar({
  backgroundColor = Theme.PRIMARY_COLOR,
  ...slots
}: BackHeaderBarProps) {
  return <HeaderBar {...slots} backgroundColor={backgroundColor} sideWidth={120} />;
}

/** A top bar with a title between two sides of the same width. */
export function HeaderBar({
  leftNavBar,
  leftColor = Theme.WHITE,
  pageTitle,
  rightNavBar,
  backgroundColor,
  sideWidth,
  children,
}: BackHeaderBarProps & {
  backgroundColor: string;
  sideWidth: DimensionValue;
  /** Drawn beside the title. */
  children?: ReactNode;
}) {
  return (
    <View style={[styles.safeAreaInsetTop, { backgroundColor, height: Theme.NAV_BAR_HEIGHT }]}>
      <StatusBarColor color={backgroundColor} />
      <View style={local.row}>
        <View style={[local.left, local.side, { width: sideWidth }]}>
          {leftNavBar ?? <BackButton color={leftColor} />}
        </View>
        <View style={local.middle}>
          {typeof pageTitle === 'string' ? (
            <Text numberOfLines={1} accessibilityRole="header" style={local.title}>
              {pageTitle}
            </Text>
          ) : (
            pageTitle
          )}
          {children}
        </View>
        <View style={[local.right, local.side, { width: sideWidth }]}>{rightNavBar}</View>
      </View>
    </View>
  );
}

const local = StyleSheet.create({
  row: { ...styles.layoutRowSpaceBetweenCenter, flex: 1 },
  // Leaves room for a title of five characters on a narrow phone.
  side: { maxWidth: '33%' },
  left: styles.layoutRowStartCenter,
  middle: { ...styles.layoutRowCenterCenter, flex: 1 },
  right: { ...styles.layoutRowEndCenter, paddingRight: Theme.PADDING_SM },
  title: { ...styles.navBarTitleStyle, flexShrink: 1 },
});
