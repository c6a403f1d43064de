import { Notification } from '#shell/services/notification.ts';
import type { Creator } from '#store/actions.ts';
import { record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { sendMerged } from '#store/old_merged.ts';
import { submitWorker } from '#store/submit.ts';
import type { savedMember } from './member_actions';
import { type EditableMember, memberFault } from './member_records';

/** The back-end takes the whole record, and of it what the form edits. */
const putMember = endpoint<{ member: EditableMember }>(null, 'PUT /members/{member.tl_id}.json', {
  body: ({ member }) => ({ id: member.tl_id, member }),
}).answers(record({}));

type Saved = Creator<string, typeof savedMember>;

interface Correction {
  member: EditableMember;
  /** What the form opened with. */
  before: EditableMember;
}

const names = {
  name: '会员姓名',
  birthday: '宝宝生日',
  sex: '宝宝性别',
  milk_powder: '奶粉品牌',
  diaper: '尿裤品牌',
  remark: '备注信息',
};

/**
 * The listener that saves an edited member: only what the form has changed, for a colleague may have corrected the rest
 * meanwhile. `read` asks for the member as it was loaded. The Done action carries what was saved, or nothing after a
 * failure; `isOutdated` where something else may stand there by now than what shows.
 */
export const savingWorker = <Asked extends Correction>(
  on: { type: string } & ((...args: never) => Asked & { type: string }),
  done: Saved,
  read: (asked: Asked) => Promise<Partial<EditableMember>>,
) =>
  submitWorker({
    on,
    call: (asked: Asked & { type: string }) =>
      sendMerged({
        before: asked.before,
        mine: asked.member,
        read: async () => ({ ...asked.before, ...(await read(asked)) }),
        async send(member) {
          await putMember({ member });
          return member;
        },
        names,
        // A twin's birthday with the other one's sex would be nobody's.
        wholes: [['birthday', 'sex']],
        faultOf: memberFault,
      }),
    done: (member) => done(member),
    fail: ({ isUnknown, isOutdated }) => done(undefined, isUnknown || isOutdated),
    failure: '保存失败',
    tell: (message) => Notification.alert({ message, okText: '确定' }),
  });
