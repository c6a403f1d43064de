import { put, select } from 'redux-saga/effects';
import {
  type MemberChangeDetail,
  type MemberInfo,
  queueMemberChange,
} from '#features/member_profiles/card_changes.ts';
import { findOwnGuide, type GuideRecord } from '#features/staff_records/own_guide.ts';
import { failureText } from '#shell/failure_text.ts';
import type { RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { actionGroup, failure, none, recordActions } from '#store/actions.ts';
import { asIs, type Id, needed, orEmpty, record, text } from '#store/answer.ts';
import { storeContext } from '#store/context.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { Line, requestWorker, type Steps } from '#store/requests.ts';
import { clearedBy, recordSlice, slice } from '#store/slices.ts';
import { submitWorker } from '#store/submit.ts';
import { changeWord, findMember } from './member_change';

interface PhoneChange {
  id: Id;
  new_phone: string;
}

const answer =
  <T>() =>
  (result?: T) => ({ result: result ?? ({} as Partial<T>) });
const errorRecord = (error: RequestError) => ({ error });

export const GuideChangePhoneAction = actionGroup({
  ...recordActions('Guide', none, answer<GuideRecord>(), errorRecord),
  resetGuide: none,

  loadGuideByPhone: (phone: string, showPopup: () => void) => ({ phone, showPopup }),
  loadGuideByPhoneDone: answer<GuideRecord>(),
  loadGuideByPhoneFail: errorRecord,
  resetGuideByPhone: none,

  loadOldMember: (phone: string) => ({ phone }),
  loadOldMemberDone: answer<MemberInfo>(),
  loadOldMemberFail: errorRecord,
  refreshOldMember: (phone: string, searchPhone: string, showPopup: () => void) => ({
    phone,
    searchPhone,
    showPopup,
  }),
  refreshOldMemberDone: answer<MemberInfo>(),
  resetOldMember: none,

  searchNewMember: (phone: string) => ({ phone }),
  searchNewMemberDone: answer<MemberInfo>(),
  searchNewMemberFail: errorRecord,
  resetNewMember: none,

  changePhone: (params: PhoneChange, detail: MemberChangeDetail) => ({ params, detail }),
  changePhoneDone: answer<object>(),
  changePhoneFail: failure,
  mergeMember: (detail: MemberChangeDetail) => ({ detail }),
  mergeMemberDone: answer<object>(),
  mergeMemberFail: failure,
});

const actions = GuideChangePhoneAction;

/** Finds the guide with a phone. The answer has no phone if there is none. */
const findGuide = endpoint<{ phone: string }>(null, 'GET /guides/find_guide_by_phone.json', {
  query: ['phone'],
}).answers(orEmpty(record({ phone: text }), {}));
const changeGuidePhone = endpoint<PhoneChange>(null, 'PUT /guides/{id}/change_phone.json', {
  body: ['id', 'new_phone'],
}).answers(record({ change: needed(asIs()) }));

/** Whether the screen is still open: leaving it empties the slice. After that, nothing is shown to the user. */
const isOpen = () =>
  select((state: { guide: { request: object | null } }) => !!state.guide.request);

function* tellCheckFailed({ message }: RequestError): Steps {
  if (yield isOpen()) Toast.fail(failureText(message));
}

const ownGuide = { call: () => findOwnGuide(), fail: actions.loadGuideFail, line: new Line() };

export const watchLoadGuide = requestWorker({
  ...ownGuide,
  on: actions.loadGuide,
  done: (guide) => actions.loadGuideDone(guide),
  *after({ phone }) {
    yield put(actions.loadOldMember(phone));
  },
  *failed({ message }): Steps {
    const router = yield* storeContext('router');
    if (yield isOpen()) {
      void Notification.alert({ message: failureText(message), okText: '确定' }).then(router.back);
    }
  },
});

export const watchRefreshGuide = requestWorker({
  ...ownGuide,
  on: actions.refreshGuide,
  done: (guide) => actions.refreshGuideDone(guide),
});

const ownMember = { call: findMember, fail: actions.loadOldMemberFail, line: new Line() };

export const watchLoadOldMember = requestWorker({
  ...ownMember,
  on: actions.loadOldMember,
  done: ({ member }) => actions.loadOldMemberDone(member),
});

// Two checks come before a change, one after the other: the guide must have a member card, and no guide may have
// the new phone. Then the screen asks for confirmation.

export const watchRefreshOldMember = requestWorker({
  ...ownMember,
  on: actions.refreshOldMember,
  toast: '正在查询您的会员信息...',
  done: ({ member }) => actions.refreshOldMemberDone(member),
  *after({ member }, { searchPhone, showPopup }): Steps {
    if (!(yield isOpen())) return;
    if (member?.member_no) yield put(actions.loadGuideByPhone(searchPhone, showPopup));
    else void Notification.alert('您的会员信息不存在或者正在再处理中，可稍后再试~');
  },
  failed: tellCheckFailed,
});

export const watchLoadGuideByPhone = requestWorker({
  on: actions.loadGuideByPhone,
  call: findGuide,
  toast: '正在查询您输入手机号导购信息...',
  done: (guide) => actions.loadGuideByPhoneDone(guide as GuideRecord),
  fail: actions.loadGuideByPhoneFail,
  *after(guide, { showPopup }): Steps {
    if (!(yield isOpen())) return;
    if (guide.phone) void Notification.alert('该手机号已经有对应的导购啦~');
    else showPopup();
  },
  failed: tellCheckFailed,
});

export const watchSearchNewMember = requestWorker({
  on: actions.searchNewMember,
  call: findMember,
  done: ({ member }) => actions.searchNewMemberDone(member),
  fail: actions.searchNewMemberFail,
});

export const watchChangePhone = submitWorker({
  on: actions.changePhone,
  call: ({ params }) => changeGuidePhone(params),
  done: ({ change }) => actions.changePhoneDone(change),
  fail: ({ message }) => actions.changePhoneFail(message),
  running: '正在更换导购信息...',
  success: '导购信息更换成功',
  failure: '更换失败',
  *after(_answer, { detail }) {
    yield put(actions.mergeMember(detail));
  },
  // If only the answer was lost, the guide has the new phone.
  *failed() {
    yield put(actions.refreshGuide());
  },
});

function* showChangedGuide() {
  yield put(actions.resetNewMember());
  yield put(actions.refreshGuide());
}

export const watchMergeMember = submitWorker({
  on: actions.mergeMember,
  call: ({ detail }) => queueMemberChange({ detail }),
  done: ({ change }) => actions.mergeMemberDone(change),
  fail: ({ message }) => actions.mergeMemberFail(message),
  running: ({ detail }) => `正在${changeWord(detail)}会员信息`,
  failure: '处理失败',
  *after(_answer, { detail }) {
    yield* showChangedGuide();
    void Notification.alert(`导购信息已经更换成功，${changeWord(detail)}会员信息已在后台进行啦~`);
  },
  failed: showChangedGuide,
});

export const guide = clearedBy(
  actions.resetGuide,
  recordSlice(GuideChangePhoneAction, 'Guide', {
    read: ({ result }): Partial<GuideRecord> => result,
    handlers: { CHANGE_PHONE: () => ({ error: null }) },
  }),
);

export const oldMember = clearedBy(
  actions.resetOldMember,
  recordSlice(GuideChangePhoneAction, 'OldMember', {
    read: ({ result }): Partial<MemberInfo> => result,
    more: {
      /** On while the phones of the guide and of the member card are being changed. */
      isMoving: false,
    },
    handlers: {
      CHANGE_PHONE: () => ({ isMoving: true }),
      CHANGE_PHONE_FAIL: () => ({ isMoving: false }),
      MERGE_MEMBER: () => ({ isMoving: true, error: null }),
      MERGE_MEMBER_DONE: () => ({ isMoving: false }),
      MERGE_MEMBER_FAIL: () => ({ isMoving: false }),
    },
  }),
);

export const newMember = clearedBy(
  actions.resetNewMember,
  slice(
    GuideChangePhoneAction,
    {
      loaded: false,
      loading: false,
      error: null as RequestError | null,
      result: {} as Partial<MemberInfo>,
    },
    {
      SEARCH_NEW_MEMBER: () => ({ loaded: false, loading: true, error: null, result: {} }),
      SEARCH_NEW_MEMBER_DONE: (_, { result }) => ({ loading: false, loaded: true, result }),
      SEARCH_NEW_MEMBER_FAIL: (_, { error }) => ({ loading: false, error }),
    },
  ),
);

export const guideByPhone = clearedBy(
  actions.resetGuideByPhone,
  recordSlice(GuideChangePhoneAction, 'GuideByPhone', {
    read: ({ result }): Partial<GuideRecord> => result,
  }),
);

export const guideChangePhonePart: StorePart = {
  reducers: { guide, oldMember, newMember, guideByPhone },
  listeners: [
    watchLoadGuide,
    watchRefreshGuide,
    watchLoadOldMember,
    watchSearchNewMember,
    watchChangePhone,
    watchMergeMember,
    watchLoadGuideByPhone,
    watchRefreshOldMember,
  ],
};
