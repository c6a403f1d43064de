/*
 * Shows today's reservations for one session of a shop, with a button to change the session. Data
 * loads in two steps: the sessions of the shop come first, then the reservations of the session
 * that was chosen or, failing that, picked by the clock. The parent controls visibility through
 * isOpen and resets the tab by changing its key, which also renews the time on which the pick
 * depends.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { ChoiceButton } from '#components/picker/ChoiceButton.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { nextSession } from '../store/desk_rules';
import type { SwimSession, SwimShop } from '../store/records';
import {
  reservations as reservationsOfSession,
  sessions as sessionsOfShop,
} from '../store/swim_desk';
import { getLabelColor } from './marks';
import { ReservationCard } from './ReservationCard';

/**
 * Label of a session in the choice button, such as "09:45~10:15".
 */
const timeOf = ({ begin_time, end_time }: SwimSession) => `${begin_time}~${end_time}`;

interface TodayTabProps {
  shop: SwimShop;
  /** A closed tab draws nothing, but stays mounted, so that it keeps the chosen session. */
  isOpen: boolean;
  /** Shows simpler cards. */
  isBrief?: boolean;
}

/** Today's reservations for one session. Until the user chooses a session, this is the next one. */
export function TodayTab({ shop, isOpen, isBrief }: TodayTabProps) {
  // Holds just the id, so the session itself is looked up in the latest list at each render.
  const [chosenId, setChosenId] = useState<Id | null>(null);
  // Keeps the list from changing to the next session while somebody works with it.
  const [openedAt] = useState(() => new Date());
  const sessions = useLoaded(sessionsOfShop, { shopId: shop.id });
  // If the chosen id isn't in the list, the pick falls back to the next session as seen from the
  // opening time. With sessions at 09:45, 10:15 and 10:45 and a tab opened at 10:00, that is
  // 10:15, and it is still 10:15 at 10:30. With no sessions at all there is none, and the view
  // shows its empty message.
  const session =
    sessions.result.find(({ id }) => isSameId(id, chosenId)) ??
    nextSession(sessions.result, openedAt);
  // A closed tab, or one without a session, passes no parameters here. When the tab opens or the
  // session changes, the parameters name the session to show.
  const reservations = useLoaded(
    reservationsOfSession,
    isOpen && session && { shopId: shop.id, sessionId: session.id },
  );
  // This return must stay below the hooks, because React needs the same hooks in the same order at
  // each render, whether the tab is open or not.
  if (!isOpen) return null;
  // The outer view waits for the sessions and the inner one for the reservations, so the session
  // bar stays usable while a list loads or is empty. Pulling down refreshes the reservations, not
  // the sessions.
  return (
    <View style={styles.fill}>
      <LoadedView store={sessions} isEmpty={!session} empty="暂无泳池信息">
        <View style={local.bar}>
          <Text style={local.text}>选择时段:</Text>
          <ChoiceButton
            plain
            options={sessions.result.map((option) => ({ label: timeOf(option), value: option.id }))}
            chosen={session?.id}
            onChoose={setChosenId}
            style={local.choice}
            textStyle={local.text}
            caret={<Glyph name="menu-down" size={20} color={Theme.PARAGRAPH_TEXT_COLOR} />}
          />
        </View>
        <ScrollView refreshControl={pullToRefresh(reservations)} style={styles.fill}>
          <LoadedView
            store={reservations}
            isEmpty={!reservations.result.length}
            empty="该时段暂无预约"
          >
            {(records) =>
              records.map((reservation, index) => (
                <ReservationCard
                  key={reservation.id}
                  shopId={shop.id}
                  reservation={reservation}
                  color={getLabelColor(index)}
                  isBrief={isBrief}
                />
              ))
            }
          </LoadedView>
        </ScrollView>
      </LoadedView>
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRow,
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    minHeight: 48,
    paddingHorizontal: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  choice: {
    gap: 4,
    height: 32,
    paddingHorizontal: Theme.PADDING_SM,
    borderRadius: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.BORDER_COLOR,
  },
  text: { fontSize: 15, color: Theme.TEXT_COLOR },
});
