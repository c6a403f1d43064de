/*
 * Searches membership cards, merges them or changes their phone number, and keeps a list of such
 * changes. Cards lie in two stores, `world.members` and the table `other_cards`; `cardsOf` joins
 * them into one list of the live objects, so edits to a found card reach its store. A POST checks
 * and applies the change first and only then records it at the front of the list. The status is
 * not stored but worked out from the age of the record at each read.
 */
import type { ChangeCard, MemberChangeDetail } from '#features/member_profiles/card_changes.ts';
import type { Area, Db } from '../area.ts';
import { paged, refuse } from '../area.ts';
import { day, now } from '../dates.ts';
import { memberNo, movePurchases } from '../members.ts';
import { plusCards, unsubscriptions } from '../plus.ts';
import { seededRandom } from '../random.ts';
import type { Member } from '../world.ts';
import { vouchersOf } from './coupons.ts';

type Card = Pick<Member, 'id' | 'name' | 'phone' | 'card_no'>;

const hasSeveralCards = ({ id }: Card) => id % 12 === 4;

/** Cards that `world.members` doesn't hold: those of the staff, and the second and third cards of members. */
const otherCards = (db: Db) =>
  db.table('other_cards', ({ staff, members }): Card[] => [
    ...staff.map(({ id, name, phone, no }) => ({ id, name, phone, card_no: `VIP${no}` })),
    ...members.filter(hasSeveralCards).flatMap(({ id, name, phone }, index) =>
      Array.from({ length: index % 3 === 2 ? 2 : 1 }, (_, cardIndex) => {
        // Offsets keep the cards of one member apart: member 16 gets card 20016, and 30016 if a
        // third one is due.
        const cardId = id + 20000 + cardIndex * 10000;
        return { id: cardId, name, phone, card_no: `VIP${cardId}` };
      }),
    ),
  ]);

const cardsOf = (db: Db): Card[] => [...db.world.members, ...otherCards(db)];
const cardsWithPhone = (db: Db, phone?: string) =>
  cardsOf(db).filter((card) => card.phone === phone);

const cardAnswer = (card: Card): ChangeCard => ({
  name: card.name,
  phone: card.phone,
  member_no: memberNo(card),
  display_no: card.card_no,
});

/** Moves PLUS and vouchers from one member to another. Two PLUS memberships become one. */
function moveRecords(db: Db, from: Member, to: Member) {
  const memberships = plusCards(db);
  // Both are looked up before the loop below, which changes the `member` they are found by.
  const ownPlus = memberships.find(({ member }) => member === to);
  const movedPlus = memberships.find(({ member }) => member === from);
  if (movedPlus) to.level = from.level;
  if (ownPlus && movedPlus) {
    ownPlus.terms = [...ownPlus.terms, ...movedPlus.terms].sort((one, other) =>
      one.to.localeCompare(other.to),
    );
    // Without this the loop would hand the second membership to `to` as well, who would then have
    // two.
    memberships.splice(memberships.indexOf(movedPlus), 1);
  }
  // The spread makes a new array of the same records, so assigning `member` changes the stored
  // ones.
  for (const record of [...memberships, ...unsubscriptions(db), ...vouchersOf(db)]) {
    if (record.member === from) record.member = to;
  }
}

/** Merges two cards. The remaining one gets the purchases, points and records of the other. */
function mergeCards(db: Db, kept: Card, removed: Card) {
  const { members } = db.world;
  const others = otherCards(db);
  // Gives -1 for a card from `other_cards`, so `removedMember` is undefined and the card is just
  // dropped from that table.
  const index = members.findIndex(({ id }) => id === removed.id);
  const removedMember = members[index];
  if (!removedMember) {
    others.splice(others.indexOf(removed), 1);
    return;
  }
  // Purchases go by id. The kept card retains its own id in both branches below, so they stay
  // attached to it.
  movePurchases(db, removedMember.id, kept.id);
  const keptMember = members.find((member) => member === kept);
  if (keptMember) {
    keptMember.points += removedMember.points;
    keptMember.balance += removedMember.balance;
    moveRecords(db, removedMember, keptMember);
    members.splice(index, 1);
  } else {
    // The remaining card had no member's record, and gets that of the removed card.
    const newMember: Member = Object.assign(kept, { ...removedMember, ...kept });
    moveRecords(db, removedMember, newMember);
    // Taking over the slot of the removed card deletes that member in the same step. `newMember`
    // is the `kept` object itself, so in a merge of three cards the next call finds it among the
    // members.
    members[index] = newMember;
    others.splice(others.indexOf(kept), 1);
  }
}

