import { removeUnsupported } from '#components/rich_text/share_text.ts';
import type { ShareParamsType } from '#features/share_tasks/constants.ts';
import type { ShareTask } from '#features/share_tasks/records.ts';
import type { FieldName } from './task_fields';

/** A rule for tasks, with the message for a task that breaks it, and the field to correct. */
type Rule = [field: FieldName, message: string, isBroken: (task: ShareTask) => unknown];

/** The form holds figures as texts: "0" is valid, an empty text is not. */
const isValidFigure = (figure?: number | string | null) => !!figure && Number(figure) >= 0;
const VISITS_NOT_COUNTED = '不统计访问数据，无法支持发放奖励，请调整发放奖励策略或调整分享内容';

/** Drafts must keep these rules too, because their list shows the name and the dates. */
const draftRules: Rule[] = [
  ['name', '请填写任务名称', ({ name }) => !name?.trim()],
  ['begin_date', '任务的结束时间不能小于任务的开始时间', (task) => task.end_date < task.begin_date],
];
const taskRules: Rule[] = [
  // Saving removes emoji, so that a text of emoji alone counts as empty.
  ['share_text', '请填写分享文本', ({ share_text }) => !removeUnsupported(share_text ?? '').trim()],
  [
    'targets.shop_ids',
    '请选择指定的门店',
    ({ target_type, targets }) => target_type === 'shop_staffs' && !targets.shop_ids?.length,
  ],
  [
    'reward_config.condition',
    '请填写有效的访问会员数',
    ({ enable_reward, reward_config }) => enable_reward && !isValidFigure(reward_config?.condition),
  ],
  [
    'reward_config.amount',
    '请填写有效的奖励金额',
    ({ enable_reward, reward_config }) => enable_reward && !isValidFigure(reward_config?.amount),
  ],
];

const imagesOf = ({ share_params }: ShareTask) => share_params.images ?? [];
/** Pictures of the type "image" are shared without the code that counts visits. */
const countsVisits = ({ type }: { type: string }) => type !== 'image';

const contentRules: Record<ShareParamsType, Rule[]> = {
  image: [
    ['share_params.images', '请至少添加一个图片素材', (task) => imagesOf(task).length === 0],
    ['share_params.images', '最多选取9张图片', (task) => imagesOf(task).length > 9],
    [
      'share_params.images',
      `分享内容包括活动海报${VISITS_NOT_COUNTED}`,
      (task) => task.enable_reward && !imagesOf(task).some(countsVisits),
    ],
  ],
  video: [
    ['enable_reward', `分享内容为视频${VISITS_NOT_COUNTED}`, ({ enable_reward }) => enable_reward],
    ['share_params.video', '请添加一个视频', ({ share_params }) => !share_params.video?.source_url],
  ],
  activity: [
    [
      'share_params.activity',
      '请添加一个小程序页面',
      ({ share_params }) => !share_params.activity?.model_type,
    ],
  ],
  micro: [
    ['enable_reward', `分享内容为微刊${VISITS_NOT_COUNTED}`, ({ enable_reward }) => enable_reward],
    ['share_params.micro', '请填写微刊链接', ({ share_params }) => !share_params.micro?.link],
    [
      'share_params.micro',
      '请填写微刊的内容名称',
      ({ share_params }) => !share_params.micro?.title,
    ],
    [
      'share_params.micro',
      '请添加一个微刊的分享图片',
      ({ share_params }) => !share_params.micro?.image_url,
    ],
  ],
};

/** Finds the first rule that a task breaks. With `execute` the task goes to the staff, otherwise it becomes a draft. */
export function findFault(task: ShareTask, { execute }: { execute: boolean }) {
  const rules = execute
    ? [...draftRules, ...taskRules, ...contentRules[task.share_params_type]]
    : draftRules;
  const brokenRule = rules.find(([, , isBroken]) => isBroken(task));
  if (!brokenRule) return undefined;
  const [field, message] = brokenRule;
  return { field, message };
}
