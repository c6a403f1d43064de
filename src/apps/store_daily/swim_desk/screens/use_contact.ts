import { Linking, Platform } from 'react-native';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import type { SwimReservationRecord } from '../store/records';
import { checkContacted, contact } from '../store/swim_desk';

const askResult = () =>
  Notification.confirm({ message: '确认联系结果', okText: '已联系', cancelText: '未联系' });

/**
 * Calls the customer and asks whether somebody answered. The dialler of an iPhone would close the question, so there it
 * comes after the call.
 */
async function call(phone: string): Promise<boolean> {
  const dialling = Linking.openURL(`tel:${phone}`).catch(() => {
    throw { message: '无法拨打电话' };
  });
  if (Platform.OS === 'ios') {
    await dialling;
    return askResult();
  }
  const [isReached] = await Promise.all([askResult(), dialling]);
  return isReached;
}

/** Calls a customer and records the call. */
export function useContact(
  shopId: Id,
  { id, session_id, member, contacted_by }: SwimReservationRecord,
) {
  const [send] = useSaving(contact, { stay: true });
  const ifStillHere = useStillHere(id);
  return useAsyncAction(async () => {
    if (!member?.phone) return Notification.alert({ message: '会员没有联系电话', okText: '确认' });
    const place = { shopId, sessionId: session_id, reservationId: id };
    // If this check fails, the customer counts as not called yet.
    const hasContacted =
      !!contacted_by ||
      !!(await ifStillHere(checkContacted(place).catch(() => null)))?.contacted_by;
    const again = { message: '已经联系过该顾客，是否确认再次联系？', okText: '再次联系' };
    if (hasContacted && !(await Notification.confirm(again))) return;
    if (await call(member.phone)) await send(place);
  });
}
