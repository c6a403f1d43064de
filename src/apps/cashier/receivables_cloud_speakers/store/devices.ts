import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import type { Page, Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import { type Answer, type Id, page, record, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** A speaker that announces the payments of one payment code. */
const speakerDevice = record({
  shop_name: text,
  /** Number of the payment code. */
  payment_num: text,
  /** Number of the speaker. */
  device_code: text,
});
export type SpeakerDevice = Answer<typeof speakerDevice>;

interface DeviceQuery {
  org_code: string;
  /** The shop. Empty for all shops. */
  shop_id?: Id | null;
}

const ofShop = ({ org_code, shop_id = null }: DeviceQuery) => ({ org_code, shop_id });
const answered = fields<Page<SpeakerDevice>>('records', 'total');

export const DeviceAction = actionGroup({
  ...listActions(
    'Device',
    ofShop,
    (query: DeviceQuery & { page: number }) => query,
    answered,
    failure,
  ),
  loadMoreDeviceFail: failure,
});

const queryDevices = endpoint<DeviceQuery & Paging>(UnipayBackendApiPath, 'GET api/velora/device', {
  query: ['org_code', 'shop_id', 'page', 'limit'],
}).answers(page(speakerDevice));

export const speakers = loadsList(DeviceAction, 'Device', queryDevices, { pageSize: 10 });
