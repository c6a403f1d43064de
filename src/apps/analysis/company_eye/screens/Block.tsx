/*
 * Lays out a white, rounded card with a title line and the given content below it. The title is
 * cut to one line and may shrink, so a long one still leaves room for the help beside it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface BlockProps {
  title: string;
  /** Shown at the right end of the title's line. */
  help?: ReactNode;
  /**
   * The block's gap separates these from the title and from one another.
   */
  children: ReactNode;
}

/** A titled part of the home screen. */
export const Block = ({ title, help, children }: BlockProps) => (
  <View style={local.block}>
    <View style={styles.layoutRowSpaceBetweenCenter}>
      <Text accessibilityRole="header" numberOfLines={1} style={local.title}>
        {title}
      </Text>
      {help}
    </View>
    {children}
  </View>
);

const local = StyleSheet.create({
  block: {
    marginHorizontal: 10,
    marginBottom: 10,
    padding: Theme.PADDING_MD,
    gap: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  title: { flexShrink: 1, fontSize: 16, fontWeight: '500', color: Theme.TEXT_COLOR },
});
