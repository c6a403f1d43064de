import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import { type Answer, type Id, page, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

const speakerDevice = record({
  shop_name: text,
  /** Number of the payment code that the speaker is bound to. */
  payment_num: text,
  /** Number of the speaker. */
  device_code: text,
});
export type SpeakerDevice = Answer<typeof speakerDevice>;

interface DeviceQuery {
  org_code: string;
  /** Without a shop the speakers of all shops are loaded. */
  shop_id?: Id | null;
}

export const DeviceAction = actionGroup({
  ...listActions('Device', {
    query: ({ org_code, shop_id = null }: DeviceQuery) => ({ org_code, shop_id }),
    nextPage: (query: DeviceQuery & { page: number }) => query,
    done: fields<Page<SpeakerDevice>>('records', 'total'),
    fail: failure,
  }),
  loadMoreDeviceFail: failure,
});

const queryDevices = endpoint<DeviceQuery & Paging>(UnipayBackendApiPath, 'GET api/velora/device', {
  query: ['org_code', 'shop_id', 'page', 'limit'],
}).answers(page(speakerDevice));

export const speakers = loadsList(DeviceAction, 'Device', queryDevices, { pageSize: 10 });
