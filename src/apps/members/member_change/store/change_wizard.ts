import type {
  ChangeCard,
  MemberChangeDetail,
  MemberInfo,
} from '#features/member_profiles/card_changes.ts';
import { failureText } from '#shell/failure_text.ts';
import { actionGroup, failure, fields, none } from '#store/actions.ts';
import { type Answer, figure, type Id, isSameId, needed, or, record, text } from '#store/answer.ts';
import { slice } from '#store/slices.ts';

export const ChangeStates = {
  /** Prepared, and not yet submitted. */
  PHANTOM: 'phantom',
  SUBMITTING: 'submitting',
  INIT: 'init',
  EXECUTING: 'executing',
  FINISHED: 'finished',
} as const;
export type ChangeState = (typeof ChangeStates)[keyof typeof ChangeStates];

export const SearchModes = {
  SEARCH_BY_PHONE: 'phones',
  SEARCH_BY_MEMBER_NO: 'member_nos',
} as const;
export type SearchMode = (typeof SearchModes)[keyof typeof SearchModes];

export const WizardSteps = {
  QUERY_CARD_STEP: 'QUERY_CARD_STEP',
  QUERY_CARDS_STEP: 'QUERY_CARDS_STEP',
  QUERY_OFFLINE_CARDS_STEP: 'QUERY_OFFLINE_CARDS_STEP',
  PICK_RETAINED_STEP: 'PICK_RETAINED_STEP',
  POS_OPERATION_STEP: 'POS_OPERATION_STEP',
  EXECUTE_STEP: 'EXECUTE_STEP',
} as const;
export type WizardStep = keyof typeof WizardSteps;

export type ChangeType = MemberChangeDetail['type'];

/** A picture of how the shop's till makes the same change. */
export const guideDiagram = record({
  content_id: needed(text),
  width: or(figure, 710),
  height: or(figure, 372),
});
type GuideDiagram = Answer<typeof guideDiagram>;

const ofPhone = (phone: string) => ({ phone });
const search = (searchMode: SearchMode, searchText: string) => ({ searchMode, searchText });

export const ChangeWizardAction = actionGroup({
  initWizard: fields<{ changeType: ChangeType; cards?: ChangeCard[] }>('changeType', 'cards'),
  nextStep: none,
  previousStep: none,

  changeOriginalPhone: ofPhone,
  loadOriginalMember: ofPhone,
  loadOriginalMemberDone: fields<{ member: MemberInfo }>('member'),
  loadOriginalMemberFail: failure,
  changeCurrentPhone: ofPhone,
  loadCurrentMember: ofPhone,
  /** The member is missing where nobody has the phone. */
  loadCurrentMemberDone: fields<{ member?: MemberInfo }>('member'),
  loadCurrentMemberFail: failure,

  changeRetainedMemberNo: (memberNo: string) => ({ memberNo }),
  changeRetainedPhone: ofPhone,

  changeSearchMode: (searchMode: SearchMode) => ({ searchMode }),
  changeSearchText: (searchText: string) => ({ searchText }),
  searchMember: search,
  searchMemberDone: (mode: SearchMode, text: string, searchResult: ChangeCard) => ({
    ...search(mode, text),
    searchResult,
  }),
  searchMemberFail: (mode: SearchMode, text: string, error: string) => ({
    ...search(mode, text),
    error,
  }),
  removeCard: (index: number) => ({ index }),
  /** All cards of a phone, to warn of those that take no part. */
  setCardsOfPhone: (phone: string, cards: ChangeCard[]) => ({ phone, cards }),

  changeOfflineMemberPhone: ofPhone,
  searchOfflineMembers: ofPhone,
  searchOfflineMembersDone: (phone: string, cards: ChangeCard[]) => ({ phone, cards }),
  searchOfflineMembersFail: (phone: string, error: string) => ({ phone, error }),

  submitChange: (detail: MemberChangeDetail) => ({ detail }),
  submitChangeDone: (change: { id?: Id }) => ({ change }),
  submitChangeFail: failure,
  changeCompleted: none,
  checkChangeState: (changeId: Id) => ({ changeId }),
  checkChangeStateDone: (changeId: Id, changeState: ChangeState) => ({
    changeId,
    changeState,
  }),

  loadChangeGuideDiagrams: none,
  loadChangeGuideDiagramsDone: (diagrams: Record<ChangeType, GuideDiagram[]>) => ({ diagrams }),
  loadChangeGuideDiagramsFail: failure,
});

