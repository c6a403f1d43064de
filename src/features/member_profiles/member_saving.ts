import { Notification } from '#shell/services/notification.ts';
import type { Creator } from '#store/actions.ts';
import { endpoint } from '#store/endpoint.ts';
import { submitWorker } from '#store/submit.ts';
import type { EditableMember } from './member_records';

/** The back-end takes the whole record, and of it what the form edits. */
const updateMember = endpoint<{ member: EditableMember }, unknown>(
  null,
  'PUT /members/{member.tl_id}.json',
  { body: ({ member }) => ({ id: member.tl_id, member }), needs: [] },
);

type TakesMember<Type extends string> = Creator<
  Type,
  (member?: any, isUnknown?: any) => { member: any }
>;

/**
 * The listener that saves an edited member. Its Done action carries what was saved, or nothing after a failure;
 * `isUnknown` where it may have been saved all the same.
 */
export const savingWorker = (on: TakesMember<string>, done: TakesMember<string>) =>
  submitWorker({
    on,
    call: updateMember,
    done: (_, { member }) => done(member),
    fail: ({ isUnknown }) => done(undefined, isUnknown),
    failure: '保存失败',
    tell: (message) => Notification.alert({ message, okText: '确定' }),
  });
