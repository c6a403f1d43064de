import type {
  ChangeCard,
  MemberChangeDetail,
  MemberInfo,
} from '#features/member_profiles/card_changes.ts';
import { actionGroup, failure, fields, noFields } from '#store/actions.ts';
import {
  type Answer,
  figure,
  type Id,
  record,
  required,
  text,
  withDefault,
} from '#store/answer.ts';

export const ChangeStates = {
  /** Not submitted yet. */
  PHANTOM: 'phantom',
  SUBMITTING: 'submitting',
  /** Submitted, but not started by the back-end. */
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
  /** Finds the members with the old and the new phone. */
  QUERY_CARD_STEP: 'QUERY_CARD_STEP',
  /** Collects the cards of a merge. */
  QUERY_CARDS_STEP: 'QUERY_CARDS_STEP',
  /** Finds the cards of an upgrade. */
  QUERY_OFFLINE_CARDS_STEP: 'QUERY_OFFLINE_CARDS_STEP',
  PICK_RETAINED_STEP: 'PICK_RETAINED_STEP',
  POS_OPERATION_STEP: 'POS_OPERATION_STEP',
  EXECUTE_STEP: 'EXECUTE_STEP',
} as const;
export type WizardStep = keyof typeof WizardSteps;

/** A change of phone, a merge (`combine`) or an upgrade (`change_member_no`). */
export type ChangeType = MemberChangeDetail['type'];

/** A picture that shows how to make the change in the shop's till. */
export const guideDiagram = record({
  content_id: required(text),
  width: withDefault(figure, 710),
  height: withDefault(figure, 372),
});
export type GuideDiagram = Answer<typeof guideDiagram>;

const withPhone = (phone: string) => ({ phone });
type MemberSearch = ReturnType<typeof withSearch>;
const withSearch = (searchMode: SearchMode, searchText: string) => ({ searchMode, searchText });

export const ChangeWizardAction = actionGroup({
  initWizard: fields<{ changeType: ChangeType; cards?: ChangeCard[] }>('changeType', 'cards'),
  nextStep: noFields,
  previousStep: noFields,

  changeOriginalPhone: withPhone,
  loadOriginalMember: withPhone,
  loadOriginalMemberDone: fields<{ member: MemberInfo }>('member'),
  loadOriginalMemberFail: failure,
  /** The "current" phone is the new one. */
  changeCurrentPhone: withPhone,
  loadCurrentMember: withPhone,
  /** `member` is missing if nobody has the phone. */
  loadCurrentMemberDone: fields<{ member?: MemberInfo }>('member'),
  loadCurrentMemberFail: failure,

  changeRetainedMemberNo: (memberNo: string) => ({ memberNo }),
  changeRetainedPhone: withPhone,

  changeSearchMode: (searchMode: SearchMode) => ({ searchMode }),
  changeSearchText: (searchText: string) => ({ searchText }),
  searchMember: withSearch,
  searchMemberDone: fields<MemberSearch & { searchResult: ChangeCard }>(
    'searchMode',
    'searchText',
    'searchResult',
  ),
  searchMemberFail: fields<MemberSearch & { error: string }>('searchMode', 'searchText', 'error'),
  removeCard: (index: number) => ({ index }),
  /** Stores all cards of a phone, for the warning about cards that take no part in the change. */
  setCardsOfPhone: (phone: string, cards: ChangeCard[]) => ({ phone, cards }),

  changeOfflineMemberPhone: withPhone,
  /** Finds the cards for an upgrade: all cards of a phone number. */
  searchOfflineMembers: withPhone,
  searchOfflineMembersDone: fields<{ phone: string; cards: ChangeCard[] }>('phone', 'cards'),
  searchOfflineMembersFail: fields<{ phone: string; error: string }>('phone', 'error'),

  submitChange: (detail: MemberChangeDetail) => ({ detail }),
  submitChangeDone: (change: { id?: Id }) => ({ change }),
  submitChangeFail: failure,
  changeCompleted: noFields,
  checkChangeState: (changeId: Id) => ({ changeId }),
  checkChangeStateDone: (changeId: Id, changeState: ChangeState) => ({
    changeId,
    changeState,
  }),

  loadChangeGuideDiagrams: noFields,
  loadChangeGuideDiagramsDone: (diagrams: Record<ChangeType, GuideDiagram[]>) => ({ diagrams }),
  loadChangeGuideDiagramsFail: failure,
});
