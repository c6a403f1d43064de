import { call, put } from 'redux-saga/effects';
import {
  cardKey,
  findCard,
  infoOf,
  isSameCard,
  type MemberChangeDetail,
  type MemberInfo,
  queueMemberChange,
} from '#features/member_profiles/card_changes.ts';
import {
  areRivals,
  changeSameCard,
  changesLately,
  checkUnderWay,
  type SubmittedChange,
} from '#features/member_profiles/queued_changes.ts';
import { checkCards, queryCardsOfPhone, withPhone } from '#features/member_profiles/seen_cards.ts';
import { Settings } from '#settings.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { type Id, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { isUnderWay, LONGEST_BOOKING, once } from '#store/old_once.ts';
import { Line, listener, requestWorker, type Steps } from '#store/requests.ts';
import { endingText, submitWorker } from '#store/submit.ts';
import { leftOutText } from './change_plan';
import {
  ChangeStates,
  type ChangeType,
  ChangeWizardAction,
  guideDiagram,
  type SearchMode,
  SearchModes,
} from './change_wizard';
import { MemberChangeAction, NeedMergeMemberAction } from './member_changes';

const queryChange = endpoint<{ changeId: Id }>(null, 'GET /user_changes/{changeId}.json').answers(
  record({ status: text }),
);
const diagrams = rows(guideDiagram);
const queryDiagrams = endpoint<void>(null, 'GET /user_changes/guide_diagrams.json').answers(
  record({ change_phone: diagrams, combine: diagrams, change_member_no: diagrams }),
);

async function lookUp(type: SearchMode, value: string): Promise<MemberInfo | undefined> {
  const { member } = await findCard({ type, value });
  if (!member || !Object.keys(member).length) return undefined;
  if (!cardKey(member)) throw { message: leftOutText(member) };
  const card = infoOf(member);
  return type === SearchModes.SEARCH_BY_PHONE ? withPhone(card, value) : card;
}

async function need<Card>(found: Promise<Card | undefined>, missing: string): Promise<Card> {
  const card = await found;
  if (!card) throw { message: missing };
  return card;
}

/** Where they can't be asked for, the change is made without them as well. */
async function othersOf(member: MemberInfo): Promise<MemberInfo[]> {
  const { phone } = member;
  const cards = phone ? await queryCardsOfPhone({ phone }).catch(() => []) : [];
  return cards.filter((card) => !isSameCard(card, member)).map((card) => withPhone(card, phone));
}

const nobodyHas = (phone: string) => `查询不到手机号为${phone}的会员卡`;

interface Queued {
  change: Pick<SubmittedChange, 'id'>;
  /** What has happened to its cards since: the change stands no longer, or not alone. */
  next?: SubmittedChange;
}

/** A change may be made, undone and made again: only what the history didn't hold before is this one. */
const queueOnce = once<MemberChangeDetail, Queued, SubmittedChange['id'][]>({
  name: 'member-change',
  async send(detail) {
    await checkCards(detail);
    return queueMemberChange({ detail });
  },
  async before(detail) {
    const changes = await changesLately();
    checkUnderWay(changes, detail);
    return changes.map(({ id }) => id);
  },
  async find({ request, before, at }) {
    const isKnown = ({ id }: SubmittedChange) => before.includes(id);
    // What never arrived isn't looked for among a day's changes for a month.
    const isLongAgo = Date.now() - at > LONGEST_BOOKING;
    const changes = await changesLately(isLongAgo ? 0 : LONGEST_BOOKING, isKnown);
    const since = changes.filter((one) => !isKnown(one));
    const place = since.findIndex(({ detail }) => sameContent(detail, request));
    if (place < 0) return undefined;
    const next = since.slice(0, place).find(({ detail }) => changeSameCard(request, detail));
    return { change: since[place]!, next };
  },
});

/** Two changes of one card may contradict each other: the next waits until it is known what became of the last. */
async function queueChange(detail: MemberChangeDetail): Promise<Queued['change']> {
  const findRivals = async () =>
    (await queueOnce.listOpen()).filter(({ request }) => areRivals(detail, request));
  const rivals = await findRivals();
  if (rivals.length) {
    await queueOnce.settle();
    const open = await findRivals();
    if (open.some((sent) => isUnderWay(sent))) {
      throw { message: '这些会员卡或手机号刚才的修改还没有结果，请两分钟后再试' };
    }
    if (open.length < rivals.length) {
      throw { message: '这些会员卡或手机号刚才的修改已经提交，请在修改历史中核对后再操作' };
    }
  }
  const { change, next } = await queueOnce(detail);
  if (next) {
    const after = [next.created_at, next.created_by].filter(Boolean).join(' ');
    throw {
      message: `之前的提交已经成功，但这些会员卡后来又被修改${after && `（${after}）`}，这次没有提交。请核对，仍要修改请再次执行`,
    };
  }
  return change;
}

