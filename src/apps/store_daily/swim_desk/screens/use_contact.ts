import { Linking, Platform } from 'react-native';
import { useDispatch } from 'react-redux';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { dispatchAndWait } from '#store/submit.ts';
import type { SwimReservationRecord } from '../store/records';
import { checkContacted, contact } from '../store/swim_desk';

const askIfReached = () =>
  Notification.confirm({ message: '确认联系结果', okText: '已联系', cancelText: '未联系' });

/** Opens the dialler, and asks the user whether the customer was reached. */
async function call(phone: string): Promise<boolean> {
  const dialling = Linking.openURL(`tel:${phone}`).catch(() => {
    throw { message: '无法拨打电话' };
  });
  if (Platform.OS === 'ios') {
    // On an iPhone the dialler would close a question that is already open.
    await dialling;
    return askIfReached();
  }
  const [isReached] = await Promise.all([askIfReached(), dialling]);
  return isReached;
}

/** Calls the customer and records the call: `const [contact, isCalling] = useContact(…)`. */
export function useContact(
  shopId: Id,
  { id, session_id, member, contacted_by }: SwimReservationRecord,
) {
  const dispatch = useDispatch();
  const ifStillHere = useStillHere(id);
  return useAsyncAction(async () => {
    if (!member?.phone) return Notification.alert({ message: '会员没有联系电话', okText: '确认' });
    const ids = { shopId, sessionId: session_id, reservationId: id };
    // A colleague may have called since the card was loaded. A failed check doesn't prevent the call.
    const checkAgain = () => ifStillHere(checkContacted(ids).catch(() => null));
    const wasCalled = contacted_by || (await checkAgain())?.contacted_by;
    const question = { message: '已经联系过该顾客，是否确认再次联系？', okText: '再次联系' };
    if (wasCalled && !(await Notification.confirm(question))) return;
    if (await call(member.phone)) await dispatchAndWait(dispatch, contact.send(ids));
  });
}
