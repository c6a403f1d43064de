import { Alert } from 'react-native';
import { put } from 'redux-saga/effects';
import { Formatter } from '../../../../shell/common/formatter';
import type { Router } from '../../../../shell/router/router';
import { asRequestError, isRefusal, type RequestError } from '../../../../shell/services/http';
import { actionGroup, args, fields } from '../../../../store/actions';
import type { StorePart } from '../../../../store/create_store';
import { endpoint } from '../../../../store/endpoint';
import { toPage } from '../../../../store/page';
import { requestWorkers, submitWorker } from '../../../../store/requests';
import { recordSlice } from '../../../../store/slices';
import {
  type PlusMemberInfo,
  type PlusScope,
  PlusScopeTypes,
  type RefundFields,
  type UnsubscribedListItem,
  type UnsubscribeRecord,
} from '../records';
import { findUnsubscribedMembers } from './plus_member_lists';

type Id = number | string;
interface RecordRequest {
  memberId: Id;
  scopeType: PlusScope;
}
/** The record as the clerk saw it, with the refund. */
export type RecededMember = PlusMemberInfo & RefundFields;
interface Unsubscription {
  memberId: Id;
  plusMember: RecededMember;
  /** It was sent before, and no answer came: only its outcome is asked for. */
  isSent?: boolean;
}
interface ReceiptPicture {
  /** Of the unsubscription. */
  memberId: Id;
  /** A content id. */
  image: string;
}

export const PlusMemberAction = actionGroup({
  loadPlusMember: fields<RecordRequest>('memberId', 'scopeType'),
  loadPlusMemberDone: (result: PlusMemberInfo | null) => ({ result }),
  loadPlusMemberFail: args('error'),
  loadUnsubscribedMember: fields<RecordRequest>('memberId', 'scopeType'),
  loadUnsubscribedMemberDone: (result: UnsubscribeRecord | null) => ({ result }),
  loadUnsubscribedMemberFail: args('error'),

  recedePlusMember: fields<Unsubscription>('memberId', 'plusMember', 'isSent'),
  recedePlusMemberDone: (data: { id: Id }, memberId: Id) => ({ data, memberId }),
  recedePlusMemberFail: (error: string, memberId: Id, isUnknown: boolean) => ({
    error,
    memberId,
    isUnknown,
  }),
  updateImage: fields<ReceiptPicture>('memberId', 'image'),
  updateImageDone: () => ({}),
  updateImageFail: args('error'),
});

const record = <Answer>() =>
  endpoint<RecordRequest, Answer>(null, 'GET /plus_member/{scopeType}/{memberId}.json', {
    needs: ['id'],
  });
const findPlusMember = record<PlusMemberInfo>();
const findUnsubscription = record<UnsubscribeRecord>();
const sendUnsubscription = endpoint<Unsubscription, { id: Id }>(
  null,
  'PUT /plus_member/member_info/{memberId}/recede_member.json',
  { body: ({ plusMember }) => ({ opts: plusMember }), needs: ['id'] },
);
const sendPicture = endpoint<ReceiptPicture>(
  null,
  'POST /plus_member/member_unsubscribe/upload_img/{memberId}.json',
  { body: ({ image }) => ({ recede_image: image }), needs: 'success' },
);

const loadFailure = ({ message }: RequestError) => message || '获取数据失败，请截屏找岚拓工作人员';

const isWrongState = ({ code }: RequestError) => code === 'wrong_state';

/** Sent again, it would take back a further year: without an answer the back-end is asked what it has. */
async function unsubscribe(request: Unsubscription): Promise<{ id: Id }> {
  if (request.isSent) return findOutcome(request);
  try {
    return await sendUnsubscription(request);
  } catch (cause) {
    const error = asRequestError(cause);
    if (isRefusal(error) || isWrongState(error)) throw error;
    return findOutcome(request, error.message);
  }
}

