import dayjs from 'dayjs';
import { Formatter } from '#shell/common/formatter.ts';
import type { Router } from '#shell/router/router.ts';
import type { RequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { type Id, id, isSameId, record, required } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { once } from '#store/once.ts';
import { saves } from '#store/saves.ts';
import { saveErrorText } from '#store/submit.ts';
import type { PlusMemberInfo, RefundInput, UnsubscribedListItem } from '../records';
import type { refundDetailScene } from '../screens/RefundDetailScreen';
import { plusMember, unsubscribedMember } from './plus_member';
import { findUnsubscribedMembers, plusMembers } from './plus_member_lists';

/** The member's record as received, with the refund added. */
export type MemberWithRefund = PlusMemberInfo & RefundInput;

/** Answers with the id of the cancelled membership, not of the member. */
const sendUnsubscription = endpoint<{ memberId: Id; plusMember: MemberWithRefund }>(
  null,
  'PUT /plus_member/member_info/{memberId}/recede_member.json',
  { body: ({ plusMember }) => ({ opts: plusMember }) },
).answers(record({ id: required(id) }));

/** Cancels the term that the member bought last. Sent twice, the request would also cancel the previous term. */
const cancelTerm = once({
  name: 'plus-refund',
  send: sendUnsubscription,
  keep: ({ plusMember }) => ({ memberNo: plusMember.member_no ?? '' }),
  async find({ memberNo }, since) {
    const query = { keywords: memberNo, page: 1, limit: 20 };
    const { records } = await findUnsubscribedMembers(query);
    return records.find(
      ({ member_no, recede_time, state }) =>
        isSameId(member_no, memberNo) && state !== 'failed' && dayjs(recede_time).valueOf() > since,
    );
  },
  foundText: ({ recede_time, recede_end_date }: Partial<UnsubscribedListItem>) =>
    `${Formatter.formatMinute(recede_time)}已退订该会员到${Formatter.formatDay(recede_end_date)}为止的PLUS。`,
});

const alertAndGoBack = (message: string, router: Router) =>
  Notification.alert({ message, okText: '确认' }).then(router.back);

/** Whether the back-end refused because of the member's state, for example while a cancellation is running. */
const isWrongState = ({ code }: RequestError) => code === 'wrong_state';

/** Cancels a member's PLUS, which the back-end calls "recede". */
export const recedePlusMember = saves('recedePlusMember', cancelTerm, {
  running: '正在退订ing',
  success: '完成退订,跳转到已退详情页面',
  failure: '退订失败',
  reloads: [plusMembers, plusMember],
  onSuccess({ id }, _, router) {
    // Going back from the details leads to the list, not to the form.
    router.backTo('home');
    // Opened by their keys, because the scenes import this file.
    router.open('unsubscribeList');
    router.open<typeof refundDetailScene>('refundDetail', { params: { plusMember: { id } } });
  },
  isHandled: isWrongState,
  onFailure(error, _, router) {
    if (isWrongState(error)) alertAndGoBack(saveErrorText(error, '退订失败'), router);
  },
});

const postReceipt = endpoint<{ unsubscription: Id; image: string }>(
  null,
  'POST /plus_member/member_unsubscribe/upload_img/{unsubscription}.json',
  { body: ({ image }) => ({ recede_image: image }) },
);

/** Replaces the picture of a refund's receipt. */
export const updateImage = saves('updateImage', postReceipt, {
  running: '正在上传ing',
  success: '上传成功',
  reloads: [unsubscribedMember],
  isHandled: () => true,
  onFailure: (error, _, router) => alertAndGoBack(saveErrorText(error, '上传失败'), router),
});
