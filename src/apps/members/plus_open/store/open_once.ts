import { asRequestError, isRefusal } from '../../../../shell/services/http';
import { endpoint } from '../../../../store/endpoint';
import { sentRequests } from '../../sent_requests';
import { findByPhone } from './find_by_phone';
import type { MemberByPhone, OpenPlusRequest } from './records';

interface SentOrder {
  orderNo: string;
  /** What it opens: the same again is the same order. */
  content: string;
  sentAt: number;
}
const sentOrders = sentRequests<Pick<MemberByPhone, 'tl_id'>, SentOrder>(
  'sent-plus-order',
  ({ tl_id }) => String(tl_id),
);

/** How long the back-end may still work on an order that it hasn't answered. */
const LONGEST_WORK = 2 * 60 * 1000;

const contentOf = ({ tl_id, referee, shop, options }: OpenPlusRequest) =>
  [tl_id, referee, shop, options.config_id, options.buy_plan_id].join();

async function findSent(order: OpenPlusRequest): Promise<SentOrder | null> {
  const sent = await sentOrders.find(order);
  return sent && Date.now() - sent.sentAt < LONGEST_WORK ? sent : null;
}

/** The member holds PLUS: what became of the order is known. */
export const settleOrder = (member: MemberByPhone) => {
  if (member.channel === 'plus') sentOrders.forget(member);
};

/** Neither a success nor a failure. */
const withoutAnswer = (cause: unknown) => {
  const text = '没有收到开通结果，请再试一次，不会重复开通';
  const { message } = asRequestError(cause);
  return { message: message ? `${message}\n${text}` : text };
};

const holdsPlus = async (phone: string) => (await findByPhone({ phone })).channel === 'plus';

const openOrRenew = endpoint<{ plus: OpenPlusRequest }>(
  null,
  'POST /plus_member/member_info/open_or_renew.json',
  { body: ['plus'], needs: 'success' },
);

/**
 * Opens PLUS for a customer who holds none: a second order would renew it. While nobody knows what became of
 * an order, the same goes out under the same number, and no other.
 */
export async function openOnce(order: OpenPlusRequest, phone: string): Promise<void> {
  const earlier = await findSent(order);
  const content = contentOf(order);
  const isRepeated = earlier?.content === content;
  // The screen may have stood there for long.
  const hasOpened = await holdsPlus(phone).catch((cause) => {
    throw earlier ? withoutAnswer(cause) : cause;
  });
  if (hasOpened) {
    if (isRepeated) return;
    throw { message: '该会员已经是PLUS会员，没有重复开通' };
  }
  if (earlier && !isRepeated) {
    throw { message: '该会员刚才的开通还没有结果，请两分钟后再试' };
  }

  const order_no = earlier?.orderNo ?? order.order_no;
  await sentOrders.remember(order, { orderNo: order_no, content, sentAt: Date.now() });
  try {
    await openOrRenew({ plus: { ...order, order_no } });
  } catch (cause) {
    const error = asRequestError(cause);
    const refused = isRefusal(error);
    if (refused && !earlier) {
      await sentOrders.forget(order);
      throw error;
    }
    // A refusal tells nothing of the one sent before.
    if (refused) await sentOrders.remember(order, earlier!);
    if (await holdsPlus(phone).catch(() => false)) return;
    throw refused ? error : withoutAnswer(error);
  }
}
