/*
 * Shows the help article of one task with a button that leads to the work, and for some tasks a
 * second tab with the progress. The task's code decides everything: it picks the progress screen,
 * if there is one, and the label and action of the button. Some actions switch to the progress
 * tab, while others leave for another place or show a message. Completing a task goes through
 * `useCompletion`, here directly for the shared template and otherwise inside the progress
 * screens.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askToConfigure } from '#apps/learning/help_articles/ask_to_configure.ts';
import { HelpArticleScreen } from '#apps/learning/help_articles/HelpArticleScreen.tsx';
import { NavigationTabs } from '#components/bars/NavigationTabs.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import type { NoviceTask } from '#features/novice_tasks/novice_tasks.ts';
import { Settings } from '#settings.ts';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { pictureAddress as fileAddress } from '#shell/services/content.ts';
import { Notification } from '#shell/services/notification.ts';
import { Page } from '#shell/services/page.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { useCompletion } from '../completion';
import { ShopCheck } from './ShopCheck';
import { StaffCheck } from './StaffCheck';
import { StaffSignIn } from './StaffSignIn';
import { TaskFoot } from './TaskFoot';

/** The codes of the tasks with a button of their own. The others are done on the web site. */
const TaskCodes = {
  ARTICLE_PUBLISHED: 'wkfb',
  SMS_TOP_UP: 'dxcz',
  CHECK_SHOP: 'jymdxx',
  CHECK_STAFF: 'wsygxx',
  GUIDE_LOGIN_VELORA: 'dgdlhpt',
};

/** The progress screens of the tasks that have one. */
const progressScreens: Record<string, ComponentType<{ task: NoviceTask }>> = {
  [TaskCodes.CHECK_SHOP]: ShopCheck,
  [TaskCodes.CHECK_STAFF]: StaffCheck,
  [TaskCodes.GUIDE_LOGIN_VELORA]: StaffSignIn,
};

/**
 * `as const` keeps the literal types, so that `toggleTab` can take `setTab`, which accepts just
 * these two values.
 */
const tabs = [
  { label: '操作说明', index: 'explain' as const },
  { label: '完成进度', index: 'progress' as const },
];

/** Explains a task, and opens the place where it is done. */
export function NoviceTaskCourse({ task }: { task: NoviceTask }) {
  const [tab, setTab] = useState<'explain' | 'progress'>('explain');
  useSceneBar({ title: task.name });
  // Undefined for a code without a progress screen. The tabs are then left out and the explanation
  // is the only content.
  const Progress = progressScreens[task.novice_task_code];
  return (
    <View style={local.page}>
      {Progress && <NavigationTabs tabs={tabs} currentTab={tab} toggleTab={setTab} />}
      {Progress && tab === 'progress' ? (
        <Progress task={task} />
      ) : (
        <Explanation task={task} showProgress={() => setTab('progress')} />
      )}
    </View>
  );
}

/**
 * Draws the article above the foot with the button. It gets `showProgress` as a callback because
 * the tab is state of the parent.
 */
function Explanation({ task, showProgress }: { task: NoviceTask; showProgress: () => void }) {
  const { contentHost } = useLaunch();
  const complete = useCompletion(task);
  // Calls `complete` without a question, so no confirmation appears. The call doesn't wait for the
  // share either: a rejected share ends in `noop`, and the task is marked as completed all the
  // same.
  const shareArticleTemplate = () => {
    const url = fileAddress(Settings.weeklyTemplate, contentHost);
    WeChatShare.share('session', {
      type: 'file',
      fileExtension: 'pdf',
      title: '微刊模板.pdf',
      description: '微刊模板下载',
      url,
    }).catch(noop);
    // The task is done once sharing has started.
    void complete();
  };
  // Built on each render, since the actions close over the current task and callbacks. A new entry
  // needs its code in `TaskCodes`, and also one in `progressScreens` if it uses `showProgress`,
  // because without a progress screen the switch changes nothing visible.
  const buttons: Record<string, [label: string, onPress: () => void]> = {
    [TaskCodes.ARTICLE_PUBLISHED]: ['去下载', shareArticleTemplate],
    [TaskCodes.SMS_TOP_UP]: ['去完成', askToTopUp],
    [TaskCodes.CHECK_SHOP]: ['去校验', showProgress],
    [TaskCodes.CHECK_STAFF]: ['去完善', () => Page.jump('/rn.html?app=StaffManageApp')],
    [TaskCodes.GUIDE_LOGIN_VELORA]: ['去完成', showProgress],
  };
  // A code without an entry falls back to the task's own `url`. For example, `dxcz` gets the
  // message about topping up, while an unlisted code asks the user to configure something at that
  // address.
  const [label, onPress] = buttons[task.novice_task_code] ?? [
    '去完成',
    () => askToConfigure(task.url),
  ];
  return (
    <>
      <View style={styles.fill}>
        {task.article_id ? <HelpArticleScreen id={task.article_id} /> : <LoadEmptyView />}
      </View>
      <TaskFoot task={task} label={label} onPress={onPress} />
    </>
  );
}

/**
 * Only tells the user what to do. The task stays uncompleted after the message is closed.
 */
const askToTopUp = () =>
  void Notification.alert({
    message: '请将短信费用充值到岚拓的账号，充值完成后请联系工作人员',
    okText: '确定',
  });

const local = StyleSheet.create({ page: { flex: 1, backgroundColor: Theme.WHITE } });
