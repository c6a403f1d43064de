import type { Region } from '#components/form/regions.ts';
import { CommerceBackendJavaPathV3 } from '#shell/common/api_paths.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { Toast } from '#shell/services/toast.ts';
import { type Answer, type Id, id, isSameId, needed, record, rows, text } from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { createsOnce } from '#store/creates_once.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsRecord } from '#store/loads.ts';
import { isSame, sendMerged } from '#store/old_merged.ts';
import { throwUnsent } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';
import type { Consignee } from '../records';

/** The back-end keeps the names of the regions, the screens their codes. */
const wireConsignee = record({
  id,
  name: text,
  phone: text,
  address: text,
  province: text,
  city: text,
  region: text,
});
type WireConsignee = Answer<typeof wireConsignee>;

/** The regions on the way down from the provinces, of which each has the given code or name. */
async function wayDown(field: 'value' | 'label', wanted: string[]): Promise<Region[]> {
  const china = await import('#components/form/regions.ts');
  let level: Region[] | undefined = china.regions;
  return wanted.flatMap((one) => {
    const found: Region | undefined = level?.find((region) => region[field] === one);
    level = found?.children;
    return found ?? [];
  });
}

export async function toScreen({
  province,
  city,
  region,
  ...rest
}: WireConsignee): Promise<Consignee> {
  const found = await wayDown('label', [province, city, region]);
  // With a name that we don't know the region is asked for when the address is edited.
  return { ...rest, area: found.length === 3 ? found.map(({ value }) => value) : [] };
}

export async function toWire({ area, ...rest }: Consignee): Promise<WireConsignee> {
  const [province, city, region] = await wayDown('value', area);
  if (!province || !city || !region) throw { message: '请重新选择所在地区' };
  return { ...rest, province: province.label, city: city.label, region: region.label };
}

const root = '/:orgCode/eos/consignees';
const fields = ['id', 'name', 'address', 'phone', 'province', 'city', 'region'] as const;
const askAddresses = endpoint<object>(CommerceBackendJavaPathV3, `GET ${root}`).answers(
  rows(wireConsignee),
);
const saved = record({ id: needed(id) });
const postAddress = endpoint<WireConsignee>(CommerceBackendJavaPathV3, `POST ${root}`, {
  body: fields,
}).answers(saved);
const putAddress = endpoint<WireConsignee>(CommerceBackendJavaPathV3, `PUT ${root}/{id}`, {
  body: fields,
}).answers(saved);

export const addresses = loadsRecord(
  'Addresses',
  async (_: object) => Promise.all((await askAddresses({})).map(toScreen)),
  {
    empty: [],
    keepOnLoad: true,
    handlers: {
      SAVE_ADDRESS_DONE: ({ result }, { result: saved }: { result: Consignee }) => ({
        result: result.some(({ id }) => isSameId(id, saved.id))
          ? result.map((one) => (isSameId(one.id, saved.id) ? saved : one))
          : [saved, ...result],
      }),
      DELETE_ADDRESS_DONE: ({ result }, { request }: { request: { id: Id } }) => ({
        result: result.filter(({ id }) => !isSameId(id, request.id)),
      }),
    },
  },
);

const findAddress = async (id?: Id) => {
  const found = (await askAddresses({})).find((one) => isSameId(one.id, id));
  return found && toScreen(found);
};

/** What the form fills in. */
type Details = Omit<Consignee, 'id'>;
export const detailsOf = ({ name, phone, address, area }: Consignee): Details => ({
  name,
  phone,
  address,
  area,
});

const changeAddress = ({ id, before, ...mine }: Details & { id: Id; before: Details }) =>
  sendMerged({
    before,
    mine,
    async read() {
      const found = await findAddress(id);
      if (!found) throw { message: '该地址已被他人删除' };
      return detailsOf(found);
    },
    async send(merged) {
      await putAddress(await toWire({ id, ...merged }));
      return { ...merged, id };
    },
    // Nothing goes to one person at the place of another.
    isWhole: true,
  });

const marksOf = ({ name, phone, address }: Pick<WireConsignee, 'name' | 'phone' | 'address'>) => ({
  name,
  phone,
  address,
});
/** Streets have the same names everywhere. */
const placeText = ({ name, phone, province, city, region, address }: WireConsignee) =>
  `${name} ${phone} ${[...new Set([province, city, region, address])].join('')}`;

const addAddress = createsOnce({
  name: 'consignee',
  send: async (details: Details) => postAddress(await toWire(details)),
  list: async (sent: ReturnType<typeof marksOf>) =>
    (await askAddresses({})).filter((one) => isSame(marksOf(one), sent)),
  idOf: ({ id }) => id!,
  // Who else adds the very same place at this moment has added what was wanted.
  isOnly: true,
  nameOf: placeText,
  nameNew: async (details) => placeText(await toWire(details)),
  keep: marksOf,
  edit: (details, before) => changeAddress({ ...details, before }),
});

export const saveAddress = saves(
  'saveAddress',
  async ({ id, before, ...details }: Consignee & { before?: Details }) =>
    id && before
      ? changeAddress({ ...details, id, before })
      : { ...details, id: (await addAddress(details)).id },
  {
    success: ({ id }) => (id ? '修改成功' : '新建成功'),
    failure: '保存失败',
    tell: Toast.fail,
    renews: [addresses],
  },
);

const removeAddress = endpoint<Consignee>(CommerceBackendJavaPathV3, `DELETE ${root}/{id}`);
export const deleteAddress = saves(
  'deleteAddress',
  async (seen: Consignee) => {
    const found = await findAddress(seen.id).catch(throwUnsent);
    // A colleague may have removed it, or written another place into it.
    if (!found) return;
    if (!sameContent(detailsOf(found), detailsOf(seen))) {
      throw { message: '该地址刚刚被他人修改，请核对后再删除', isOutdated: true };
    }
    await removeAddress(seen);
  },
  { success: '删除成功', failure: '删除失败', tell: Toast.fail, renews: [addresses] },
);

export const addressesPart: StorePart = { parts: [addresses, saveAddress, deleteAddress] };
