import { GuideStoreActions } from '#features/guide_data/guide_actions.ts';
import { Notification } from '#shell/services/notification.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { requestWorker } from '#store/requests.ts';
import { recordSlice } from '#store/slices.ts';
import type { PeriodFigures } from '../figures';
import type { GuidePeriod } from '../periods';

const { PlusConfigAction, StatisticsAction } = GuideStoreActions;

const findStatistics = endpoint<{ dateType: GuidePeriod }, PeriodFigures>(
  null,
  'GET /api/rodoz_areru/statistics_page',
  { query: ({ dateType }) => ({ date_type: dateType.toLowerCase() }), needs: [] },
);

interface PlusAnswer {
  state?: string;
  rights?: { type?: string; ext_config?: { red_pack_price?: number } }[];
}

export interface PlusConfig extends PlusAnswer {
  /** The retailer has a paid membership. */
  plus: boolean;
  /** What the guide gets for a new paying member, in yuan. */
  introduce: number;
}

const findPlusConfig = endpoint<unknown, PlusAnswer>(
  null,
  'GET /api/plus_member/configs/current.json',
  { needs: [] },
);

function completed(config: PlusAnswer): PlusConfig {
  const right = config.rights?.find((one) => one?.type === 'PlusMember::Right::Introduce');
  return {
    ...config,
    plus: config.state === 'online',
    introduce: (Number(right?.ext_config?.red_pack_price) || 0) / 100,
  };
}

export const tellFailure = () => Notification.alert({ message: '加载失败', okText: '确定' });

/** Figures of all periods, whichever was asked for. */
export const statistics = recordSlice(StatisticsAction, 'Statistics', {
  field: 'data',
  read: ({ data }): PeriodFigures | null => data,
  empty: null,
});

export const plusConfig = recordSlice(PlusConfigAction, 'PlusConfig', {
  field: 'config',
  read: ({ config }): PlusConfig | null => config,
  empty: null,
  keepOnLoad: true,
});

export const statisticsPart: StorePart = {
  reducers: { statistics, plusConfig },
  listeners: [
    requestWorker(StatisticsAction, 'loadStatistics', {
      call: findStatistics,
      failed: tellFailure,
    }),
    requestWorker(PlusConfigAction, 'loadPlusConfig', {
      call: findPlusConfig,
      done: completed,
      failed: tellFailure,
    }),
  ],
};