/** Applies a change at once. The real back-end puts changes into a queue, which `withStatus` imitates. */
function applyChange({ type, params }: MemberChangeDetail, db: Db) {
  // Each card must match by member number and phone together. Every refusal in this function comes
  // before the first write, so a refused change leaves the data as it was.
  const cards = (type === 'change_phone' ? [params.member] : params.members).map(
    ({ member_no, phone }) =>
      cardsOf(db).find((card) => memberNo(card) === member_no && card.phone === phone) ??
      refuse(422, '会员信息不存在或者正在处理中'),
  );
  if (type === 'change_phone') {
    if (!/^1\d{10}$/.test(params.new)) refuse(422, '手机号格式不正确');
    // The card's present number is refused too, since the card itself already holds it.
    if (cardsWithPhone(db, params.new).length) refuse(422, '新手机号已经是会员，请合并会员');
    cards[0]!.phone = params.new;
    return;
  }
  // Cards are compared as objects, so the same card sent twice counts once.
  if (new Set(cards).size < 2) refuse(422, '至少需要两张不同的会员卡');
  // When the member number changes, the second card is the one to keep.
  const { member_no, phone } =
    type === 'combine' ? params.retain : { member_no: params.new, phone: cards[1]!.phone };
  const kept = cards.find((card) => [card.card_no, memberNo(card)].includes(member_no));
  if (!kept || !cards.some((card) => card.phone === phone)) refuse(422, '保留的会员卡不正确');
  for (const card of cards) if (card !== kept) mergeCards(db, kept, card);
  kept.phone = phone;
}

interface Change {
  id: number;
  change_type: MemberChangeDetail['type'];
  detail: MemberChangeDetail;
  old_new_phones?: [string, string][];
  created_at: string;
  created_by: string;
}

const newChange = (id: number, detail: MemberChangeDetail, at: string, by: string): Change => ({
  id,
  change_type: detail.type,
  detail,
  old_new_phones:
    detail.type === 'change_phone' ? [[detail.params.old, detail.params.new]] : undefined,
  created_at: at,
  created_by: by,
});

/** A past change that led to the member's current card. */
function pastChange(member: Member, index: number): MemberChangeDetail {
  const random = seededRandom(`change ${member.id}`);
  const card = cardAnswer(member);
  const old = {
    ...card,
    phone: `137${random.between(10000000, 99999999)}`,
    member_no: String(member.id - 5000),
    display_no: `VIP${member.id - 5000}`,
  };
  if (index % 3 === 0) {
    const { phone } = old;
    return {
      type: 'change_phone',
      params: { member: { ...card, phone }, old: phone, new: card.phone },
    };
  }
  if (index % 3 === 1) {
    const retain = { phone: card.phone, member_no: card.display_no };
    return { type: 'combine', params: { members: [old, card], retain } };
  }
  // The card given up comes first and the current one second, the order in which `applyChange`
  // reads them.
  const givenUp = { ...old, phone: card.phone };
  return {
    type: 'change_member_no',
    params: {
      member: givenUp,
      members: [givenUp, card],
      old: old.display_no,
      new: card.display_no,
    },
  };
}

