/*
 * Renders one indicator as a card with its name, a sentence with the percentage, an arrow and a
 * written finding. It loads nothing and keeps no state: the home screen spreads an indicator into
 * its props, and CardSwiper around it sets the width and handles presses. The colour comes with
 * the data, while the direction of the arrow follows is_excellent.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import type { CompanyEyeIndicator } from '#features/company_diagnosis/company_diagnosis.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/** Compares the company with others by one indicator: "高于 87.3% 同类企业". */
export const IndicatorCard = (indicator: CompanyEyeIndicator) => {
  // The location is printed as the words before the number. The percent must already be on a scale
  // up to 100, as only the sign is added to it.
  const { name, color, location: aboveOrBelow, percent, desc, is_excellent } = indicator;
  return (
    <View style={local.card}>
      <View style={styles.layoutRowSpaceBetweenCenter}>
        <View style={local.texts}>
          <Text numberOfLines={1} style={local.name}>
            {name}
          </Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[local.small, { color }]}>
            {aboveOrBelow} <Text style={local.percent}>{Formatter.formatNumber(percent, 1)}%</Text>{' '}
            同类企业
          </Text>
        </View>
        <Glyph name={is_excellent ? 'trending-up' : 'trending-down'} size={48} color={color} />
      </View>
      <Text style={local.finding}>{desc}</Text>
    </View>
  );
};

const local = StyleSheet.create({
  card: {
    flex: 1,
    minHeight: 148,
    padding: Theme.PADDING_MD,
    gap: Theme.PADDING_SM,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  texts: { flex: 1 },
  name: { fontSize: 15, lineHeight: 20, fontWeight: '500', color: Theme.TEXT_COLOR },
  small: { fontSize: 12, lineHeight: 32 },
  percent: { ...styles.number, fontSize: 24 },
  finding: {
    flex: 1,
    padding: Theme.PADDING_SM,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    color: Theme.PARAGRAPH_TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
});
