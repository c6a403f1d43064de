import { type Ref, useImperativeHandle, useRef } from 'react';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import {
  checkPermission,
  isUsable,
  type MiniProgramPermission,
} from '#features/share_tasks/mini_program.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import { useLaunch } from '#shell/launch.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Clipboard } from '#shell/services/device.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';

/** Whether what a task shares leads into the mall's mini program. */
export function needsMiniProgram({
  share_params_type: type,
  share_params: shared,
}: Pick<ShareTask, 'share_params_type' | 'share_params'>): boolean {
  if (type === 'image') return !shared?.images?.some((image) => image.type === 'image');
  return type === 'activity';
}

interface MiniProgramUse {
  /** Runs once the mini program can be used. */
  run: () => unknown;
  /** Saves the task as a draft before the dialogue opens. Gives whether it is saved. */
  before?: () => Promise<boolean>;
}

export interface MiniProgramDialogueRef {
  /** Runs the task, or opens the dialogue. */
  check(use: MiniProgramUse): Promise<void>;
}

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

const CONSENT = '微信小程序授权';

/** Explains what is still to be done on a computer. */
function openingOf({ type, release_status }: MiniProgramPermission): string {
  if (!type) return '任务执行需开通微信小程序，请去电脑端开通';
  return release_status === 'auditing'
    ? '任务执行需开通微信小程序，小程序审核中，需审核通过才能使用'
    : '任务执行需开通微信小程序，请去电脑端完善小程序信息';
}

interface MiniProgramDialogueProps {
  ref: Ref<MiniProgramDialogueRef>;
  place: keyof typeof afterInvitation;
}

/**
 * Some tasks need the mall's mini program. Before staff get such a task, `check` looks whether the program can be used, and
 * explains what is missing. The user then invites the administrator to authorise it, and checks again.
 */
export function MiniProgramDialogue({ ref, place }: MiniProgramDialogueProps) {
  const { staff, mainHost } = useLaunch();
  const popup = useRef<AlertPopupRef>(null);
  const hide = () => popup.current?.hide();
  /** The task that waits for the mini program. `lead` begins each explanation. */
  const waiting = useRef({ run: (): unknown => undefined, lead: '' });
  const invitation = useRef<MiniProgramPermission['share_params']>(undefined);

  const ifStillHere = useStillHere();
  const loadPermission = async (text: string) => {
    const permission = await ifStillHere(withLoadingToast(() => checkPermission(staff), text));
    invitation.current = permission.share_params ?? invitation.current;
    return permission;
  };

  const [check] = useAsyncAction(async ({ run, before }: MiniProgramUse) => {
    const permission = await loadPermission('正在加载...');
    if (isUsable(permission)) {
      await run();
      return;
    }
    waiting.current = { run, lead: (await before?.()) ? '任务已自动保存为草稿。' : '' };
    // An authorised mini program is only waiting for its release: there is nothing to do.
    if (!permission.auth_status) explain(permission);
  }, '查询失败，请重试');
  useImperativeHandle(ref, () => ({ check }), [check]);

  const explain = (permission: MiniProgramPermission) => {
    const { type, release_status, create_url } = permission;
    const { lead } = waiting.current;
    if (type && !release_status) {
      popup.current?.show({
        title: CONSENT,
        content: `${lead}任务执行需要小程序授权`,
        confirm: '去微信分享给小程序管理员授权',
        confirmFn: invite,
      });
      return;
    }
    popup.current?.show({
      title: '微信小程序开通',
      content: lead + openingOf(permission),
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
      content: waiting.current.lead + content,
      cancelFn: invite,
      confirm: '已完成授权',
      confirmFn: checkAgain,
    });
  }, '分享失败，请重试');

  const [checkAgain] = useAsyncAction(async () => {
    hide();
    const permission = await loadPermission('正在查询授权结果...');
    const { auth_status, is_all_permission } = permission;
    if (isUsable(permission) && is_all_permission) {
      await waiting.current.run();
      return;
    }
    if (auth_status && is_all_permission) {
      // Only the release is missing now.
      explain(permission);
      return;
    }
    popup.current?.show({
      title: CONSENT,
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