/** The state of a search in the wizard. An answer counts only while the search runs. */
export interface Search {
  isRunning: boolean;
  isDone: boolean;
  error: string;
}
const idle: Search = { isRunning: false, isDone: false, error: '' };
const running: Search = { ...idle, isRunning: true };
const done: Search = { ...idle, isDone: true };
const failed = (error: string): Search => ({ ...idle, error: failureText(error) });

const fresh = {
  changeType: 'change_phone' as ChangeType,
  steps: [] as WizardStep[],
  currentStep: null as WizardStep | null,
  /** The cards that take part. */
  cards: [] as ChangeCard[],
  /** All cards of the phones that were searched for; a search finds one of them. */
  cardsOfPhones: {} as Record<string, ChangeCard[]>,

  originalPhone: '',
  originalMember: null as MemberInfo | null,
  originalSearch: idle,
  currentPhone: '',
  /** The member who has the new phone already. */
  currentMember: null as MemberInfo | null,
  currentSearch: idle,

  searchMode: SearchModes.SEARCH_BY_PHONE as SearchMode,
  searchText: '',
  offlineMemberPhone: '',
  cardSearch: idle,

  /** The `display_no` of the card that stays. */
  retainedMemberNo: '',
  retainedPhone: '',

  changeState: ChangeStates.PHANTOM as ChangeState,
  changeId: null as Id | null,
  submitting: false,
};

const initial = {
  ...fresh,
  changeGuideDiagrams: {} as Partial<Record<ChangeType, GuideDiagram[]>>,
  changeGuideDiagramsLoading: false,
  changeGuideDiagramsLoaded: false,
};
export type ChangeWizard = typeof initial;
type Changes = Partial<ChangeWizard>;

const queryStep = {
  change_phone: WizardSteps.QUERY_CARD_STEP,
  combine: WizardSteps.QUERY_CARDS_STEP,
  change_member_no: WizardSteps.QUERY_OFFLINE_CARDS_STEP,
};

const noChoice = { retainedMemberNo: '', retainedPhone: '' };

/** Works out the steps, and the number and the phone that stay unless others are chosen. */
function arrange(state: ChangeWizard, changes: Changes): Changes {
  const wizard = { ...state, ...changes };
  const { changeType, originalMember, currentMember } = wizard;
  const isPhoneChange = changeType === 'change_phone';
  const cards: ChangeCard[] = isPhoneChange
    ? [originalMember, currentMember].filter((member) => member !== null)
    : wizard.cards;
  const marked = changeType === 'change_member_no' && cards.find(({ retain }) => retain);
  const hasChoice = isPhoneChange ? !!currentMember : !marked;
  // Old cards may lack one of them.
  const first = (field: 'display_no' | 'phone') =>
    (marked || cards.find((card) => card[field]))?.[field];
  const keep = (field: 'display_no' | 'phone', chosen: string, usual = first(field)) =>
    cards.some((card) => chosen && card[field] === chosen) ? chosen : usual || '';
  return {
    ...changes,
    cards,
    steps: [
      queryStep[changeType],
      ...(hasChoice ? [WizardSteps.PICK_RETAINED_STEP] : []),
      WizardSteps.POS_OPERATION_STEP,
      WizardSteps.EXECUTE_STEP,
    ],
    retainedMemberNo: keep('display_no', wizard.retainedMemberNo),
    // A change of phone keeps the new one.
    retainedPhone: keep(
      'phone',
      wizard.retainedPhone,
      isPhoneChange ? (currentMember?.phone ?? '') : undefined,
    ),
  };
}

function move({ steps, currentStep }: ChangeWizard, by: 1 | -1): Changes {
  return { currentStep: steps[steps.indexOf(currentStep!) + by] ?? currentStep };
}

const order = Object.values(ChangeStates);

