import type { Area, Db } from '../area.ts';
import { checkOrg, paged } from '../area.ts';
import { day } from '../chance.ts';

const tasksOf = (db: Db) =>
  db.table('share_tasks', () =>
    [
      ['新客奶粉试用装分享', 0],
      ['纸尿裤囤货季海报', 1],
      ['会员日直播预告', 3],
      ['辅食课堂第二期', 6],
    ].map(([name, days], index) => ({
      id: 4001 + index,
      name,
      state: 'going',
      alert: true,
      begin_date: day(-10 - index),
      end_date: day(Number(days)),
    })),
  );

export const shareTasks: Area = {
  'GET /api/vireon/:org/share/staff_tasks.json': ({ params, query, db }) => {
    checkOrg(params.org, db);
    return paged(
      tasksOf(db).filter(
        ({ state, alert }) =>
          state === (query.state ?? state) && String(alert) === (query.alert ?? String(alert)),
      ),
      query,
    );
  },
};
