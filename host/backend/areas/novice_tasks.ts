/*
 * Lists the starter tasks of an organisation and saves the state of one. `tasksOf` builds the rows
 * from `tasks`, and the PUT changes such a row in place, so the next list shows the new state.
 */
import type { Area, Db } from '../area.ts';
import { paged, refuse, withOrgCheck } from '../area.ts';
import { helpIdAbout } from '../help_texts.ts';

const tasks: [code: string, name: string, url?: string][] = [
  ['jymdxx', '校验门店信息'],
  ['wsygxx', '完善员工信息'],
  ['dgdlhpt', '导购登录平台'],
  ['scshlg', '上传商户LOGO', 'https://velora.sample.test/settings/logo'],
  ['ktwxzfskzh', '开通微信支付收款账户', 'https://velora.sample.test/settings/pay'],
  ['scsyzx', '装修商城首页', 'https://velora.sample.test/mall/home'],
  ['pzxsmshd', '配置线上秒杀活动', 'https://velora.sample.test/mall/flash_sale'],
  ['pzxsljhd', '配置线上领券活动', 'https://velora.sample.test/mall/coupons'],
  ['wkfb', '发布微刊'],
  ['dxcz', '短信充值'],
];

/**
 * Ids follow the order of `tasks`, so reordering changes them. Rows 3 and 7, with ids 1104 and
 * 1108, start as completed.
 */
const tasksOf = (db: Db) =>
  db.table('novice_tasks', () =>
    tasks.map(([novice_task_code, name, url], index) => ({
      id: 1101 + index,
      name,
      novice_task_code,
      state: [3, 7].includes(index) ? 'completed' : 'uncompleted',
      url,
      article_id: helpIdAbout(name),
    })),
  );

export const noviceTasks: Area = withOrgCheck({
  'GET /gbj/api/global_backend/:org/user_novice_tasks.json': ({ query, db }) =>
    paged(tasksOf(db), query),
  'PUT /gbj/api/global_backend/:org/user_novice_tasks/:id': ({ params, body, db }) => {
    const task =
      tasksOf(db).find(({ id }) => String(id) === params.id) ?? refuse(404, '任务不存在');
    // A missing state is refused before the assignment, so the task keeps its old one.
    task.state = body?.user_novice_task?.state ?? refuse(422, '缺少任务状态');
    return task;
  },
});
