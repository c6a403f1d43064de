/*
 * Draws one leaderboard entry as a card: rank, names, call button and reached target at the top,
 * three figures below. Shops and guides arrive in the same row type, and `tab` decides how its
 * fields are labelled and where the call button stands. Missing data never hides the card: names
 * fall back to the shop code or "-", and a figure without a value shows "-". The card keeps no
 * state and passes the whole row to `onPressReach`.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { callUp } from '#shell/services/dialler.ts';
import type { LeaderboardRow } from '../store_sales';
import type { LeaderboardTab } from './filter';
import { moneyUnit, reachOf } from './sales_reach';

interface LeaderboardRowCardProps {
  row: LeaderboardRow;
  /**
   * Has to match the kind of `row`: with the wrong tab, a guide's days with sales would be shown
   * as a number of members.
   */
  tab: LeaderboardTab;
  /** Explains the percentage of the sales target that is reached. Without this callback the percentage is hidden. */
  onPressReach?: (row: LeaderboardRow) => void;
}

/** The rank and the sales of a shop or a guide. */
export function LeaderboardRowCard({ row, tab, onPressReach }: LeaderboardRowCardProps) {
  // For a guide, `trade_member_num` holds the days with sales, `create_member_num` the average sales a day, and
  // `manager` the guide.
  const { shop_code, total_sales, trade_member_num, create_member_num } = row;
  // A row without a shop leaves `manager` undefined, so the names below use their fallbacks and
  // the call button is left out.
  const { manager } = row.shop ?? {};
  // `||` rather than `??`, so that an empty name also falls back to the code.
  const shopName = row.shop?.name || shop_code || '-';
  const person = manager?.name || shop_code || '-';
  const isShop = tab === 'store';
  // `!!` turns an empty phone number into false. The empty string itself would end up as bare text
  // inside a `View`, which React Native doesn't accept. For a shop the small glyph gets its touch
  // area from `hitSlop`, 14 + 2 × 12 = 38 wide; for a guide the style makes the button 44 wide.
  const callButton = !!manager?.phone && (
    <Touchable
      accessibilityLabel={`拨打${person}的电话`}
      hitSlop={isShop ? 12 : 0}
      onPress={() => callUp(manager.phone!)}
      style={!isShop && local.phone}
    >
      <Glyph name="phone" size={isShop ? 14 : 20} color={Theme.CORVAN_DEPUTY_COLOR} />
    </Touchable>
  );
  // The amount and its unit are made by two functions that must agree on the limit: 9,000 gets 元,
  // 25,000 gets 万元. The call button is placed once, beside the manager's name for a shop and at
  // the end of the names for a guide.
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Place place={row.sort} />
        <View style={local.names}>
          {/* Two lines, as the names of a chain's shops differ only at their end. */}
          <Text numberOfLines={2} style={local.name}>
            {isShop ? shopName : `员工 ${person}`}
          </Text>
          <View style={local.line}>
            <Text numberOfLines={1} style={local.caption}>
              {isShop ? `店长 ${person}` : shopName}
            </Text>
            {isShop && callButton}
          </View>
        </View>
        {!isShop && callButton}
        {onPressReach && (
          <Touchable onPress={() => onPressReach(row)} style={local.reach}>
            <View style={local.line}>
              <Text style={local.caption}>销售达成率</Text>
              <Glyph name="help-circle-outline" size={14} color={Theme.CAPTION_TEXT_COLOR} />
            </View>
            <Text style={[styles.number, local.rate]}>{reachOf(row)}</Text>
          </Touchable>
        )}
      </View>
      <View style={local.figures}>
        <Figure
          label={isShop ? '门店交易额' : '销售额'}
          value={Formatter.newFormatCurrency(total_sales)}
          unit={moneyUnit(total_sales)}
        />
        {isShop ? (
          <>
            <Figure label="交易会员数" value={trade_member_num} unit="位" />
            <Figure label="发展新会员" value={create_member_num} unit="位" />
          </>
        ) : (
          <>
            <Figure label="销售天数" value={trade_member_num} unit="天" />
            <Figure
              label="日人效"
              value={Formatter.formatNumber(create_member_num, 1)}
              unit="元/天"
            />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The trophy follows the rank, not the position in the list: in ascending order the best seller
 * comes last and still gets it. Without a sort order there is no rank, and the circle stays empty.
 */
const Place = ({ place }: { place?: number }) => (
  <View style={[local.place, place === 1 && local.champion]}>
    {place === 1 ? (
      <Glyph name="trophy" size={18} color={Theme.WHITE} />
    ) : (
      <Text style={[styles.number, local.placeText]}>{place}</Text>
    )}
  </View>
);

interface FigureProps {
  label: string;
  /**
   * Zero is a real value and is shown with its unit; only null and undefined count as missing.
   */
  value?: string | number;
  unit: string;
}

/**
 * Amount and unit share one outer `Text`, so a long amount shrinks together with its unit to fit
 * the line. A missing value gives "-" without a unit.
 */
const Figure = ({ label, value, unit }: FigureProps) => (
  <View style={local.figure}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={local.value}>
      <Text style={[styles.number, local.amount]}>{value ?? '-'}</Text>
      {value != null && unit}
    </Text>
    <Text style={local.caption}>{label}</Text>
  </View>
);

/**
 * `names` takes the width that is left, which keeps the reached target at the right edge.
 * `caption` may shrink, so a long name is cut off before it pushes out the glyph next to it.
 * `champion` changes just the background, and has to follow `place` in the style list to win.
 */
const local = StyleSheet.create({
  card: {
    marginBottom: Theme.PADDING_SM,
    padding: Theme.PADDING_MD,
    borderRadius: 8,
    backgroundColor: Theme.WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  place: {
    width: 32,
    height: 32,
    borderRadius: 16,
    marginRight: Theme.H_SPACING_MD,
    ...styles.layoutCenterCenter,
    backgroundColor: Theme.GRAY_1,
  },
  champion: { backgroundColor: '#E0A100' },
  placeText: { color: Theme.PARAGRAPH_TEXT_COLOR },
  names: { flex: 1, gap: 4 },
  name: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '600', color: Theme.TEXT_COLOR },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  caption: { flexShrink: 1, fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  phone: { width: 44, height: 44, ...styles.layoutCenterCenter },
  reach: { alignItems: 'flex-end', gap: 4, paddingLeft: Theme.H_SPACING_SM },
  rate: { fontSize: Theme.FONT_SIZE_LG, color: Theme.CORVAN_DEPUTY_COLOR },
  figures: {
    flexDirection: 'row',
    marginTop: Theme.PADDING_SM,
    paddingTop: Theme.PADDING_MD,
    ...styles.bt,
  },
  figure: { flex: 1, alignItems: 'center', gap: 2 },
  value: { fontSize: Theme.FONT_SIZE_SM, color: Theme.TEXT_COLOR },
  amount: { fontSize: Theme.FONT_SIZE_LG },
});
