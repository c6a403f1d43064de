/*
 * Connects the wizard's actions to the back-end: the searches for members and cards, the
 * submission, the check of its progress and the guide pictures. In each entry of the exported
 * list, `call` turns an action's payload into a request, and `done` and `fail` turn the answer or
 * the error into the payload of the matching action. A search that has found a single card goes on
 * to load the other cards of that phone, except the search for the owner of the new phone. The
 * lists of changes are refreshed after a submission, whether it worked or not, and after each
 * answered check.
 */
import { call, put } from 'redux-saga/effects';
import {
  findCard,
  infoOf,
  type MemberInfo,
  queueMemberChange,
  receivedCard,
} from '#features/member_profiles/card_changes.ts';
import { Settings } from '#settings.ts';
import { allowEmpty, type Id, record, rows, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { listener, type SagaSteps } from '#store/listener.ts';
import { RequestTarget, requestListener } from '#store/requests.ts';
import { submitListener } from '#store/submit.ts';
import { MemberChangeAction, NeedMergeMemberAction } from './member_changes';
import {
  ChangeStates,
  type ChangeType,
  ChangeWizardAction,
  guideDiagram,
  type SearchMode,
  SearchModes,
} from './wizard_actions';

/**
 * The status is read as free text, so `checkChangeState` has to map it to a known state before it
 * is stored.
 */
const queryChange = endpoint<{ changeId: Id }>(null, 'GET /user_changes/{changeId}.json').answers(
  record({ status: text }),
);
/**
 * `searchOfflineMembers` reads `length` from this answer, so an empty answer has to come out as a
 * list, here `[]`.
 */
const queryCardsOfPhone = endpoint<{ phone: string }>(
  null,
  'GET /user_changes/query_cards_by_phone.json',
  { query: ['phone'] },
).answers(allowEmpty(rows(receivedCard), []));
const diagrams = rows(guideDiagram);
/**
 * The keys are the three change types, which lets `diagramsOf` look up the pictures by type.
 */
const queryDiagrams = endpoint<void>(null, 'GET /user_changes/guide_diagrams.json').answers(
  record({ change_phone: diagrams, combine: diagrams, change_member_no: diagrams }),
);

/**
 * Gives undefined if there is no match and leaves the verdict to the caller: `requireMatch` makes
 * it a failure, while `loadCurrentMember` accepts it.
 */
async function findMember(type: SearchMode, value: string) {
  const { member } = await findCard({ type, value });
  // An empty object counts as no match too. `{}` is truthy, so testing `member` alone would let a
  // member without any fields through.
  const hasMatch = member && Object.keys(member).length > 0;
  return hasMatch ? infoOf(member) : undefined;
}

/** Waits for a search, and fails with the message if there is no match. */
async function requireMatch<Card>(search: Promise<Card | undefined>, message: string) {
  const card = await search;
  // A plain object is enough here, because the `fail` functions below read nothing but `message`.
  // If the search itself fails, its own error passes through instead of this text.
  if (!card) throw { message };
  return card;
}

const noCardText = (phone: string) => `查询不到手机号为${phone}的会员卡`;

/** Loads all cards with the phone of a found card: the wizard warns of those that take no part in the change. */
function* findCardsOfPhone({ phone }: MemberInfo): SagaSteps {
  try {
    // The phone is that of the found member, not the text that was searched, so this also works
    // after a search by member number.
    const cards = yield call(queryCardsOfPhone, { phone });
    yield put(ChangeWizardAction.setCardsOfPhone(phone, cards));
  } catch {
    // The change works without the warning.
  }
}

/**
 * Both steps only dispatch an action. The saga doesn't wait here for the lists to arrive.
 */
function* refreshLists(): SagaSteps {
  yield put(MemberChangeAction.refreshMemberChanges({}));
  yield put(NeedMergeMemberAction.refreshNeedMergeMembers({ q: '' }));
}

/**
 * Asks for the state once. The repetition comes from the timer in `ExecuteStep`, so a failed
 * request can simply end here and leave the stored state as it is.
 */
const checkChangeState = listener(ChangeWizardAction.checkChangeState, function* ({ changeId }) {
  let status = '';
  try {
    ({ status } = yield call(queryChange, { changeId }));
  } catch {
    // The wizard checks again after a few seconds.
    return;
  }
  const { INIT, EXECUTING, FINISHED } = ChangeStates;
  // Only 'init' and 'finished' are taken over as they are. Any other text, say 'queued', becomes
  // 'executing', so the wizard gets a state that it has a text for, and goes on checking.
  const state = status === INIT || status === FINISHED ? status : EXECUTING;
  yield put(ChangeWizardAction.checkChangeStateDone(changeId, state));
  // This runs after each answered check, not only after the last one, so the lists follow the
  // progress as well.
  yield* refreshLists();
});

/** Shared by the two searches that fill the wizard's `cards`, so that only the newest search counts. */
const cardSearches = new RequestTarget();

export const wizardRequests = [
  requestListener(ChangeWizardAction, 'loadOriginalMember', {
    call: ({ phone }) =>
      requireMatch(
        findMember(SearchModes.SEARCH_BY_PHONE, phone),
        '查询不到有效的会员卡, 请确认手机号是否正确',
      ),
    done: (member) => ({ member }),
    onSuccess: findCardsOfPhone,
  }),
  requestListener(ChangeWizardAction, 'loadCurrentMember', {
    // There is no `requireMatch` here, because a new phone that nobody has is the plain case of a
    // phone change. If a member is found, `effectiveType` treats the change as a merge.
    call: ({ phone }) => findMember(SearchModes.SEARCH_BY_PHONE, phone),
    done: (member) => ({ member }),
  }),
  requestListener(ChangeWizardAction, 'searchMember', {
    target: cardSearches,
    call: ({ searchMode, searchText }) =>
      requireMatch(
        findMember(searchMode, searchText),
        searchMode === SearchModes.SEARCH_BY_PHONE ? noCardText(searchText) : '该会员号不存在',
      ),
    // The search is handed on with its result, as `searchMemberDone` carries mode and text beside
    // the card that was found.
    done: (searchResult, { searchMode, searchText }) => ({ searchMode, searchText, searchResult }),
    fail: ({ message }, { searchMode, searchText }) => ({ searchMode, searchText, error: message }),
    onSuccess: findCardsOfPhone,
  }),
  requestListener(ChangeWizardAction, 'searchOfflineMembers', {
    target: cardSearches,
    async call({ phone }) {
      const cards = await queryCardsOfPhone({ phone });
      // An empty list is an answer, not an error, so it has to be turned into a failure for the
      // user to see the message.
      if (!cards.length) throw { message: noCardText(phone) };
      return cards;
    },
    done: (cards, { phone }) => ({ phone, cards }),
    fail: ({ message }, { phone }) => ({ phone, error: message }),
  }),
  submitListener(ChangeWizardAction, 'submitChange', {
    call: queueMemberChange,
    // `submitChangeDone` takes the change itself as its argument, not an object with a `change`
    // field, so it is unwrapped here.
    done: ({ change }) => change,
    failure: '提交失败',
    onSuccess: refreshLists,
    // If only the answer was lost, the history shows the change.
    onFailure: refreshLists,
  }),
  checkChangeState,
  requestListener(ChangeWizardAction, 'loadChangeGuideDiagrams', {
    async call() {
      const received = await queryDiagrams();
      const defaults = [{ content_id: Settings.posGuidePicture, width: 710, height: 372 }];
      // Falls back for each type on its own: if only `combine` comes with an empty list, it gets
      // the one default picture, and the other two types keep the pictures received.
      const diagramsOf = (type: ChangeType) =>
        received[type].length > 0 ? received[type] : defaults;
      return {
        change_phone: diagramsOf('change_phone'),
        combine: diagramsOf('combine'),
        change_member_no: diagramsOf('change_member_no'),
      };
    },
  }),
];
