import { HelpArticleScreen } from '#apps/learning/help_articles/HelpArticleScreen.tsx';
import { helpArticle } from '#apps/learning/help_articles/help_articles.ts';
import { BackButton } from '#components/bars/BackButton.tsx';
import { type NoviceTask, noviceTasksPart } from '#features/novice_tasks/novice_tasks.ts';
import { shopRecordsPart } from '#features/shop_records/shop_records.ts';
import { staffRecordsPart } from '#features/staff_records/staff_records.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { BackHandler } from '#shell/services/device.ts';
import { NoviceTaskCourse } from './screens/NoviceTaskCourse';
import { NoviceTaskHome } from './screens/NoviceTaskHome';

/** Parses the task that a link carries as JSON. A missing or invalid task becomes an empty record. */
function linkedTask(text?: string): Partial<NoviceTask> {
  try {
    return JSON.parse(text || '{}') ?? {};
  } catch {
    return {};
  }
}

/** Leads a new retailer's boss through setting up the platform. */
export default miniApp({
  parts: [noviceTasksPart, helpArticle, shopRecordsPart, staffRecordsPart],
  scenes: ({ params }) => {
    const task = linkedTask(params.item);
    const isLinked = !!task.id;
    return [
      { key: 'home', title: '新手任务', screen: NoviceTaskHome },
      {
        key: 'course',
        title: '操作说明',
        screen: NoviceTaskCourse,
        props: { task },
        initial: isLinked,
        // There is no list below a linked task, so its back button leaves the mini app.
        left: isLinked ? <BackButton onPress={BackHandler.exitApp} /> : undefined,
      },
      { key: 'article', title: '详情', screen: HelpArticleScreen },
    ];
  },
});
