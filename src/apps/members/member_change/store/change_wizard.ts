import type { ChangeCard, MemberInfo } from '#features/member_profiles/card_changes.ts';
import { failureOrDefault } from '#shell/failure_text.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { slice } from '#store/slices.ts';
import {
  type ChangeState,
  ChangeStates,
  type ChangeType,
  ChangeWizardAction,
  type GuideDiagram,
  type SearchMode,
  SearchModes,
  type WizardStep,
  WizardSteps,
} from './wizard_actions';

/** The state of a search in the wizard. An answer that comes when no search is running is ignored. */
export interface Search {
  isRunning: boolean;
  isDone: boolean;
  error: string;
}
const idle: Search = { isRunning: false, isDone: false, error: '' };
const running: Search = { ...idle, isRunning: true };
const done: Search = { ...idle, isDone: true };
const failed = (error: string): Search => ({ ...idle, error: failureOrDefault(error) });

/** The data of a wizard that was just opened. */
const emptyWizard = {
  /** A change of phone, a merge (`combine`) or an upgrade (`change_member_no`). */
  changeType: 'change_phone' as ChangeType,
  steps: [] as WizardStep[],
  currentStep: null as WizardStep | null,
  /** The cards that take part in the change. */
  cards: [] as ChangeCard[],
  /** By phone, all cards that have it. A search for a member finds only one of them. */
  cardsOfPhones: {} as Record<string, ChangeCard[]>,

  originalPhone: '',
  originalMember: null as MemberInfo | null,
  originalSearch: idle,
  /** The new phone. */
  currentPhone: '',
  /** The member who already has the new phone. Only a change of phone sets it. */
  currentMember: null as MemberInfo | null,
  currentSearch: idle,

  searchMode: SearchModes.SEARCH_BY_PHONE as SearchMode,
  searchText: '',
  /** The phone whose cards are upgraded. */
  offlineMemberPhone: '',
  /** The search for the `cards` of a merge or an upgrade. */
  cardSearch: idle,

  /** The `display_no` to keep. */
  retainedMemberNo: '',
  retainedPhone: '',

  /** `PHANTOM` until the change is submitted. */
  changeState: ChangeStates.PHANTOM as ChangeState,
  changeId: null as Id | null,
  /** True while `changeState` is `SUBMITTING`. */
  submitting: false,
};

const initialState = {
  ...emptyWizard,
  changeGuideDiagrams: {} as Partial<Record<ChangeType, GuideDiagram[]>>,
  changeGuideDiagramsLoading: false,
  changeGuideDiagramsLoaded: false,
};
export type WizardData = typeof initialState;
type Changes = Partial<WizardData>;

const firstSteps = {
  change_phone: WizardSteps.QUERY_CARD_STEP,
  combine: WizardSteps.QUERY_CARDS_STEP,
  change_member_no: WizardSteps.QUERY_OFFLINE_CARDS_STEP,
};

/** Drops the user's choice, so that `retainedOf` takes the defaults again. */
const noChoice = { retainedMemberNo: '', retainedPhone: '' };

/** Adds what follows from the changes: the cards, the steps, and the member number and phone to keep. */
function withConsequences(state: WizardData, changes: Changes): Changes {
  const changed = { ...state, ...changes };
  const wizard = { ...changed, cards: cardsOf(changed) };
  return { ...changes, cards: wizard.cards, steps: stepsOf(wizard), ...retainedOf(wizard) };
}

function cardsOf({ changeType, cards, originalMember, currentMember }: WizardData): ChangeCard[] {
  if (changeType !== 'change_phone') return cards;
  return [originalMember, currentMember].filter((member) => member !== null);
}

/** Finds the card that the back-end has marked to be kept. The mark only counts for an upgrade. */
const markedCard = ({ changeType, cards }: WizardData) =>
  changeType === 'change_member_no' ? cards.find(({ retain }) => retain) : undefined;

function stepsOf(wizard: WizardData): WizardStep[] {
  const { changeType, currentMember } = wizard;
  const hasChoice = changeType === 'change_phone' ? !!currentMember : !markedCard(wizard);
  const lastSteps = [WizardSteps.POS_OPERATION_STEP, WizardSteps.EXECUTE_STEP];
  return hasChoice
    ? [firstSteps[changeType], WizardSteps.PICK_RETAINED_STEP, ...lastSteps]
    : [firstSteps[changeType], ...lastSteps];
}

/** Keeps the choice of the user as long as one of the cards has the chosen value. Otherwise takes the default. */
function retainedOf(wizard: WizardData) {
  const { cards, currentMember, retainedMemberNo, retainedPhone } = wizard;
  const keep = (field: 'display_no' | 'phone', choice?: string) => {
    if (choice && cards.some((card) => card[field] === choice)) return choice;
    const defaultCard = markedCard(wizard) ?? cards.find((card) => card[field]);
    return defaultCard?.[field] ?? '';
  };
  return {
    retainedMemberNo: keep('display_no', retainedMemberNo),
    // If another member already has the new phone, the new phone is kept by default.
    retainedPhone: keep('phone', retainedPhone || currentMember?.phone),
  };
}

