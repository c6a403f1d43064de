import type { Region } from '#components/form/regions.ts';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { Toast } from '#shell/services/toast.ts';
import {
  type Answer,
  allowEmpty,
  type Id,
  id,
  isSameId,
  record,
  rows,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import type { SagaSteps } from '#store/listener.ts';
import { loadsRecord, reloadIfLoaded } from '#store/loads.ts';
import { saves } from '#store/saves.ts';
import { on } from '#store/slices.ts';
import type { Consignee } from '../order_records';

/** An address as the back-end stores it, with the names of its regions. Screens use the codes of the regions. */
const wireConsignee = record({
  id,
  name: text,
  phone: text,
  address: text,
  province: text,
  city: text,
  /** The district. */
  region: text,
});
type WireConsignee = Answer<typeof wireConsignee>;

/**
 * Finds a province, its city and its district by their codes (`value`) or names (`label`). Returns an empty list if one
 * of them is unknown.
 */
async function findRegions(by: 'value' | 'label', codesOrNames: string[]): Promise<Region[]> {
  // The table is large, so it isn't loaded at the start of the mini app.
  const { regions } = await import('#components/form/regions.ts');
  const found: Region[] = [];
  let candidates: Region[] | undefined = regions;
  for (const codeOrName of codesOrNames) {
    const region: Region | undefined = candidates?.find((one) => one[by] === codeOrName);
    if (!region) return [];
    found.push(region);
    candidates = region.children;
  }
  return found;
}

export async function fromWire({
  province,
  city,
  region,
  ...consignee
}: WireConsignee): Promise<Consignee> {
  // With an unknown region the area is empty, and the user has to choose it when editing the address.
  const regions = await findRegions('label', [province, city, region]);
  return { ...consignee, area: regions.map(({ value }) => value) };
}

export async function toWire({ area, ...consignee }: Consignee): Promise<WireConsignee> {
  const [province, city, region] = await findRegions('value', area);
  if (!province || !city || !region) throw { message: '请重新选择所在地区' };
  return { ...consignee, province: province.label, city: city.label, region: region.label };
}

const addressesPath = '/:orgCode/eos/consignees';
const fields = ['id', 'name', 'address', 'phone', 'province', 'city', 'region'] as const;
const getAddresses = endpoint<object>(CommerceBackendJavaPathV3, `GET ${addressesPath}`).answers(
  rows(wireConsignee),
);
const savedAddress = allowEmpty(record({ id }), {});
const postAddress = endpoint<WireConsignee>(CommerceBackendJavaPathV3, `POST ${addressesPath}`, {
  body: fields,
}).answers(savedAddress);
const putAddress = endpoint<WireConsignee>(CommerceBackendJavaPathV3, `PUT ${addressesPath}/{id}`, {
  body: fields,
}).answers(savedAddress);

export const saveAddress = saves(
  'saveAddress',
  async (address: Consignee): Promise<Consignee> => {
    const { id = address.id } = await (address.id ? putAddress : postAddress)(
      await toWire(address),
    );
    return { ...address, id };
  },
  {
    success: (sentAddress) => (sentAddress.id ? '修改成功' : '新建成功'),
    hasTick: true,
    failure: '保存失败',
    showError: Toast.fail,
    // Without its id, a new address can't be put into the list.
    onSuccess: ({ id }) => (id ? undefined : reloadAddresses()),
    onFailure: reloadAddresses,
  },
);

export const deleteAddress = saves(
  'deleteAddress',
  endpoint<{ id: Id }>(CommerceBackendJavaPathV3, `DELETE ${addressesPath}/{id}`),
  {
    success: '删除成功',
    hasTick: true,
    failure: '删除失败',
    showError: Toast.fail,
    onFailure: reloadAddresses,
  },
);

type Addresses = { result: Consignee[] };
export const addresses = loadsRecord(
  'Addresses',
  async (_: object) => Promise.all((await getAddresses({})).map(fromWire)),
  {
    empty: [],
    keepOnLoad: true,
    handlers: [
      on(
        saveAddress.actions.saveAddressDone,
        ({ result }: Addresses, { result: saved, request }) => {
          if (request.id) {
            return { result: result.map((one) => (isSameId(one.id, request.id) ? saved : one)) };
          }
          return saved.id ? { result: [saved, ...result] } : {};
        },
      ),
      on(deleteAddress.actions.deleteAddressDone, ({ result }: Addresses, { request }) => ({
        result: result.filter(({ id }) => !isSameId(id, request.id)),
      })),
    ],
  },
);

/** Loads the list again. After a lost answer the address may have been saved. */
function* reloadAddresses(): SagaSteps {
  yield* reloadIfLoaded(addresses);
}

export const addressesPart: StorePart = { parts: [addresses, saveAddress, deleteAddress] };
