import { Formatter } from '#shell/common/formatter.ts';
import { noop } from '#shell/common/noop.ts';
import { Utils } from '#shell/common/utils.ts';
import { presentOwner } from '#shell/present_launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { isSameId } from '#store/answer.ts';
import { journal } from '#store/journal.ts';
import { isUnderWay, LONGEST_BOOKING, LONGEST_WORK } from '#store/old_once.ts';
import { findByPhone } from './find_by_phone';
import type { PlusBuyPlan } from './plans';
import { type MemberByPhone, type OpenPlusRequest, plusOf } from './records';

/** An order whose outcome isn't known, or doesn't show in the member's record yet. */
export interface SentOrder {
  order: OpenPlusRequest;
  at: number;
  isOpened?: boolean;
  /** It got no connection: nothing is under way. */
  isOffline?: boolean;
  phone?: string;
  /** Who has sent it. */
  by?: string;
}
/** By customer, whoever sent them: the next guide on this phone mustn't renew PLUS either. */
export const sentOrders = journal<SentOrder>('plus-order', 'all');

export async function findSent({ tl_id }: OpenPlusRequest): Promise<SentOrder | undefined> {
  const sent = await sentOrders.find(String(tl_id));
  const counts = sent?.isOpened ? LONGEST_BOOKING : LONGEST_WORK;
  return sent && Date.now() - sent.at < counts ? sent : undefined;
}

/** The member holds PLUS: what became of the order is known. */
export const settleOrder = (member: MemberByPhone) => {
  if (plusOf(member)) sentOrders.forget(String(member.tl_id));
};

/** An order with what it is known by in the record of the member, who has no number of it. */
export interface PlusOpening {
  order: OpenPlusRequest;
  phone: string;
  /** Name of who refers the customer. */
  referee?: string;
  /** As it stood on the screen: the shop has collected its fee. */
  plan: Pick<PlusBuyPlan, 'name' | 'deadline' | 'open_fee'>;
  /** The customer may have another number than before. */
  isUpgraded?: boolean;
}

const withoutResult = ({ at, phone }: SentOrder, outcome: string) =>
  `${Formatter.formatDateTime(at, 'MM-DD HH:mm')}为${Formatter.formatPhone(phone)}代开PLUS没有收到结果，${outcome}。`;

/** Whether the customer holds PLUS by now; nothing where that can't be said. */
const isHeld = ({ phone }: SentOrder) =>
  findByPhone({ phone: phone! }).then(
    (member) => !!plusOf(member),
    () => undefined,
  );

/** A phone that was mistyped leads to another customer: once it is corrected, both would hold PLUS. */
export async function askAboutOthers({ order, phone, plan }: PlusOpening) {
  const by = presentOwner();
  const others = (await sentOrders.list()).filter(
    (sent) =>
      sent.by === by &&
      !sent.isOpened &&
      (asked.get(sent.order.order_no) ?? phone) === phone &&
      sent.phone !== phone &&
      // Under another phone it may be the same customer.
      !isSameId(sent.order.tl_id, order.tl_id),
  );
  for (const sent of others) {
    const { order_no } = sent.order;
    const found = await isHeld(sent);
    // Only where that could be asked for is it certain that what got no connection wasn't done.
    const mayCome = isUnderWay(found === undefined ? { at: sent.at } : sent);
    const isWanted =
      !(found || mayCome) ||
      (await Notification.confirm({
        message: [
          withoutResult(sent, found ? '现在查到已开通' : '可能仍会开通'),
          `这次要代开的是：\n${Formatter.formatPhone(phone)} ${plan.name}`,
          '还要再代开一位吗？',
        ].join('\n'),
        okText: '再代开一位',
        cancelText: '不用了',
      }));
    if (found && isWanted) await sentOrders.forget(sent);
    if (!found && !asked.has(order_no)) void follow(sent);
    asked.set(order_no, isWanted ? '' : phone);
    if (!isWanted) throw { message: '没有再次代开，请核对之前的会员' };
  }
}

export const LOOK_AGAIN = 10_000;
/**
 * What the user was asked about, by order number, with the phone for which he wanted nothing more: only there he is asked
 * again. The next customers have nothing to do with it.
 */
const asked = new Map<string, string>();

/** Tells how it has ended, once that is known. */
async function follow({ order, by }: SentOrder) {
  for (;;) {
    await Utils.delay(LOOK_AGAIN);
    const sent = await sentOrders.find(String(order.tl_id)).catch(noop);
    // Its outcome was seen on the screen, or another guide has signed in.
    if (sent?.order.order_no !== order.order_no || sent.isOpened || presentOwner() !== by) break;
    const found = await isHeld(sent);
    if (found === undefined || (!found && isUnderWay(sent))) continue;
    // The customer may have left: a passing notice could be missed.
    const outcome = found ? '现在查到已开通' : '现在查到没有开通';
    if (await Notification.alert(withoutResult(sent, outcome))) await sentOrders.forget(sent);
    break;
  }
  asked.delete(order.order_no);
}
