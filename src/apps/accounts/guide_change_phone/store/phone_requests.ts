import { put, select } from 'redux-saga/effects';
import { queueMemberChange } from '#features/member_profiles/card_changes.ts';
import { findOwnGuide, type GuideRecord } from '#features/staff_records/own_guide.ts';
import { failureOrDefault } from '#shell/failure_text.ts';
import type { RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { allowEmpty, asReceived, record, text } from '#store/answer.ts';
import { storeContext } from '#store/context.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { RequestTarget, requestListener } from '#store/requests.ts';
import { submitListener } from '#store/submit.ts';
import { GuideChangePhoneAction as actions, type PhoneChange } from './actions';
import { changeWord, findMember } from './member_change';

/** Finds the guide who has this phone number. If no guide has it, the answer has no `phone`. */
const findGuide = endpoint<{ phone: string }>(null, 'GET /guides/find_guide_by_phone.json', {
  query: ['phone'],
}).answers(allowEmpty(record({ phone: text }), {}));
const changeGuidePhone = endpoint<PhoneChange>(null, 'PUT /guides/{id}/change_phone.json', {
  body: ['id', 'new_phone'],
}).answers(allowEmpty(record({ change: asReceived() }), {}));

/** Whether the screen is still open. Leaving it resets `guide`, which then has no `request`. */
const isOpen = () =>
  select((state: { guide: { request: object | null } }) => !!state.guide.request);

/** Shows why a check failed, unless the user has left the screen. */
function* showCheckFailed({ message }: RequestError): SagaSteps {
  if (yield isOpen()) Toast.fail(failureOrDefault(message));
}

const ownGuideRequest = {
  call: () => findOwnGuide(),
  fail: actions.loadGuideFail,
  target: new RequestTarget(),
};

const watchLoadGuide = requestListener({
  ...ownGuideRequest,
  on: actions.loadGuide,
  done: (guide) => actions.loadGuideDone(guide),
  *onSuccess({ phone }) {
    yield put(actions.loadOldMember(phone));
  },
  *onFailure({ message }): SagaSteps {
    const router = yield* storeContext('router');
    if (yield isOpen()) {
      void Notification.alert({ message: failureOrDefault(message), okText: '确定' }).then(
        router.back,
      );
    }
  },
});

const watchRefreshGuide = requestListener({
  ...ownGuideRequest,
  on: actions.refreshGuide,
  done: (guide) => actions.refreshGuideDone(guide),
});

const ownMemberRequest = {
  call: findMember,
  fail: actions.loadOldMemberFail,
  target: new RequestTarget(),
};

const watchLoadOldMember = requestListener({
  ...ownMemberRequest,
  on: actions.loadOldMember,
  done: ({ member }) => actions.loadOldMemberDone(member),
});

// Two checks come before a change. `refreshOldMember` checks that the guide has a member card, and then
// `loadGuideByPhone` that no guide has the new phone. After that the screen asks for confirmation.

const watchRefreshOldMember = requestListener({
  ...ownMemberRequest,
  on: actions.refreshOldMember,
  toast: '正在查询您的会员信息...',
  done: ({ member }) => actions.refreshOldMemberDone(member),
  *onSuccess({ member }, { searchPhone, showPopup }): SagaSteps {
    if (!(yield isOpen())) return;
    if (member?.member_no) yield put(actions.loadGuideByPhone(searchPhone, showPopup));
    else void Notification.alert('您的会员信息不存在或者正在再处理中，可稍后再试~');
  },
  onFailure: showCheckFailed,
});

const watchLoadGuideByPhone = requestListener({
  on: actions.loadGuideByPhone,
  call: findGuide,
  toast: '正在查询您输入手机号导购信息...',
  done: (guide) => actions.loadGuideByPhoneDone(guide as GuideRecord),
  fail: actions.loadGuideByPhoneFail,
  *onSuccess(guide, { showPopup }): SagaSteps {
    if (!(yield isOpen())) return;
    if (guide.phone) void Notification.alert('该手机号已经有对应的导购啦~');
    else showPopup();
  },
  onFailure: showCheckFailed,
});

const watchSearchNewMember = requestListener({
  on: actions.searchNewMember,
  call: findMember,
  done: ({ member }) => actions.searchNewMemberDone(member),
  fail: actions.searchNewMemberFail,
});

const watchChangePhone = submitListener({
  on: actions.changePhone,
  call: ({ params }) => changeGuidePhone(params),
  done: ({ change }) => actions.changePhoneDone(change),
  fail: ({ message }) => actions.changePhoneFail(message),
  running: '正在更换导购信息...',
  failure: '更换失败',
  *onSuccess(_answer, { detail }) {
    // The toast of the next request would replace this one.
    yield new Promise<void>((gone) => Toast.info('导购信息更换成功', 1, gone));
    yield put(actions.mergeMember(detail));
  },
});

/** Loads the guide again after the change, and forgets the member card that was found for the new phone. */
function* showChangedGuide() {
  yield put(actions.resetNewMember());
  yield put(actions.refreshGuide());
}

/** Changes the phone of the guide's member card, or merges the card with the one that has the new phone. */
const watchMergeMember = submitListener({
  on: actions.mergeMember,
  call: ({ detail }) => queueMemberChange({ detail }),
  done: ({ change }) => actions.mergeMemberDone(change),
  fail: ({ message }) => actions.mergeMemberFail(message),
  running: ({ detail }) => `正在${changeWord(detail)}会员信息`,
  failure: '处理失败',
  *onSuccess(_answer, { detail }) {
    yield* showChangedGuide();
    void Notification.alert(`导购信息已经更换成功，${changeWord(detail)}会员信息已在后台进行啦~`);
  },
  // The guide already has the new phone, even if the member card keeps the old one.
  onFailure: showChangedGuide,
});

/** The listeners that send the requests of a phone change. */
export const phoneRequests = [
  watchLoadGuide,
  watchRefreshGuide,
  watchLoadOldMember,
  watchSearchNewMember,
  watchChangePhone,
  watchMergeMember,
  watchLoadGuideByPhone,
  watchRefreshOldMember,
];
