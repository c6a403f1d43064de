import { Notification } from '#shell/services/notification.ts';
import type { AnyAction } from '#store/actions.ts';
import { endpoint } from '#store/endpoint.ts';
import type { ActionCreator } from '#store/listener.ts';
import { type Reloadable, reloadIfLoaded } from '#store/loads.ts';
import { submitListener } from '#store/submit.ts';
import type { EditableMember } from './member_records';

const putMember = endpoint<{ member: EditableMember }>(null, 'PUT /members/{member.tl_id}.json', {
  body: ({ member }) => ({ id: member.tl_id, member }),
});

/**
 * Makes the listener that saves an edited member. After a failure the Done action has no member, and `profile` is loaded
 * again, because only the answer may have been lost.
 */
export const savingListener = <Member extends EditableMember>(
  on: ActionCreator<{ type: string; member: Member }>,
  done: (member?: Member) => AnyAction,
  profile: Reloadable,
) =>
  submitListener({
    on,
    call: putMember,
    done: (_, { member }) => done(member),
    fail: () => done(),
    onFailure: () => reloadIfLoaded(profile),
    failure: '保存失败',
    showError: (message) => Notification.alert({ message, okText: '确定' }),
  });
