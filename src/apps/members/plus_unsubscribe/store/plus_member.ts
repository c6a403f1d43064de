import type { RequestError } from '#shell/services/http.ts';
import { actionGroup, args, fields } from '#store/actions.ts';
import { asReceived, type Id, id, required } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import {
  type PlusMemberInfo,
  type PlusScope,
  type UnsubscribeRecord,
  unsubscribeRecord,
} from '../records';

interface RecordRequest {
  /** For `unsubscribedMember` the id of the cancelled membership, not of the member. */
  memberId: Id;
  /** MEMBER_INFO for `plusMember`, MEMBER_UNSUBSCRIBE for `unsubscribedMember`. */
  scopeType: PlusScope;
}

const PlusMemberAction = actionGroup({
  loadPlusMember: fields<RecordRequest>('memberId', 'scopeType'),
  loadPlusMemberDone: (result: PlusMemberInfo | null) => ({ result }),
  loadPlusMemberFail: args('error'),
  loadUnsubscribedMember: fields<RecordRequest>('memberId', 'scopeType'),
  loadUnsubscribedMemberDone: (result: UnsubscribeRecord | null) => ({ result }),
  loadUnsubscribedMemberFail: args('error'),
});

const findRecord = endpoint<RecordRequest>(null, 'GET /plus_member/{scopeType}/{memberId}.json');
const options = {
  empty: null,
  fail: ({ message }: RequestError) => message || '获取数据失败，请截屏找岚拓工作人员',
};

/** The PLUS member whose benefits are shown. */
export const plusMember = loadsRecord(
  PlusMemberAction,
  'PlusMember',
  findRecord.answers(asReceived<PlusMemberInfo>({ id: required(id) })),
  options,
);

/** The cancelled membership whose details are shown. */
export const unsubscribedMember = loadsRecord(
  PlusMemberAction,
  'UnsubscribedMember',
  findRecord.answers(unsubscribeRecord),
  options,
);
