/*
 * Reads the interrupted changes once the history has loaded, and asks about them one at a time.
 * Agreeing opens the wizard for that type of change with the prepared change as a param, while
 * putting it off leads to the next question.
 */
import { useEffect } from 'react';
import { useOnce } from '#components/buttons/use_once.ts';
import { Formatter } from '#shell/common/formatter.ts';
import { useKept, useRouter } from '#shell/router/hooks.tsx';
import { useHere } from '#shell/router/use_here.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StateOf } from '#store/loads.ts';
import { changeDetail, changeText } from '../store/change_plan';
import type { memberChanges } from '../store/member_changes';
import { listInterrupted } from '../store/prepared_changes';
import { wizardScenes } from '../wizard/ChangeWizard';

/** Tells, once the history is there, of changes that the phone has interrupted after they were made in the till. */
export function useInterruptedChange({ loaded }: StateOf<typeof memberChanges>) {
  const router = useRouter();
  const here = useHere();
  const [isTold, setTold] = useKept('interrupted', () => false);
  const [tell] = useOnce(async () => {
    if (isTold) return;
    const interrupted = await here(listInterrupted());
    // Set before the first question, so the changes count as told whatever the user answers. If
    // reading them fails, this line isn't reached.
    setTold(() => true);
    for (const { at, change } of interrupted) {
      const time = Formatter.formatDateTime(at, 'MM-DD HH:mm');
      const message = `${time}的修改还没有执行线上更换，POS和线上的会员卡可能不一致：\n${changeText(changeDetail(change))}`;
      const question = { message, okText: '继续', cancelText: '稍后再说' };
      if (await Notification.confirm(question)) {
        const { changeType } = change;
        // Returning ends the loop, so the remaining changes aren't asked about once one is
        // continued.
        return router.open(wizardScenes[changeType], { params: { changeType, prepared: change } });
      }
    }
  });
  useEffect(() => {
    if (loaded) void tell();
  }, [loaded, tell]);
}
