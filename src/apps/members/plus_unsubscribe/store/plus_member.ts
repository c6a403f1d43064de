import { put } from 'redux-saga/effects';
import type { Router } from '#shell/router/router.ts';
import { asRequestError, type RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { actionGroup, args, fields, none } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { loadsRecord } from '#store/loads.ts';
import { throwUnsent } from '#store/old_once.ts';
import { endingText, submitWorker } from '#store/submit.ts';
import { type PlusMemberInfo, PlusScopeTypes, type UnsubscribeRecord } from '../records';
import type { refundDetailScene } from '../screens/RefundDetailScreen';
import {
  findPlusMember,
  findUnsubscription,
  type ReceiptPicture,
  type RecordRequest,
  sendPicture,
} from './endpoints';
import {
  isUnsettled,
  isWrongState,
  type MemberOfOrg,
  type Unsubscription,
  unsubscribe,
} from './unsubscribe';

export const PlusMemberAction = actionGroup({
  loadPlusMember: fields<RecordRequest>('memberId', 'scopeType'),
  loadPlusMemberDone: (result: PlusMemberInfo | null) => ({ result }),
  loadPlusMemberFail: args('error'),
  loadUnsubscribedMember: fields<RecordRequest>('memberId', 'scopeType'),
  loadUnsubscribedMemberDone: (result: UnsubscribeRecord | null) => ({ result }),
  loadUnsubscribedMemberFail: args('error'),

  /** Whether one was sent whose outcome nobody knows. */
  loadSentUnsubscription: fields<MemberOfOrg>('orgCode', 'memberId'),
  loadSentUnsubscriptionDone: (result: boolean) => ({ result }),
  loadSentUnsubscriptionFail: args('error'),
  recedePlusMember: fields<Unsubscription>('orgCode', 'memberId', 'plusMember'),
  recedePlusMemberDone: (data: { id: Id }) => ({ data }),
  recedePlusMemberFail: args('error'),
  updateImage: fields<ReceiptPicture & { shown: string }>('memberId', 'image', 'shown'),
  updateImageDone: none,
  updateImageFail: args('error'),
});

const loadFailure = ({ message }: RequestError) => message || '获取数据失败，请截屏找岚拓工作人员';

/** Who has typed much is asked before it is gone. */
const tellAndGoBack = (message: string, router: Router) =>
  Notification.alert({ message, okText: '确认' }).then(router.back);

const unsubscriptionRequest = submitWorker(PlusMemberAction, 'recedePlusMember', {
  call: unsubscribe,
  running: ({ plusMember }) => (plusMember ? '正在退订ing' : '正在查询退订结果'),
  success: '完成退订,跳转到已退详情页面',
  failure: '退订失败',
  after({ id }, _, router) {
    // No way back leads to the form again.
    router.backTo('home');
    router.open('unsubscribeList');
    router.open<typeof refundDetailScene>('refundDetail', { params: { plusMember: { id } } });
  },
  refused: isWrongState,
  *failed(error, { orgCode, memberId }, router) {
    yield put(PlusMemberAction.loadSentUnsubscription({ orgCode, memberId }));
    if (isWrongState(error)) tellAndGoBack(endingText(error, '退订失败'), router);
    else if (!error.isOutdated) return;
    const scopeType = PlusScopeTypes.MEMBER_INFO;
    yield put(PlusMemberAction.loadPlusMember({ memberId, scopeType }));
  },
});

const ofUnsubscription = ({ memberId }: { memberId: Id }): RecordRequest => ({
  memberId,
  scopeType: PlusScopeTypes.MEMBER_UNSUBSCRIBE,
});

/** The user has left the picture of a colleague in place. */
const KEPT = 'kept';

const pictureRequest = submitWorker(PlusMemberAction, 'updateImage', {
  async call({ shown, ...request }) {
    const { recede_image: present } = await findUnsubscription(ofUnsubscription(request)).catch(
      throwUnsent,
    );
    if (present && present !== shown && present !== request.image) {
      const question = { message: '该退订的小票刚刚有更新，要用这张替换吗？', okText: '替换' };
      if (!(await Notification.confirm(question))) throw { message: '', code: KEPT };
    }
    try {
      await sendPicture(request);
    } catch (error) {
      if (!asRequestError(error).isUnknown) throw error;
      const { recede_image } = await findUnsubscription(ofUnsubscription(request));
      if (recede_image !== request.image) throw error;
    }
  },
  done: () => undefined,
  running: '正在上传ing',
  success: '上传成功',
  *after(_, request) {
    yield put(PlusMemberAction.loadUnsubscribedMember(ofUnsubscription(request)));
  },
  refused: () => true,
  *failed(error, request, router) {
    if (error.code !== KEPT) tellAndGoBack(endingText(error, '上传失败'), router);
    else yield put(PlusMemberAction.loadUnsubscribedMember(ofUnsubscription(request)));
  },
});

/** The member whose PLUS is looked at. */
export const plusMember = loadsRecord(PlusMemberAction, 'PlusMember', findPlusMember, {
  empty: null,
  fail: loadFailure,
  /** The last unsubscription. */
  more: { refund: null as { id: Id } | null },
  handlers: {
    RECEDE_PLUS_MEMBER: () => ({ refund: null }),
    RECEDE_PLUS_MEMBER_DONE: (_, { data }) => ({ refund: data }),
  },
});

/** Whether the outcome of an earlier unsubscription is to be asked for first. */
export const sentUnsubscription = loadsRecord(PlusMemberAction, 'SentUnsubscription', isUnsettled, {
  empty: false,
});

/** The unsubscription that is looked at. */
export const unsubscribedMember = loadsRecord(
  PlusMemberAction,
  'UnsubscribedMember',
  findUnsubscription,
  { empty: null, fail: loadFailure },
);

export const plusMemberPart: StorePart = {
  parts: [plusMember, sentUnsubscription, unsubscribedMember],
  listeners: [unsubscriptionRequest, pictureRequest],
};