/** All changes, newest first. */
const changes = (db: Db) =>
  db.table('member_changes', ({ members, staff }) =>
    Array.from({ length: 27 }, (_, index) => {
      // Reads members 0, 21, 42 up to 546, so the world needs at least 547 of them.
      const member = members[index * 21]!;
      const by = staff.find(({ id }) => id === member.guide_id)!.name;
      // Over 27 rows the hours run from 10 to 18 and the minutes from 20 to 46, so neither needs
      // padding.
      const at = `${day(-1 - index * 3)} ${10 + (index % 9)}:${20 + index}:08`;
      return newChange(4027 - index, pastChange(member, index), at, by);
    }),
  );

/** Adds the status of a change: waiting for five seconds, running for ten, then finished. */
function withStatus(change: Change) {
  // The `T` makes it an ISO date and time, which without an offset is read as local time.
  const seconds = (Date.now() - new Date(change.created_at.replace(' ', 'T')).getTime()) / 1000;
  if (seconds < 5) return { ...change, status: 'init' };
  return { ...change, status: seconds < 15 ? 'executing' : 'finished' };
}

const diagram = (text: string) => ({ content_id: `banner-${text}`, width: 800, height: 400 });

/** Changes of phone numbers, cards and member numbers. */
export const memberChanges: Area = {
  'GET /user_changes.json': ({ query, db }) => {
    const { items, total } = paged(changes(db), query);
    return { items: items.map(withStatus), total };
  },
  'GET /user_changes/:id.json': ({ params, db }) =>
    withStatus(
      changes(db).find(({ id }) => String(id) === params.id) ?? refuse(404, '没有这次修改'),
    ),
  'POST /user_changes.json': ({ body, user, db }) => {
    const types = ['combine', 'change_phone', 'change_member_no'];
    // `applyChange` treats whatever is not one of the first two types as a new member number, so
    // unknown types must stop here.
    if (!types.includes(body?.detail?.type)) refuse(422, '修改内容不正确');
    const all = changes(db);
    applyChange(body.detail, db);
    // The list is newest first, so the first id is the highest: 4027 gives 4028.
    const change = newChange(all[0]!.id + 1, body.detail, now(), user.staff.name);
    all.unshift(change);
    return { change: withStatus(change) };
  },

  'GET /user_changes/search_user_info.json': ({ query: { type, value }, db }) => {
    // A member number can be the one on the card, or the one in lists of members.
    const found = cardsOf(db).find((card) =>
      (type === 'member_nos' ? [card.card_no, memberNo(card)] : [card.phone]).includes(value ?? ''),
    );
    return { member: found && cardAnswer(found) };
  },
  /** For every other customer with several cards, the newest card is marked as the one to keep. */
  'GET /user_changes/query_cards_by_phone.json': ({ query, db }) => {
    const found = cardsWithPhone(db, query.phone);
    // `cardsOf` lists members before other cards, so `found[0]` is the member if there is one.
    // Members with several cards have ids such as 4, 16, 28 and 40; of these, 4 and 28 leave a
    // remainder of 4 by 24 and are marked.
    const isMarked = found.length > 1 && found[0]!.id % 24 === 4;
    return found.map((card, index) => ({
      ...cardAnswer(card),
      retain: isMarked && index === found.length - 1,
    }));
  },
  'GET /user_changes/need_merge_users.json': ({ query, db }) => {
    const { keywords = '' } = query;
    const membersWithSeveralCards = db.world.members
      .filter((member) => member.name.includes(keywords) || member.phone.includes(keywords))
      .map(({ id, phone }) => ({
        id,
        phone,
        refer_members: cardsWithPhone(db, phone).map(cardAnswer),
      }))
      .filter(({ refer_members }) => refer_members.length > 1);
    return paged(membersWithSeveralCards, query);
  },
  'GET /user_changes/guide_diagrams.json': () => ({
    change_phone: [diagram('会员管理：修改手机号')],
    combine: [diagram('会员管理：选择会员卡'), diagram('会员管理：合并会员卡')],
  }),
};