/** Who has seen in the history what became of a change needn't hear of it again. */
const seenInHistory = [
  MemberChangeAction.loadMemberChangesDone,
  MemberChangeAction.refreshMemberChangesDone,
].map((seen) =>
  listener(seen, function* () {
    yield call(() => queueOnce.settle());
  }),
);

const checkChangeState = listener(ChangeWizardAction.checkChangeState, function* ({ changeId }) {
  let status = '';
  try {
    ({ status } = yield call(queryChange, { changeId }));
  } catch {
    // The next check asks again.
    return;
  }
  const { INIT, EXECUTING, FINISHED } = ChangeStates;
  const state = status === INIT || status === FINISHED ? status : EXECUTING;
  yield put(ChangeWizardAction.checkChangeStateDone(changeId, state));
  yield put(MemberChangeAction.refreshMemberChanges({}));
  yield put(NeedMergeMemberAction.refreshNeedMergeMembers({ q: '' }));
});

/** Both fill the cards of the wizard: what an earlier one looked for must not get into a later one. */
const cardLine = new Line();

export const wizardRequests = [
  requestWorker(ChangeWizardAction, 'loadOriginalMember', {
    async call({ phone }) {
      const member = await need(
        lookUp(SearchModes.SEARCH_BY_PHONE, phone),
        '查询不到有效的会员卡, 请确认手机号是否正确',
      );
      return { member, others: await othersOf(member) };
    },
    done: (found) => found,
  }),
  requestWorker(ChangeWizardAction, 'loadCurrentMember', {
    call: ({ phone }) => lookUp(SearchModes.SEARCH_BY_PHONE, phone),
    done: (member) => ({ member }),
  }),
  requestWorker(ChangeWizardAction, 'searchMember', {
    line: cardLine,
    async call({ searchMode, searchText }) {
      const card = await need(
        lookUp(searchMode, searchText),
        searchMode === SearchModes.SEARCH_BY_PHONE ? nobodyHas(searchText) : '该会员号不存在',
      );
      return { card, others: await othersOf(card) };
    },
    done: ({ card, others }, { searchMode, searchText }) => [searchMode, searchText, card, others],
    fail: ({ message }, { searchMode, searchText }) => [searchMode, searchText, message],
  }),
  requestWorker(ChangeWizardAction, 'searchOfflineMembers', {
    line: cardLine,
    async call({ phone }) {
      const cards = await queryCardsOfPhone({ phone });
      if (!cards.length) throw { message: nobodyHas(phone) };
      return cards.map((card) => withPhone(card, phone));
    },
    done: (cards, { phone }) => [phone, cards],
    fail: ({ message }, { phone }) => [phone, message],
  }),
  submitWorker(ChangeWizardAction, 'submitChange', {
    call: ({ detail }) => queueChange(detail),
    done: (change, { detail }) => [change, detail],
    fail: (error, { detail }) => [endingText(error, '提交失败'), detail],
    failure: '提交失败',
    // Who closes the wizard now finds the change in the history, and isn't advised to make it again.
    *after(): Steps {
      yield put(MemberChangeAction.refreshMemberChanges({ silent: true }));
      yield put(NeedMergeMemberAction.refreshNeedMergeMembers({ q: '' }));
    },
    *failed({ isOutdated }): Steps {
      if (isOutdated) yield put(NeedMergeMemberAction.refreshNeedMergeMembers({ q: '' }));
    },
  }),
  checkChangeState,
  ...seenInHistory,
  requestWorker(ChangeWizardAction, 'loadChangeGuideDiagrams', {
    async call() {
      const given = await queryDiagrams();
      const usual = [{ content_id: Settings.posGuidePicture, width: 710, height: 372 }];
      const of = (type: ChangeType) => (given[type].length ? given[type] : usual);
      return {
        change_phone: of('change_phone'),
        combine: of('combine'),
        change_member_no: of('change_member_no'),
      };
    },
  }),
];
