import { type Ref, useImperativeHandle, useRef } from 'react';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import {
  checkPermission,
  isMiniProgramReady,
  type MiniProgramPermission,
} from '#features/share_tasks/mini_program.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Clipboard } from '#shell/services/device.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';

/** Whether a task links to the mall's mini program, or has only pictures with the program's code. */
export function needsMiniProgram({ share_params_type, share_params }: ShareTask): boolean {
  const hasPlainPicture = share_params?.images?.some(({ type }) => type === 'image');
  return share_params_type === 'activity' || (share_params_type === 'image' && !hasPlainPicture);
}

interface CheckOptions {
  /** Called once the mini program can be used. */
  run: () => unknown;
  /** Saves the task as a draft before the dialogue opens. Returns whether it was saved. */
  saveDraft?: () => Promise<boolean>;
}

export interface MiniProgramDialogueRef {
  /** Calls `run` if the mini program can be used, and otherwise explains what is missing. */
  check(options: CheckOptions): Promise<void>;
}

/** What the dialogue says once the user has invited the administrator. */
const afterInvitation = {
  drafts: {
    title: '微信小程序开通',
    content: '小程序页面类型的分享任务执行需要小程序授权',
    cancel: '遇到问题，点击重试',
  },
  form: {
    title: '微信小程序授权',
    content: '任务执行需要小程序授权',
    cancel: '遇到问题,点击重试',
  },
};

/** Explains what the organisation still has to do on a computer. */
function setupText({ type, release_status }: MiniProgramPermission): string {
  if (!type) return '任务执行需开通微信小程序，请去电脑端开通';
  return release_status === 'auditing'
    ? '任务执行需开通微信小程序，小程序审核中，需审核通过才能使用'
    : '任务执行需开通微信小程序，请去电脑端完善小程序信息';
}

interface MiniProgramDialogueProps {
  ref: Ref<MiniProgramDialogueRef>;
  /** The screen that shows the dialogue. */
  place: keyof typeof afterInvitation;
}

/**
 * Some tasks need the mall's mini program. Before staff get such a task, `check` looks whether the program can be used,
 * and explains what is missing. The user then invites the administrator to authorise it, and checks again.
 */
export function MiniProgramDialogue({ ref, place }: MiniProgramDialogueProps) {
  const { staff, mainHost } = useLaunch();
  const popup = useRef<AlertPopupRef>(null);
  const hide = () => popup.current?.hide();
  /** What the user wants to do, and the sentence that begins each explanation. */
  const pending = useRef({ run: (): unknown => undefined, prefix: '' });
  /** What the user sends to the administrator. A later check may answer without it. */
  const invitation = useRef<MiniProgramPermission['share_params']>(undefined);

  const ifStillHere = useStillHere();
  const loadPermission = async (text: string) => {
    const permission = await ifStillHere(withLoadingToast(() => checkPermission(staff), text));
    invitation.current = permission.share_params ?? invitation.current;
    return permission;
  };

  const [check] = useAsyncAction(async ({ run, saveDraft }: CheckOptions) => {
    const permission = await loadPermission('正在加载...');
    if (isMiniProgramReady(permission)) {
      await run();
      return;
    }
    const isDraftSaved = await saveDraft?.();
    pending.current = { run, prefix: isDraftSaved ? '任务已自动保存为草稿。' : '' };
    explain(permission);
  }, '查询失败，请重试');
  useImperativeHandle(ref, () => ({ check }), [check]);

  const explain = (permission: MiniProgramPermission) => {
    const { type, release_status, create_url } = permission;
    const { prefix } = pending.current;
    const isReleased = !!type && !release_status;
    // A released mini program that can't be used only lacks the authorisation.
    if (isReleased) {
      popup.current?.show({
        title: '微信小程序授权',
        content: `${prefix}任务执行需要小程序授权`,
        confirm: '去微信分享给小程序管理员授权',
        confirmFn: invite,
      });
      return;
    }
    popup.current?.show({
      title: '微信小程序开通',
      content: prefix + setupText(permission),
      confirm:
        release_status === 'auditing'
          ? '复制访问链接，去电脑端查看审核进度'
          : '复制访问链接，去电脑端开通',
      confirmFn: () => copy(create_url),
    });
  };

  const [copy] = useAsyncAction(async (address?: string) => {
    if (!address) throw new Error('没有访问链接');
    await Clipboard.copy(mainHost + address);
    hide();
  }, '复制失败，请重试');

  const [invite] = useAsyncAction(async () => {
    const { title, url, image } = invitation.current ?? {};
    if (!url) throw new Error('没有授权链接');
    await WeChatShare.share('session', { type: 'Link', title, url, thumb_image: image });
    const { content, ...texts } = afterInvitation[place];
    popup.current?.show({
      ...texts,
      content: pending.current.prefix + content,
      cancelFn: invite,
      confirm: '已完成授权',
      confirmFn: checkAgain,
    });
  }, '分享失败，请重试');

  const [checkAgain] = useAsyncAction(async () => {
    hide();
    const permission = await loadPermission('正在查询授权结果...');
    const { auth_status, is_all_permission } = permission;
    if (isMiniProgramReady(permission) && is_all_permission) {
      await pending.current.run();
      return;
    }
    if (auth_status && is_all_permission) {
      // Only the release is missing now.
      explain(permission);
      return;
    }
    popup.current?.show({
      title: '微信小程序授权',
      content: auth_status
        ? '小程序管理员没有勾选所有权限，请重新授权并勾选所有权限'
        : '小程序管理员没有授权，请重新授权',
      cancel: '取消',
      cancelFn: hide,
      confirm: '重新授权',
      confirmFn: invite,
    });
  }, '查询失败，请重试');

  return <AlertPopup ref={popup} />;
}
