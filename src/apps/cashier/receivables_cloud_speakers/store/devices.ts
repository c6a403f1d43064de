import { UnipayBackendApiPath } from '#shell/common/api_paths.ts';
import type { Paging } from '#shell/common/page.ts';
import { actionGroup, failure, fields, listActions } from '#store/actions.ts';
import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';

/** A speaker that announces the payments to one payment code of a shop. */
export interface SpeakerDevice {
  shop_name: string;
  /** Number of the payment code. */
  payment_num: string;
  /** The speaker's own number. */
  device_code: string;
}

interface DeviceQuery {
  org_code: string;
  /** None stands for all shops. */
  shop_id?: Id | null;
}

interface DevicePage {
  records: SpeakerDevice[];
  total: number;
}

const asked = ({ org_code, shop_id = null }: DeviceQuery) => ({ org_code, shop_id });
const answered = fields<DevicePage>('records', 'total');

export const DeviceAction = actionGroup({
  ...listActions(
    'Device',
    asked,
    (query: DeviceQuery & { page: number }) => query,
    answered,
    failure,
  ),
  loadMoreDeviceFail: failure,
});

export const queryDevices = endpoint<DeviceQuery & Paging, DevicePage>(
  UnipayBackendApiPath,
  'GET api/velora/device',
  { query: ['org_code', 'shop_id', 'page', 'limit'], needs: ['records', 'total'] },
);

export const device = loadsList(DeviceAction, 'Device', queryDevices, { pageSize: 10 });
