import dayjs from 'dayjs';
import { Formatter } from '#shell/common/formatter.ts';
import { presentOwner } from '#shell/present_launch.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { flag, isSameId, needed, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { unknown, unsent } from '#store/old_once.ts';
import { findByPhone } from './find_by_phone';
import { findPlans } from './plans';
import { type MemberByPhone, type OpenPlusRequest, plusOf } from './records';
import {
  askAboutOthers,
  findSent,
  type PlusOpening,
  type SentOrder,
  sentOrders,
} from './sent_orders';

/** What an order opens, whatever its number. Ids may come as numbers or as texts. */
const contentOf = ({ tl_id, referee, shop, options }: OpenPlusRequest) =>
  [tl_id, referee, shop, options.config_id, options.buy_plan_id].join();

const withoutAnswer = (cause: unknown) =>
  unknown(asRequestError(cause), '没有收到开通结果，请再试一次，不会重复开通');

/** A colleague may have opened PLUS for the customer while the answer was missing. */
function checkOwn(
  { config_name, begin_date, end_date, ...found }: MemberByPhone,
  sent: PlusOpening,
) {
  const end = dayjs(begin_date).add(sent.plan.deadline, 'month');
  const isOwn =
    !!sent.referee &&
    found.referee.includes(sent.referee) &&
    Math.abs(end.diff(dayjs(end_date), 'day')) <= 1;
  if (isOwn) return;
  const plus = [
    config_name,
    `${Formatter.formatDay(begin_date)}至${Formatter.formatDay(end_date)}`,
    found.buy_shop,
    `推荐人${found.referee || '暂无'}`,
  ];
  const text = plus.filter(Boolean).join('，');
  throw { message: `该会员现在已是PLUS会员：\n${text}\n请核对是否为刚才提交的，不会重复开通` };
}

/** Nobody gets another term than he has paid for. */
async function checkPlan({ order, plan }: PlusOpening) {
  const { config_id, buy_plan_id } = order.options;
  const present = (await findPlans({})).find(
    (one) => isSameId(one.config_id, config_id) && isSameId(one.id, buy_plan_id),
  );
  if (present?.deadline === plan.deadline && present.open_fee === plan.open_fee) return;
  const message = `${plan.name}的金额或期限刚刚有变动，没有开通，请核对后再操作`;
  throw { message, isOutdated: true };
}

/** Opened lately, and not in the record: that is late, or PLUS was taken back since. A second order would renew it. */
async function askAboutOpened({ at }: SentOrder) {
  const time = Formatter.formatDateTime(at, 'MM-DD HH:mm');
  const isTakenBack = await Notification.confirm({
    message: `${time}已为该会员开通PLUS，现在查不到，可能会员资料还没有更新。\n只有之后已退订，才需要再次代开`,
    okText: '已退订，再次代开',
    cancelText: '不用了',
  });
  if (!isTakenBack) throw { message: '没有再次代开' };
}

const openOrRenew = endpoint<{ plus: OpenPlusRequest }>(
  null,
  'POST /plus_member/member_info/open_or_renew.json',
  { body: ['plus'] },
).answers(record({ success: needed(flag) }));

/** Fails where a new order would renew PLUS, or open it for somebody else. `sent` is the last one for the customer. */
async function checkCustomer(
  { order, isUpgraded }: PlusOpening,
  member: MemberByPhone,
  sent?: SentOrder,
) {
  if (plusOf(member)) throw { message: '该会员已经是PLUS会员，没有重复开通' };
  if (sent?.isOpened) await askAboutOpened(sent);
  else if (sent && !sent.isOffline) {
    throw { message: '该会员刚才的开通还没有结果，请两分钟后再试' };
  }
  // Under another phone the customer may hold PLUS by now.
  if (!isUpgraded && !isSameId(member.tl_id, order.tl_id)) {
    throw { message: '该手机号的会员刚刚有变动，没有开通，请核对后再操作' };
  }
}

/** `unanswered` is an earlier order for the customer, which may arrive still unless it got no connection. */
async function send(opening: PlusOpening, unanswered?: SentOrder) {
  const { order, phone } = opening;
  const customer = String(order.tl_id);
  const underWay = unanswered?.isOffline ? undefined : unanswered;
  const sending = { order, at: Date.now(), phone, by: presentOwner() };
  await sentOrders.remember(customer, sending);
  try {
    await openOrRenew({ plus: order });
    await sentOrders.hold(customer, { order, at: Date.now(), isOpened: true });
  } catch (cause) {
    const error = asRequestError(cause);
    const isRefused = !error.isUnknown;
    if (isRefused && !underWay) await sentOrders.forget(customer);
    else if (error.isOffline) {
      await sentOrders.hold(customer, underWay ?? { ...sending, isOffline: true });
    }
    if (isRefused && !unanswered) throw error;
    // A refusal tells nothing of the request before, which may have arrived meanwhile.
    const opened = await findByPhone({ phone }).then(plusOf, () => null);
    if (opened) return checkOwn(opened, opening);
    throw isRefused ? error : withoutAnswer(error);
  }
}

/**
 * Opens PLUS for a customer who holds none: a second order would renew it. While nobody knows what became of
 * an order, the same goes out under the same number, and no other.
 */
export async function openOnce(opening: PlusOpening): Promise<void> {
  const { order, phone } = opening;
  const sent = await findSent(order);
  const unanswered = sent?.isOpened ? undefined : sent;
  const isRepeated = !!unanswered && contentOf(unanswered.order) === contentOf(order);
  const failBefore = (cause: unknown): never => {
    throw unanswered ? withoutAnswer(cause) : unsent(cause);
  };
  if (!isRepeated) await askAboutOthers(opening);
  // The screen may have stood there for long.
  const member = await findByPhone({ phone }).catch(failBefore);
  const present = plusOf(member);
  if (isRepeated && present) return checkOwn(present, opening);
  if (!isRepeated) await checkCustomer(opening, member, sent);
  await checkPlan(opening).catch(failBefore);
  return send(isRepeated ? { ...opening, order: unanswered.order } : opening, unanswered);
}