async function findOutcome({ memberId, plusMember }: Unsubscription, message = '') {
  const unknown = { message: '没有收到退订结果，请查询结果后再操作', isUnknown: true };
  const [made, member] = await Promise.all([
    findUnsubscribedMembers({ keywords: plusMember.member_no ?? '', page: 1, limit: 20 }).then(
      (answer) => toPage<UnsubscribedListItem>(answer).records,
    ),
    findPlusMember({ memberId, scopeType: PlusScopeTypes.MEMBER_INFO }).catch((error) => {
      // Who has nothing left holds no PLUS any more.
      if (isRefusal(asRequestError(error))) return null;
      throw error;
    }),
  ]).catch(() => {
    throw unknown;
  });
  const hasTerm = !!member?.end_date && member.end_date === plusMember.end_date;
  const own = made.filter(
    ({ member_no, state }) =>
      !!member_no && member_no === plusMember.member_no && state !== 'failed',
  );
  const found =
    own.find((row) => Formatter.formatDateTime(row.recede_time) === plusMember.recede_time) ??
    own.find((row) => !hasTerm && dayOf(row.recede_end_date) === dayOf(plusMember.end_date));
  if (found) return found;
  if (!hasTerm) throw unknown;
  throw { message: `${message && `${message}\n`}该会员的PLUS没有退订，可以重新提交` };
}

const dayOf = (date?: string) => Formatter.formatDateTime(date, 'YYYY-MM-DD');

const tellAndGoBack = (message: string, router: Router) =>
  Alert.alert('提示', message, [{ text: '确认', onPress: router.back }]);

const unsubscriptionRequest = submitWorker(PlusMemberAction, 'recedePlusMember', {
  call: unsubscribe,
  done: (answer, { memberId }) => [answer, memberId],
  fail: (error, { memberId }) => [error.message, memberId, !!error.isUnknown],
  running: ({ isSent }) => (isSent ? '正在查询退订结果' : '正在退订ing'),
  success: '完成退订,跳转到已退详情页面',
  failure: '退订失败',
  after({ id }, _, router) {
    // No way back leads to the form again.
    router.backTo('home');
    router.open('unsubscribeList');
    router.open('refundDetail', { params: { plusMember: { id } } });
  },
  refused: isWrongState,
  *failed(error, { memberId }, router) {
    if (!isWrongState(error)) return;
    tellAndGoBack(error.message || '退订失败', router);
    const scopeType = PlusScopeTypes.MEMBER_INFO;
    yield put(PlusMemberAction.loadPlusMember({ memberId, scopeType }));
  },
});

const ofUnsubscription = ({ memberId }: { memberId: Id }): RecordRequest => ({
  memberId,
  scopeType: PlusScopeTypes.MEMBER_UNSUBSCRIBE,
});

const pictureRequest = submitWorker(PlusMemberAction, 'updateImage', {
  async call(request) {
    try {
      await sendPicture(request);
    } catch (error) {
      if (isRefusal(asRequestError(error))) throw error;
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
  failed: ({ message }, _, router) => tellAndGoBack(message || '上传失败', router),
});

/** The member whose PLUS is looked at, and how it is being taken back. */
export const plusMember = recordSlice(PlusMemberAction, 'PlusMember', {
  empty: null,
  more: {
    /** The last unsubscription. */
    refund: null as { id: Id } | null,
    receding: false,
    /** By member: what was sent, until its outcome is known. */
    sent: {} as Record<Id, RecededMember | undefined>,
  },
  handlers: {
    RECEDE_PLUS_MEMBER: ({ sent }, { memberId, plusMember }) => ({
      refund: null,
      receding: true,
      sent: { ...sent, [memberId]: plusMember },
    }),
    RECEDE_PLUS_MEMBER_DONE: ({ sent }, { data, memberId }) => ({
      refund: data,
      receding: false,
      sent: { ...sent, [memberId]: undefined },
    }),
    RECEDE_PLUS_MEMBER_FAIL: ({ sent }, { memberId, isUnknown }) => ({
      receding: false,
      sent: isUnknown ? sent : { ...sent, [memberId]: undefined },
    }),
  },
});

/** The unsubscription that is looked at. */
export const unsubscribedMember = recordSlice(PlusMemberAction, 'UnsubscribedMember', {
  empty: null,
});

export const plusMemberPart: StorePart = {
  reducers: { plusMember, unsubscribedMember },
  listeners: [
    requestWorkers(PlusMemberAction, 'PlusMember', { call: findPlusMember, fail: loadFailure }),
    requestWorkers(PlusMemberAction, 'UnsubscribedMember', {
      call: findUnsubscription,
      fail: loadFailure,
    }),
    unsubscriptionRequest,
    pictureRequest,
  ],
};
