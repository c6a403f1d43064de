import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import type { ChangeCard } from '#features/member_profiles/card_changes.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { Fate } from '../store/change_plan';

interface CardInfoProps {
  title: string;
  card: ChangeCard;
  /** What the change does to the card. */
  fate?: Fate;
  /** At the right end of the title's line. */
  action?: ReactNode;
}

const fates: Record<Fate, { text: string; color: string }> = {
  kept: { text: '保留', color: Theme.SUCCESS_COLOR },
  gone: { text: '不再保留', color: Theme.DANGER_COLOR },
  untouched: { text: '不变', color: Theme.CAPTION_TEXT_COLOR },
};

export function CardInfo({ title, card, fate, action }: CardInfoProps) {
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={[local.title, local.name]}>{title}</Text>
        {!!fate && (
          <Text style={[local.title, { color: fates[fate].color }]}>{fates[fate].text}</Text>
        )}
        {action}
      </View>
      <Text style={local.text}>会员名: {card.name || '无'}</Text>
      <Text style={local.text}>会员号: {card.display_no || '无'}</Text>
      <Text style={local.text}>手机号: {card.phone || '无'}</Text>
    </View>
  );
}

const local = StyleSheet.create({
  card: {
    marginHorizontal: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.GRAY_1,
  },
  head: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM },
  name: { flex: 1 },
  title: {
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
