/*
 * Loads the two records behind the statistics tab: the figures of all periods and the retailer's
 * PLUS settings. Each has an endpoint, a group of load actions and a store part made by
 * `loadsRecord`. The figures are stored as they are answered, while the PLUS answer first goes
 * through `toPlusConfig`, which works out the two values that the tab reads.
 */
import { type PeriodFigures, periodFigures } from '#features/workbench/dashboard.ts';
import { alertLoadFailed } from '#shell/services/alert_load_failed.ts';
import { actionGroup, failure, noFields } from '#store/actions.ts';
import { type Answer, allowEmpty, figure, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import type { GuidePeriod } from '../periods';

/**
 * `dateType` is called when the query is built, so the request carries the period chosen at that
 * moment. An empty answer is accepted and counts as a record without figures.
 */
const findStatistics = endpoint<{ dateType: () => GuidePeriod }>(
  null,
  'GET /api/rodoz_areru/statistics_page',
  { query: ({ dateType }) => ({ date_type: dateType() }) },
).answers(allowEmpty(periodFigures, {}));

const plusAnswer = record({
  state: text,
  rights: rows(record({ type: text, ext_config: record({ red_pack_price: figure }) })),
});
type PlusAnswer = Answer<typeof plusAnswer>;

export interface PlusConfig extends PlusAnswer {
  /** Whether the retailer offers PLUS, the paid membership. */
  plus: boolean;
  /** The guide's reward for a new paying member, in yuan. */
  introduce: number;
}

const findPlusConfig = endpoint(null, 'GET /api/plus_member/configs/current.json').answers(
  allowEmpty(plusAnswer, {}),
);

/**
 * Finds the one right that carries the reward and turns its price from cents into yuan: 1250
 * becomes 12.5. Without that right or its price the reward is 0, which the tab takes as no reward
 * to show. PLUS counts as offered only in the state 'online'.
 */
function toPlusConfig(config: PlusAnswer): PlusConfig {
  const right = config.rights.find(({ type }) => type === 'PlusMember::Right::Introduce');
  return {
    ...config,
    plus: config.state === 'online',
    introduce: (right?.ext_config?.red_pack_price ?? 0) / 100,
  };
}

const StatisticsAction = actionGroup({
  // A function, because queries are compared without their functions: each answer holds all periods.
  loadStatistics: (dateType: () => GuidePeriod) => ({ dateType }),
  loadStatisticsDone: (data: PeriodFigures) => ({ data }),
  loadStatisticsFail: failure,
});

const PlusConfigAction = actionGroup({
  loadPlusConfig: noFields,
  // Takes the converted settings, not the raw answer, because `plusConfig` names `toPlusConfig` as
  // its `done` step.
  loadPlusConfigDone: (config: PlusConfig) => ({ config }),
  loadPlusConfigFail: failure,
});

/** The guide's figures of all periods. */
export const statistics = loadsRecord(StatisticsAction, 'Statistics', findStatistics, {
  field: 'data',
  empty: null,
  keepOnLoad: true,
  onFailure: alertLoadFailed,
});

export const plusConfig = loadsRecord(PlusConfigAction, 'PlusConfig', findPlusConfig, {
  field: 'config',
  done: toPlusConfig,
  empty: null,
  keepOnLoad: true,
  onFailure: alertLoadFailed,
});

/**
 * Both records have to be in the store before the tab can load them, so the mini app lists this
 * part.
 */
export const statisticsPart: StorePart = { parts: [statistics, plusConfig] };
