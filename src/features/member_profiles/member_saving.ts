import { Notification } from '#shell/services/notification.ts';
import type { AnyAction } from '#store/actions.ts';
import { endpoint } from '#store/endpoint.ts';
import type { ActionCreator } from '#store/listener.ts';
import { submitWorker } from '#store/submit.ts';
import type { EditableMember } from './member_records';

const putMember = endpoint<{ member: EditableMember }>(null, 'PUT /members/{member.tl_id}.json', {
  body: ({ member }) => ({ id: member.tl_id, member }),
});

/** Makes the listener that saves an edited member. After a failure the Done action has no member. */
export const savingWorker = <Member extends EditableMember>(
  on: ActionCreator<{ type: string; member: Member }>,
  done: (member?: Member) => AnyAction,
) =>
  submitWorker({
    on,
    call: putMember,
    done: (_, { member }) => done(member),
    fail: () => done(),
    failure: '保存失败',
    showError: (message) => Notification.alert({ message, okText: '确定' }),
  });
