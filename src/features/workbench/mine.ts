import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { failureOrDefault } from '#shell/failure_text.ts';
import { actionGroup, fields, recordActions, withType } from '#store/actions.ts';
import { type Answer, allowEmpty, figure, record, text, withDefault } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { requestListener } from '#store/requests.ts';

const bossStatistic = record({
  special_package_count: withDefault(figure, 0),
  qfb: withDefault(figure, 0),
  purchase_count: withDefault(figure, 0),
  view_count: withDefault(figure, 0),
});
type BossStatistic = Answer<typeof bossStatistic>;

/** The signed-in user as a member, and their retailer. */
const staffsInfo = record({
  /** `avatar` is an address. */
  member: record({ avatar: text }),
  /**
   * `logo` is a content id or an address. With the `sms_gateway_type` "platform" the retailer can buy text messages.
   */
  retailer: record({ logo: text, sms_gateway_type: text }),
});
export type StaffsInfo = Answer<typeof staffsInfo>;

export const MineActions = actionGroup({
  ...recordActions('Mine', {
    query: (payload: { org_code?: string }) => ({ payload }),
    done: (payload: { result: BossStatistic }) => ({ payload }),
  }),
  /** Loads the `staffsInfo` by the user's phone number. `code` is that of the organisation, and isn't sent. */
  getStaffsLogo: withType(
    'GETSTAFFSLOGO',
    fields<{ phone: string; code: string }>('phone', 'code'),
  ),
  getStaffsLogoDone: withType('GETSTAFFSLOGO_DONE', (result: StaffsInfo) => ({ result })),
  getStaffsLogoFail: withType('GETSTAFFSLOGO_FAIL', fields<{ error: string }>('error')),
});

export const BossStatisticApi = {
  get: endpoint<{ org_code?: string }>(GlobalBackendApiPath, 'GET /velora/statistic.json', {
    query: ['org_code'],
  }).answers(bossStatistic),
};

const queryStaffsInfo = endpoint<{ phone: string }>(
  null,
  'GET /staffs/query_member_and_retailer.json',
  { query: ['phone'] },
  // A user who isn't a member may get no record.
).answers(allowEmpty(staffsInfo, {}));

export const watchGetStaffsLogo = requestListener(MineActions, 'getStaffsLogo', {
  call: queryStaffsInfo,
});

/** A counter of the personal page. */
interface MineOption {
  label: string;
  /** The field of the answer that holds the number. */
  value: keyof BossStatistic;
  number: number;
  /** The key of the scene that a press opens. Empty if the counter can't be pressed. */
  url: string;
}
const options: readonly MineOption[] = [
  { label: '产品包', value: 'special_package_count', number: 0, url: 'productionBundle' },
  { label: '栖枫币', value: 'qfb', number: 0, url: '' },
  { label: '已购买', value: 'purchase_count', number: 0, url: '' },
  { label: '最近浏览', value: 'view_count', number: 0, url: '' },
];

/** Adds the loaded numbers to the counters. */
function withNumbers({ payload }: { payload: { result: BossStatistic } }) {
  return {
    tranOptions: options.map((option) => ({
      ...option,
      number: payload.result[option.value],
    })),
  };
}

/** The handlers of a slice that keeps `staffsInfo`. */
export const staffsInfoHandlers = {
  GETSTAFFSLOGO: () => ({ refreshing: true, error: null }),
  GETSTAFFSLOGO_DONE: (_: unknown, { result }: { result: StaffsInfo }) => ({
    loaded: true,
    refreshing: false,
    staffsInfo: result,
  }),
  GETSTAFFSLOGO_FAIL: (_: unknown, { error }: { error: string }) => ({
    loading: false,
    loaded: false,
    refreshing: false,
    error: failureOrDefault(error),
  }),
};

const getStatistic = ({ payload }: { payload: { org_code?: string } }) =>
  BossStatisticApi.get(payload ?? {});

export const mine = loadsRecord(MineActions, 'Mine', getStatistic, {
  keepOnLoad: true,
  done: (result) => ({ result }),
  read: ({ payload }) => payload.result,
  initialFields: {
    /** The counters before their numbers are loaded. */
    options,
    /** The counters with the loaded numbers. */
    tranOptions: undefined as MineOption[] | undefined,
    staffsInfo: {} as StaffsInfo,
  },
  handlers: {
    LOAD_MINE_DONE: (_, action) => withNumbers(action),
    REFRESH_MINE_DONE: (_, action) => withNumbers(action),
    ...staffsInfoHandlers,
  },
});

export const minePart: StorePart = { parts: [mine], listeners: [watchGetStaffsLogo] };
