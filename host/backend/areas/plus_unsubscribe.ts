/*
 * Lists PLUS memberships, shows what a member paid and gained, and cancels a membership with a
 * refund. `totalsOf` adds up the benefits for both views: `infoOf` uses it for a current card,
 * `recordOf` for a cancellation. Cancelling checks the form, hands the card to `cancelPlus` and
 * answers with the resulting record, in the same form in which it can be read later. A picture of
 * the receipt may be added afterwards. Stored money is divided by 100 for display, while beans
 * have a rate of their own.
 */
import type {
  PlusMemberInfo,
  PlusMemberListItem,
  RefundInput,
  UnsubscribedListItem,
} from '#apps/members/plus_unsubscribe/records.ts';
import type { Area, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { sum } from '../arithmetic.ts';
import { memberNo } from '../members.ts';
import type { PlusBenefits, PlusCard, Unsubscription } from '../plus.ts';
import { cancelPlus, plusCards, unsubscriptions } from '../plus.ts';
import type { Member } from '../world.ts';

/** Adds up the benefits: `amount` is how many there were, and `sum` what the member has gained by them, in yuan. */
function totalsOf({ coupons, beans, cashbacks, groups, specials }: PlusBenefits) {
  // Only used coupons count as a gain. With coupons of 1,000, 2,000 and 500, of which the first
  // two are used, the amount is 3, used 2, unused 1 and the sum 30 yuan.
  const couponTotals = (name: string) => {
    const all = coupons.filter((coupon) => coupon.kind === name);
    const used = all.filter((coupon) => coupon.used);
    return {
      amount: all.length,
      used: used.length,
      unused: all.length - used.length,
      sum: sum(used.map(({ money }) => money)) / 100,
    };
  };
  const beanAmounts = beans.map(({ amount }) => amount);
  // Spending is recorded as negative amounts, so the sign is turned round to give a positive
  // number.
  const spentBeans = -sum(beanAmounts.filter((amount) => amount < 0));
  // Received and spent beans cancel out, which leaves the balance. Records of 100 and -30 give 70
  // unspent and 30 spent, together the 100 received, and a gain of 3 yuan.
  const unspentBeans = sum(beanAmounts);
  // The strict comparison expects `withdrawn` to be a real boolean. A group without it would be
  // counted neither as withdrawn nor as unused.
  const groupRewards = (withdrawn: boolean) =>
    sum(groups.filter((group) => group.withdrawn === withdrawn).map(({ reward }) => reward)) / 100;
  return {
    coupons: couponTotals('优惠券'),
    tickets: couponTotals('兑换券'),
    beans: {
      amount: spentBeans + unspentBeans,
      used: spentBeans,
      unused: unspentBeans,
      // Ten beans are worth one yuan.
      sum: spentBeans / 10,
    },
    cashbacks: {
      amount: cashbacks.length,
      sum: sum(cashbacks.filter(({ failed }) => !failed).map(({ price }) => price)) / 100,
    },
    groupRewards: { withdrawn: groupRewards(true), unused: groupRewards(false) },
    specials: {
      amount: sum(specials.map(({ quantity }) => quantity)),
      sum: sum(specials.map(({ saved }) => saved)) / 100,
    },
  };
}

const refereeText = (name: string) => `由${name}推荐开通`;

/** A membership with the sums of its benefits. */
function infoOf({ id, member, back_level, terms, benefits }: PlusCard): PlusMemberInfo {
  const { coupons, tickets, beans, cashbacks, groupRewards, specials } = totalsOf(benefits);
  // A cancellation concerns a single term. With a second term the member still has PLUS afterwards
  // and keeps the present level. Otherwise the level falls to `back_level`.
  const keepsPlusAfterCancel = terms.length > 1;
  // The start and the referrer come from the first term and the end from the last, while the
  // payments of all terms are added up. There must be at least one term.
  return {
    id,
    member_no: memberNo(member),
    member_name: member.name,
    phone: member.phone,
    start_date: terms[0]!.from,
    end_date: terms.at(-1)!.to,
    referee: refereeText(terms[0]!.referee),
    pay_total: sum(terms.map(({ paid }) => paid)) / 100,
    plus_coupon_sum: coupons.sum,
    plus_coupon_used_amount: { coupons_count: coupons.used, ticket_count: tickets.used },
    plus_coupon_unused_count: { coupons_count: coupons.unused, ticket_count: tickets.unused },
    plus_bean_sum: beans.sum,
    // Spent beans are negative here, as in the list of beans.
    plus_bean_used_sum: -beans.used,
    plus_bean_unused_sum: beans.unused,
    referee_amount: cashbacks.amount,
    referee_sum: cashbacks.sum,
    plus_group_unused_sum: groupRewards.unused,
    group_sum: groupRewards.withdrawn,
    buy_info: { buy_amount: specials.amount, cheap_price_sum: specials.sum },
    back_level: keepsPlusAfterCancel ? member.level : back_level,
  };
}

/** The fields that the list and the record of a cancellation share. */
const cancellationOf = ({ id, state, member, term, refund }: Unsubscription) => ({
  id,
  state,
  member_no: memberNo(member),
  member_name: member.name,
  phone: member.phone,
  recede_begin_date: term.from,
  recede_end_date: term.to,
  recede_time: refund.time,
});

/** A cancellation with the sums of the benefits until then. */
function recordOf(unsubscription: Unsubscription) {
  // Unlike `infoOf`, this deals with one term: the price, referrer and dates are those of the
  // cancelled term, not of the whole membership.
  const { term, benefits, op, refund } = unsubscription;
  const { coupons, tickets, beans, cashbacks, groupRewards, specials } = totalsOf(benefits);
  // `save_sum` counts group rewards only as far as they were withdrawn, because the others never
  // reached the member. With 20 yuan withdrawn and 5 not, it includes 20, while `group_info` shows
  // a sum of 25 and an amount of 5.
  return {
    ...cancellationOf(unsubscription),
    referrer: refereeText(term.referee),
    buy_total: term.paid / 100,
    op,
    recede_total: refund.total,
    recede_image: refund.image,
    recede_type: refund.type,
    recede_other_type: refund.other_type,
    desc: refund.desc,
    save_sum: sum([coupons.sum, beans.sum, cashbacks.sum, groupRewards.withdrawn]),
    coupon_info: coupons,
    ticket_info: tickets,
    bean_info: beans,
    referrer_info: cashbacks,
    // Here `amount` is in yuan too: the rewards that the member hadn't withdrawn, and has lost.
    group_info: {
      sum: groupRewards.withdrawn + groupRewards.unused,
      amount: groupRewards.unused,
    },
    buy_info: specials,
  };
}

/**
 * Part of the member number or phone is enough. Without keywords the empty string is used, which
 * every text includes, so everyone matches.
 */
const matches = ({ keywords = '' }: Record<string, string>, member: Member) =>
  memberNo(member).includes(keywords) || member.phone.includes(keywords);

/**
 * The id from the path is text and is compared as such. If it is missing, nothing matches and the
 * request ends with a 404.
 */
const cardOf = (db: Db, id?: string) =>
  plusCards(db).find((card) => String(card.id) === id) ?? refuse(404, '该会员没有开通PLUS');
const unsubscriptionOf = (db: Db, id?: string) =>
  unsubscriptions(db).find((one) => String(one.id) === id) ?? refuse(404, '没有这次退订');

/**
 * The values that `recede_type` may have. A cancellation with any other is refused.
 */
const reasons = ['inappropriate', 'useless', 'other'];

/** Cancels PLUS memberships. */
export const plusUnsubscribe: Area = {
  'GET /plus_member/member_info.json': ({ query, db }) => {
    // The search runs before the paging, so that `total` can count the matches and not the whole
    // list.
    const found = plusCards(db).filter(({ member }) => matches(query, member));
    const { items, total } = paged(found, query);
    return {
      total,
      items: items.map(
        ({ id, member, terms }): PlusMemberListItem => ({
          id,
          member_no: memberNo(member),
          name: member.name,
          phone: member.phone,
          open_date: terms[0]!.from,
          end_date: terms.at(-1)!.to,
        }),
      ),
    };
  },
  'GET /plus_member/member_info/:id.json': ({ params, db }) => infoOf(cardOf(db, params.id)),
  'PUT /plus_member/member_info/:id/recede_member.json': ({ params, body, user, db }) => {
    // An unknown card is refused first, before the form is looked at.
    const card = cardOf(db, params.id);
    // A missing form becomes an empty object, which then fails the comparison of ids below instead
    // of causing an error.
    const opts: PlusMemberInfo & RefundInput = body?.opts ?? {};
    // The form repeats the id of the membership it was filled in for. If that differs from the
    // path, the refund would go with the wrong card.
    if (String(opts.id) !== params.id) refuse(422, '退订的会员不正确');
    const { recede_total, recede_type, recede_time } = opts;
    // The amount is digits with an optional decimal part: '100' and '12.5' pass, while '12.', '.5'
    // and '-1' don't.
    if (!/^\d+(\.\d+)?$/.test(recede_total)) refuse(422, '退款金额不正确');
    if (!reasons.includes(recede_type)) refuse(422, '请选择退订原因');
    if (!recede_time) refuse(422, '缺少退订时间');
    // While a cancellation is being executed, the same member can't start another. Finished ones
    // don't count, so a member with further terms can cancel again later.
    const isBusy = unsubscriptions(db).some(
      ({ member, state }) => member === card.member && state === 'executing',
    );
    if (isBusy) refuse(422, '该会员正在退订中，请稍后再试', 'wrong_state');
    // This comes after all the checks because it is the step that changes data. The name of the
    // current user is passed along with the refund.
    return recordOf(
      cancelPlus(db, card, user.staff.name, {
        total: recede_total,
        type: recede_type,
        other_type: opts.recede_other_type,
        desc: opts.recede_desc,
        image: opts.recede_image,
        time: recede_time,
      }),
    );
  },

  'GET /plus_member/member_unsubscribe.json': ({ query, db }) => {
    // The same search as in the list of members, but over cancellations. The operator is added
    // here because the shared fields leave it out.
    const found = unsubscriptions(db).filter(({ member }) => matches(query, member));
    const { items, total } = paged(found, query);
    return {
      total,
      items: items.map(
        (one): UnsubscribedListItem => ({ ...cancellationOf(one), operator: one.op }),
      ),
    };
  },
  'GET /plus_member/member_unsubscribe/:id.json': ({ params, db }) =>
    recordOf(unsubscriptionOf(db, params.id)),
  'POST /plus_member/member_unsubscribe/upload_img/:id.json': ({ params, body, db }) => {
    if (!body?.recede_image) refuse(422, '请上传小票');
    // Writes to the stored refund, replacing an earlier picture, so the record of this
    // cancellation shows the new one from then on.
    unsubscriptionOf(db, params.id).refund.image = body.recede_image;
    return { success: true };
  },
};
