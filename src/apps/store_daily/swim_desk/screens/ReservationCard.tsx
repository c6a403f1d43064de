/*
 * Shows one reservation and lets the staff act on it. The call button goes through useContact,
 * while arrival and no-show first ask a question and then send a store request with the same three
 * ids. The card holds no copy of the reservation: its buttons, mark and note follow the record
 * that it is given. The state of that record decides which buttons are enabled.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Card } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import type { SwimReservationRecord } from '../store/records';
import { cancelReservation, finishReservation } from '../store/swim_desk';
import { PoolPicture, StateMark } from './marks';
import { useContact } from './use_contact';

interface ReservationCardProps {
  shopId: Id;
  reservation: SwimReservationRecord;
  /** The day of the reservation, by default today. */
  date?: string;
  color: string;
  /** Hides the kind of reservation, and allows no call while the customer is still "reserving". */
  isBrief?: boolean;
}

const QUESTION = '确定要执行此操作吗？';
/**
 * Asked instead of the general question when a no-show costs the customer the deposit.
 */
const LOST_DEPOSIT_QUESTION = '该客户是押金预约客户，确认不来押金不会返还，确定要执行此操作吗？';

/** A reservation, with buttons to call the customer and to record an arrival or a no-show. */
export function ReservationCard({
  shopId,
  reservation,
  date,
  color,
  isBrief = false,
}: ReservationCardProps) {
  const { id, session_id, state, member, session, pool, type_tip, contacted_by } = reservation;
  const [contact, isCalling] = useContact(shopId, reservation);
  const [finish] = useSaving(finishReservation, { stay: true });
  const [cancel] = useSaving(cancelReservation, { stay: true });
  // Used both in the title of the card and in the questions, so the user confirms the same time
  // that the card shows.
  const time = `${session.begin_time}-${session.end_time}`;
  // Builds the question for both outcomes and resolves to the user's answer. The callers must wait
  // for it before they send anything.
  const confirm = (question: string, outcome: string) => {
    // Many customers come at the same time every week, so the question names the day unless it is today.
    const isToday = !date || dayjs().isSame(date, 'day');
    // The space at the end separates the day from the time: for a session from 10:15 to 11:00 on
    // another day the brackets hold "06月12日 10:15-11:00", and for today just "10:15-11:00".
    const day = isToday ? '' : `${dayjs(date).format('MM月DD日')} `;
    const message = `${question}\n${member?.name || '会员'}（${day}${time}）${outcome}`;
    return Notification.confirm({ message, okText: '确认' });
  };
  // Arrival and no-show send the same ids. The session id comes from the reservation itself, so
  // the card needs no session from its parent.
  const ids = { shopId, sessionId: session_id, reservationId: id };
  const confirmArrival = async () => {
    // Nothing is sent if the user declines. The request isn't awaited here, so this handler ends
    // as soon as the request has started.
    if (await confirm(QUESTION, '已到店')) void finish(ids);
  };
  const confirmNoShow = async () => {
    // Only the wording depends on the deposit. The request that follows is the same for both kinds
    // of reservation.
    const losesDeposit = reservation.reservation_type === 'deposit';
    if (await confirm(losesDeposit ? LOST_DEPOSIT_QUESTION : QUESTION, '不来')) void cancel(ids);
  };
  const isReserved = state === 'reserved';
  // A call is possible earlier than the other two actions: a full card also allows it in the state
  // "reserving", whereas arrival and no-show need "reserved". In the other states all three
  // buttons are disabled.
  const canCall = isReserved || (state === 'reserving' && !isBrief);
  return (
    <Card
      color={color}
      CardTitleComponent={
        <View style={local.title}>
          <Text numberOfLines={isBrief ? 2 : 1} style={[local.text, styles.fill]}>
            会员名:{member?.name}
          </Text>
          <Text style={local.text}>预约时间:{time}</Text>
        </View>
      }
      bodyStyle={local.body}
    >
      <View style={local.row}>
        <PoolPicture seq={pool?.seq} />
        <View style={local.facts}>
          <Text style={local.text}>预约泳池:#{pool?.seq}</Text>
          {!isBrief && !!type_tip && <Text style={local.tip}>{type_tip}</Text>}
        </View>
        <StateMark state={state} size={isBrief ? 42 : 36} />
      </View>
      <View style={local.row}>
        <Action
          text={contacted_by ? '再次联系' : '联系他'}
          disabled={!canCall}
          loading={isCalling}
          onPress={() => contact()}
        />
        <Action text="确认到店" disabled={!isReserved} onPress={confirmArrival} />
        <Action text="确认不来" disabled={!isReserved} onPress={confirmNoShow} />
      </View>
      {!!contacted_by && (
        <Text style={local.note}>
          注: {contacted_by.name}在{Formatter.formatMinute(contacted_by.time)}
          已经联系过了哦~~~
        </Text>
      )}
    </Card>
  );
}

interface ActionProps {
  text: string;
  disabled: boolean;
  loading?: boolean;
  onPress: () => void;
}

/**
 * One of the equal buttons at the foot of the card. The accessibility label keeps the text even
 * while the visible text is blank during loading, so a screen reader can still name the button.
 */
const Action = ({ text, disabled, loading, onPress }: ActionProps) => (
  <Button
    size="small"
    // Beside the spinner there is no room for the text.
    text={loading ? '' : text}
    accessibilityLabel={text}
    disabled={disabled}
    loading={loading}
    color={disabled ? '#ADADAD' : Theme.PRIMARY_COLOR}
    textColor={Theme.WHITE}
    onPress={onPress}
    style={styles.fill}
  />
);

const local = StyleSheet.create({
  title: {
    ...styles.layoutRow,
    flex: 1,
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    paddingHorizontal: 10,
  },
  body: { padding: Theme.PADDING_MD, gap: Theme.PADDING_MD },
  row: { ...styles.layoutRow, alignItems: 'center', gap: Theme.PADDING_MD },
  facts: { flex: 1, gap: 4 },
  text: { fontSize: 14, color: Theme.TEXT_COLOR },
  tip: { fontSize: 13, color: Theme.DANGER_COLOR },
  note: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
});