function move({ steps, currentStep }: WizardData, by: 1 | -1): Changes {
  return { currentStep: steps[steps.indexOf(currentStep!) + by] ?? currentStep };
}

/** The states in the order in which a change passes through them. */
const stateOrder = Object.values(ChangeStates);

export const changeWizard = slice(ChangeWizardAction, initialState, {
  INIT_WIZARD(state, { changeType, cards = [] }) {
    const changes = withConsequences(state, { ...emptyWizard, changeType, cards });
    return { ...changes, currentStep: changes.steps![0] };
  },
  NEXT_STEP: (state) => move(state, 1),
  PREVIOUS_STEP: (state) => move(state, -1),

  CHANGE_ORIGINAL_PHONE: (state, { phone }) =>
    withConsequences(state, {
      originalPhone: phone,
      originalMember: null,
      originalSearch: idle,
    }),
  LOAD_ORIGINAL_MEMBER: (state) =>
    withConsequences(state, { originalMember: null, originalSearch: running }),
  LOAD_ORIGINAL_MEMBER_DONE: (state, { member }) =>
    state.originalSearch.isRunning
      ? withConsequences(state, { ...noChoice, originalMember: member, originalSearch: done })
      : {},
  LOAD_ORIGINAL_MEMBER_FAIL: (state, { error }) =>
    state.originalSearch.isRunning ? { originalSearch: failed(error) } : {},

  CHANGE_CURRENT_PHONE: (state, { phone }) =>
    withConsequences(state, {
      currentPhone: phone,
      currentMember: null,
      currentSearch: idle,
    }),
  LOAD_CURRENT_MEMBER: (state) =>
    withConsequences(state, { currentMember: null, currentSearch: running }),
  LOAD_CURRENT_MEMBER_DONE: (state, { member }) =>
    state.currentSearch.isRunning
      ? withConsequences(state, { ...noChoice, currentMember: member ?? null, currentSearch: done })
      : {},
  LOAD_CURRENT_MEMBER_FAIL: (state, { error }) =>
    state.currentSearch.isRunning ? { currentSearch: failed(error) } : {},

  CHANGE_RETAINED_MEMBER_NO: (_, { memberNo }) => ({ retainedMemberNo: memberNo }),
  CHANGE_RETAINED_PHONE: (_, { phone }) => ({ retainedPhone: phone }),

  // A new mode or text cancels the running search.
  CHANGE_SEARCH_MODE: (_, { searchMode }) => ({ searchMode, searchText: '', cardSearch: idle }),
  CHANGE_SEARCH_TEXT: (_, { searchText }) => ({ searchText, cardSearch: idle }),
  SEARCH_MEMBER: () => ({ cardSearch: running }),
  SEARCH_MEMBER_DONE(state, { searchResult }) {
    if (!state.cardSearch.isRunning) return {};
    // The same card may have been found before, by its phone or by its number.
    if (state.cards.some((card) => isSameId(card.display_no, searchResult.display_no))) {
      return { cardSearch: failed('该会员卡已添加过') };
    }
    const cards = [...state.cards, searchResult];
    return withConsequences(state, { cards, cardSearch: done, searchText: '' });
  },
  SEARCH_MEMBER_FAIL: (state, { error }) =>
    state.cardSearch.isRunning ? { cardSearch: failed(error) } : {},
  REMOVE_CARD: (state, { index }) =>
    withConsequences(state, { cards: state.cards.filter((_, position) => position !== index) }),
  SET_CARDS_OF_PHONE: ({ cardsOfPhones }, { phone, cards }) => ({
    cardsOfPhones: { ...cardsOfPhones, [phone]: cards },
  }),

  CHANGE_OFFLINE_MEMBER_PHONE: (state, { phone }) =>
    withConsequences(state, {
      offlineMemberPhone: phone,
      cards: [],
      cardSearch: idle,
    }),
  SEARCH_OFFLINE_MEMBERS: (state) => withConsequences(state, { cards: [], cardSearch: running }),
  SEARCH_OFFLINE_MEMBERS_DONE: (state, { cards }) =>
    state.cardSearch.isRunning ? withConsequences(state, { cards, cardSearch: done }) : {},
  SEARCH_OFFLINE_MEMBERS_FAIL: (state, { error }) =>
    state.cardSearch.isRunning ? { cardSearch: failed(error) } : {},

  SUBMIT_CHANGE: () => ({ changeState: ChangeStates.SUBMITTING, submitting: true }),
  SUBMIT_CHANGE_DONE: ({ submitting }, { change }) =>
    submitting
      ? { changeState: ChangeStates.INIT, submitting: false, changeId: change.id ?? null }
      : {},
  SUBMIT_CHANGE_FAIL: ({ submitting }) =>
    submitting ? { changeState: ChangeStates.PHANTOM, submitting: false } : {},
  // Answers may arrive out of order, or belong to an earlier change.
  CHECK_CHANGE_STATE_DONE: (state, { changeId, changeState }) =>
    changeId === state.changeId &&
    stateOrder.indexOf(changeState) > stateOrder.indexOf(state.changeState)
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
