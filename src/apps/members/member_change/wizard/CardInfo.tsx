/*
 * Draws one member card as a titled box with name, member number and phone, and leaves room for a
 * button of the caller's choice.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import type { ChangeCard } from '#features/member_profiles/card_changes.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface CardInfoProps {
  title: string;
  card: ChangeCard;
  /** A button at the right end of the title row. */
  action?: ReactNode;
}

/**
 * The fields fall back with `||` rather than `??`, so an empty string shows '无' just as a missing
 * value does.
 */
export function CardInfo({ title, card, action }: CardInfoProps) {
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={local.title}>{title}</Text>
        {action}
      </View>
      <Text style={local.text}>会员名: {card.name || '无'}</Text>
      <Text style={local.text}>会员号: {card.display_no || '无'}</Text>
      <Text style={local.text}>手机号: {card.phone || '无'}</Text>
    </View>
  );
}

/**
 * `flex: 1` lets the title take the free width of its row, which pushes the action to the right
 * end.
 */
const local = StyleSheet.create({
  card: {
    marginHorizontal: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_1,
  },
  head: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  title: {
    flex: 1,
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_LG,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  text: {
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_LG,
    color: Theme.PARAGRAPH_TEXT_COLOR,
  },
});