export const changeWizard = slice(ChangeWizardAction, initial, {
  INIT_WIZARD(state, { changeType, cards = [] }) {
    const changes = arrange(state, { ...fresh, changeType, cards });
    return { ...changes, currentStep: changes.steps![0] };
  },
  NEXT_STEP: (state) => move(state, 1),
  PREVIOUS_STEP: (state) => move(state, -1),

  CHANGE_ORIGINAL_PHONE: (state, { phone }) =>
    arrange(state, {
      ...noChoice,
      originalPhone: phone,
      originalMember: null,
      originalSearch: idle,
    }),
  LOAD_ORIGINAL_MEMBER: (state) =>
    arrange(state, { originalMember: null, originalSearch: running }),
  LOAD_ORIGINAL_MEMBER_DONE: (state, { member }) =>
    state.originalSearch.isRunning
      ? arrange(state, { originalMember: member, originalSearch: done })
      : {},
  LOAD_ORIGINAL_MEMBER_FAIL: (state, { error }) =>
    state.originalSearch.isRunning ? { originalSearch: failed(error) } : {},

  CHANGE_CURRENT_PHONE: (state, { phone }) =>
    arrange(state, { ...noChoice, currentPhone: phone, currentMember: null, currentSearch: idle }),
  LOAD_CURRENT_MEMBER: (state) => arrange(state, { currentMember: null, currentSearch: running }),
  LOAD_CURRENT_MEMBER_DONE: (state, { member }) =>
    state.currentSearch.isRunning
      ? arrange(state, { currentMember: member ?? null, currentSearch: done })
      : {},
  LOAD_CURRENT_MEMBER_FAIL: (state, { error }) =>
    state.currentSearch.isRunning ? { currentSearch: failed(error) } : {},

  CHANGE_RETAINED_MEMBER_NO: (_, { memberNo }) => ({ retainedMemberNo: memberNo }),
  CHANGE_RETAINED_PHONE: (_, { phone }) => ({ retainedPhone: phone }),

  // Typing cancels a search that still runs.
  CHANGE_SEARCH_MODE: (_, { searchMode }) => ({ searchMode, searchText: '', cardSearch: idle }),
  CHANGE_SEARCH_TEXT: (_, { searchText }) => ({ searchText, cardSearch: idle }),
  SEARCH_MEMBER: () => ({ cardSearch: running }),
  SEARCH_MEMBER_DONE(state, { searchResult }) {
    if (!state.cardSearch.isRunning) return {};
    // One card can be found by its phone and by its number.
    if (state.cards.some((card) => isSameId(card.display_no, searchResult.display_no))) {
      return { cardSearch: failed('该会员卡已添加过') };
    }
    const cards = [...state.cards, searchResult];
    return arrange(state, { cards, cardSearch: done, searchText: '' });
  },
  SEARCH_MEMBER_FAIL: (state, { error }) =>
    state.cardSearch.isRunning ? { cardSearch: failed(error) } : {},
  REMOVE_CARD: (state, { index }) =>
    arrange(state, { cards: state.cards.filter((_, position) => position !== index) }),
  SET_CARDS_OF_PHONE: ({ cardsOfPhones }, { phone, cards }) => ({
    cardsOfPhones: { ...cardsOfPhones, [phone]: cards },
  }),

  CHANGE_OFFLINE_MEMBER_PHONE: (state, { phone }) =>
    arrange(state, { ...noChoice, offlineMemberPhone: phone, cards: [], cardSearch: idle }),
  SEARCH_OFFLINE_MEMBERS: (state) =>
    arrange(state, { ...noChoice, cards: [], cardSearch: running }),
  SEARCH_OFFLINE_MEMBERS_DONE: (state, { cards }) =>
    state.cardSearch.isRunning ? arrange(state, { cards, cardSearch: done }) : {},
  SEARCH_OFFLINE_MEMBERS_FAIL: (state, { error }) =>
    state.cardSearch.isRunning ? { cardSearch: failed(error) } : {},

  SUBMIT_CHANGE: () => ({ changeState: ChangeStates.SUBMITTING, submitting: true }),
  SUBMIT_CHANGE_DONE: ({ submitting }, { change }) =>
    submitting
      ? { changeState: ChangeStates.INIT, submitting: false, changeId: change.id ?? null }
      : {},
  SUBMIT_CHANGE_FAIL: ({ submitting }) =>
    submitting ? { changeState: ChangeStates.PHANTOM, submitting: false } : {},
  // Answers may overtake each other, and may be about an earlier change.
  CHECK_CHANGE_STATE_DONE: (state, { changeId, changeState }) =>
    changeId === state.changeId && order.indexOf(changeState) > order.indexOf(state.changeState)
      ? { changeState }
      : {},

  LOAD_CHANGE_GUIDE_DIAGRAMS: () => ({ changeGuideDiagramsLoading: true }),
  LOAD_CHANGE_GUIDE_DIAGRAMS_DONE: (_, { diagrams }) => ({
    changeGuideDiagrams: diagrams,
    changeGuideDiagramsLoading: false,
    changeGuideDiagramsLoaded: true,
  }),
  LOAD_CHANGE_GUIDE_DIAGRAMS_FAIL: () => ({ changeGuideDiagramsLoading: false }),
});
