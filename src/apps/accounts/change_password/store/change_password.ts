import { presentOwner } from '#shell/present_launch.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { flag, needed, record } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { LONGEST_WORK } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';

const sendPassword = endpoint<{ newPassword: string }>(
  null,
  'POST /velora_mobile/change_password.json',
  { body: ({ newPassword }) => ({ new_password: newPassword }) },
).answers(record({ success: needed(flag) }));

/** Has no answer yet, and would replace a later one if it still arrives. The phone's storage never sees it. */
let open: { newPassword: string; owner: string; at: number } | undefined;

async function changePassword(request: { newPassword: string }) {
  const owner = presentOwner();
  const isOther = open?.owner === owner && open.newPassword !== request.newPassword;
  if (isOther && Date.now() - open!.at < LONGEST_WORK) {
    throw { message: '刚才提交的密码还没有结果，请再次提交同一密码，或两分钟后再换' };
  }
  const earlier = open;
  open = { ...request, owner, at: Date.now() };
  try {
    const answer = await sendPassword(request);
    open = undefined;
    return answer;
  } catch (cause) {
    const { isUnknown, isOffline } = asRequestError(cause);
    if (!isUnknown) open = undefined;
    // Nothing of this one is under way, but an earlier one may be.
    else if (isOffline) open = earlier;
    throw cause;
  }
}

/** Tells why the password stays as it was. */
export const tellFault = (message: string) => Notification.alert({ message, okText: '取消' });

export const savePassword = saves('savePassword', changePassword, {
  failure: '网络连接异常',
  tell: tellFault,
});
