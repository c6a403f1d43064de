/*
 * Shows the history of an order as rows of icon, text and time, in the order in which the events
 * arrive. Overdue events are filtered out first, so the short view, the button and the test for an
 * empty log count only what remains. The log starts with two rows, and a button reveals the rest.
 * Nothing closes it again while the component stays mounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import type { OrderEvent } from '#features/purchase_orders/records.ts';
import { Theme } from '#shell/common/theme.ts';
import { eventText, withoutOverdue } from '../store/order_events';

const { VISIBLE_EVENT_ICONS: icons } = PurchaseOrderConstants;

/**
 * The type of the event decides first, then the state in its properties. The icon for `approved`
 * is the last resort, so the constants must keep that entry.
 */
const iconOf = ({ type, properties }: OrderEvent) =>
  icons[type] ?? icons[properties.state] ?? icons.approved!;

/** Number of events that show before the user opens the whole log. */
const SHORT_LENGTH = 2;

interface EventLogProps {
  events: OrderEvent[];
  /** Adds the amounts to the events about payments and fees. */
  withAmounts: boolean;
}

/** What has happened to an order so far. */
export function EventLog({ events, withAmounts }: EventLogProps) {
  // This hook has to stay above the early return for an empty log, because React needs the same
  // hooks in the same order on each render.
  const [isOpen, setOpen] = useState(false);
  // With five remaining events, two show along with the button. With exactly two, the button is
  // left out, because nothing is hidden.
  const log = withoutOverdue(events);
  if (log.length === 0) return null;
  return (
    <View style={local.log}>
      {(isOpen ? log : log.slice(0, SHORT_LENGTH)).map((event, index) => (
        <View key={index} style={local.event}>
          <Glyph name={iconOf(event)} size={20} color={Theme.CORVAN_DEPUTY_COLOR} />
          <View style={local.texts}>
            <Text style={local.comment}>{withAmounts ? eventText(event) : event.comment}</Text>
            <Text style={local.time}>{event.created_at}</Text>
          </View>
        </View>
      ))}
      {!isOpen && log.length > SHORT_LENGTH && (
        <Button
          link
          text="点击查看完整信息"
          icon={<Glyph name="chevron-down" size={16} />}
          iconPosition="right"
          textStyle={local.more}
          onPress={() => setOpen(true)}
        />
      )}
    </View>
  );
}

const local = StyleSheet.create({
  log: {
    gap: Theme.PADDING_MD,
    paddingTop: Theme.PADDING_MD,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Theme.BORDER_COLOR,
  },
  event: { flexDirection: 'row', gap: Theme.PADDING_SM },
  texts: { flex: 1 },
  comment: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  time: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  more: { fontSize: 13, color: Theme.CORVAN_DEPUTY_COLOR },
});
