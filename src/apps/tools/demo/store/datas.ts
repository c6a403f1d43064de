import dayjs from 'dayjs';
import { Utils } from '#shell/common/utils.ts';
import { actionGroup, failure, fields, recordActions } from '#store/actions.ts';
import { loadsList } from '#store/loads.ts';

/** A sample row. The list shows only `date` and `data3`. */
export interface DemoDataRow {
  /** The day as "MM-DD". */
  date: string;
  data1: number;
  data2: number;
  data3: number;
  data4: number;
}

export const DataActions = actionGroup({
  ...recordActions('Datas', {
    query: fields<{ q?: number }>('q'),
    done: fields('records', 'total'),
    fail: failure,
  }),
  loadMoreDatas: fields<{ page: number; q?: number }>('page', 'q'),
  loadMoreDatasDone: fields('page', 'records', 'total'),
  loadMoreDatasFail: failure,
});

const rows = Array.from(
  { length: 50 },
  (_, daysAgo): DemoDataRow => ({
    date: dayjs().subtract(daysAgo, 'day').format('MM-DD'),
    data1: 10000 * Math.random(),
    data2: 0.5 - Math.random(),
    data3: 0.5 - Math.random(),
    data4: Math.random(),
  }),
);

interface Query {
  page: number;
  limit: number;
  /** Leaves out rows with a smaller `data3`. A negative number makes the request fail. */
  q?: number;
}

/** A sample API that answers after a second. */
export const DataApi = {
  async query({ page, limit, q }: Query) {
    await Utils.delay(1000);
    if (q !== undefined && q < 0) throw new Error('参数错误');
    const matches = rows.filter(({ data3 }) => q === undefined || data3 >= q);
    return { records: matches.slice((page - 1) * limit, page * limit), total: matches.length };
  },
};

export const datas = loadsList(DataActions, 'Datas', DataApi.query, {
  // `loadMoreDatasDone` needs the page too. The other Done actions leave it out.
  done: (answer, { page }) => ({ page, ...answer }),
});
