import type { RequestError } from '#shell/services/http.ts';
import { orEmpty, rows } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { isSame } from '#store/old_merged.ts';
import { throwUnsent } from '#store/old_once.ts';
import {
  changeCard,
  findCard,
  infoOf,
  isSameCard,
  type MemberChangeDetail,
  type MemberInfo,
} from './card_changes';

export const queryCardsOfPhone = endpoint<{ phone: string }>(
  null,
  'GET /user_changes/query_cards_by_phone.json',
  { query: ['phone'] },
).answers(orEmpty(rows(changeCard), []));

/** A card that was found by a phone has it, even if its record doesn't say so. */
export const withPhone = <Card extends MemberInfo>(card: Card, phone: string): Card =>
  card.phone ? card : { ...card, phone };

const isCard = (member?: MemberInfo): member is MemberInfo =>
  !!member && Object.keys(member).length > 0;

const cardsWith = async (type: 'phones' | 'member_nos', value: string) => {
  const { member } = await findCard({ type, value });
  if (!isCard(member)) return [];
  return [type === 'phones' ? withPhone(member, value) : member];
};
const cardsOf = async (phone: string) =>
  (await queryCardsOfPhone({ phone })).map((card) => withPhone(card, phone));

/** What a record doesn't tell is no difference. */
function isAsSeen(now: MemberInfo, seen: MemberInfo): boolean {
  return (
    isSameCard(now, seen) &&
    (Object.keys(infoOf(seen)) as (keyof MemberInfo)[]).every(
      (field) =>
        now[field] === undefined || seen[field] === undefined || isSame(now[field], seen[field]),
    )
  );
}

/** Whether one of the ways to a card still leads to it, as the user has seen it: a phone may have several cards. */
async function stands(card: MemberInfo): Promise<boolean> {
  const { phone, display_no } = card;
  const ways = [
    phone && (() => cardsWith('phones', phone)),
    display_no && (() => cardsWith('member_nos', display_no)),
    phone && (() => cardsOf(phone)),
  ];
  for (const way of ways) {
    const found = way ? await way() : [];
    if (found.some((one) => isAsSeen(one, card))) return true;
  }
  return false;
}

const outdated = (what: string): RequestError => ({
  message: `${what}，可能刚刚被他人修改，这次没有提交。请重新查询，核对后再操作`,
  isUnknown: false,
  isOutdated: true,
});

/** Fails where a card is no longer what the user has seen: a merge can't be undone. */
export async function checkCards({ type, params }: MemberChangeDetail): Promise<void> {
  const cards: MemberInfo[] = type === 'change_phone' ? [params.member] : params.members;
  const [standing, takers] = await Promise.all([
    Promise.all(cards.map(stands)),
    type === 'change_phone' ? cardsWith('phones', params.new) : [],
  ]).catch(throwUnsent);
  const changed = cards.filter((_, index) => !standing[index]);
  if (changed.length) {
    const names = changed.map(
      (card) => `${card.name || '会员'}（${card.display_no || card.phone}）`,
    );
    throw outdated(`${names.join('、')}的会员卡与查询时不同`);
  }
  if (takers.length) throw outdated(`新手机号现在已有会员卡（${takers[0]!.name || '未填姓名'}）`);
}
