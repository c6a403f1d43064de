/*
 * Draws one pool as a card: the title strip has its name and the count of booked sessions, the
 * body has its picture, the legend and a grid with the state of each session. The sessions are for
 * display only, since the grid gets no press handler. Whether onOpen is passed decides between the
 * full and the brief look.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import type { SwimPool } from '../store/records';
import { MarkedGrid } from './MarkedGrid';
import { Legend, PoolPicture, StateMark } from './marks';

interface PoolCardProps {
  /**
   * The name, the number, the total and the sessions come from here, while the booked count is
   * passed separately by the caller.
   */
  pool: SwimPool;
  /** Number of booked sessions. */
  booked?: number;
  color: string;
  /** Opens the pool's reservations. Without it, the card has no link and a shorter legend. */
  onOpen?: () => void;
}

/** A pool with the state of each session. */
export function PoolCard({ pool, booked, color, onOpen }: PoolCardProps) {
  const { name, seq, total, sessions } = pool;
  // One switch controls three things. A brief card has no link, uses the short legend and fixes
  // the grid at 3 columns; a full card leaves the columns undefined, so that MarkedGrid chooses 3
  // or 4 by the width of the window.
  const isBrief = !onOpen;
  return (
    <Card
      color={color}
      titleStyle={local.strip}
      CardTitleComponent={
        <View style={local.title}>
          <Text numberOfLines={2} style={[local.name, styles.fill]}>
            {name}
          </Text>
          <Text style={local.text}>
            已预约时段: {booked} / {total}
          </Text>
          {onOpen && (
            <Touchable hitSlop={10} onPress={onOpen} style={local.link}>
              <Text style={local.linkText}>查看详情</Text>
              <Glyph name="chevron-right" size={18} color={Theme.DEPUTY_COLOR} />
            </Touchable>
          )}
        </View>
      }
      bodyStyle={local.body}
    >
      <View style={local.row}>
        <PoolPicture seq={seq} />
        <Legend isBrief={isBrief} />
      </View>
      <MarkedGrid
        columns={isBrief ? 3 : undefined}
        entries={sessions}
        keyOf={({ id }) => id}
        textOf={({ begin_time }) => begin_time}
        mark={({ state }) => <StateMark state={state} />}
      />
    </Card>
  );
}

const local = StyleSheet.create({
  strip: { height: 44 },
  title: {
    ...styles.layoutRow,
    flex: 1,
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    paddingHorizontal: 10,
  },
  name: { fontSize: 15, color: Theme.TEXT_COLOR },
  text: { fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  link: { ...styles.layoutRow, alignItems: 'center' },
  linkText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
  body: { padding: Theme.PADDING_MD, gap: Theme.PADDING_SM },
  row: { ...styles.layoutRow, alignItems: 'center', gap: Theme.PADDING_MD },
});
