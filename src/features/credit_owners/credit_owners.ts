import { VeloraGlobalBackendApiPath } from '#shell/common/api_paths.ts';
import {
  type Answer,
  flag,
  type Id,
  id,
  ifTold,
  isSameId,
  needed,
  or,
  page,
  record,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { createsOnce } from '#store/creates_once.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { isSame, sendMerged } from '#store/old_merged.ts';
import { throwUnsent } from '#store/old_once.ts';
import { saves } from '#store/saves.ts';

/** A person whose credit a bank is to check before it lends to the retailer. */
const ownerFields = {
  id: needed(id),
  name: text,
  phone: text,
  credit_status: text,
  /** The main legal person; not every back-end tells. */
  main_corporate: or(flag, undefined),
  /** The bank. */
  funder_code: text,
  /** Set once the identity card is recorded. */
  id_card_state: flag,
  user_id: id,
  collect_task_id: id,
  /** What invites the person in WeChat. */
  share_link_params: record({
    type: ifTold,
    title: ifTold,
    description: ifTold,
    thumb_image: ifTold,
    url: ifTold,
  }),
};
const creditOwner = record(ownerFields);
export type CreditOwner = Answer<typeof creditOwner>;

interface OfOrg {
  org_code: string;
}
interface NewOwner extends OfOrg {
  name: string;
  phone: string;
}

const queryOwners = endpoint<OfOrg>(
  VeloraGlobalBackendApiPath,
  'GET collect/owner/{org_code}.json',
).answers(page(creditOwner));
const postOwner = endpoint<NewOwner>(
  VeloraGlobalBackendApiPath,
  'POST collect/owner/{org_code}.json',
  { body: ({ name, phone }) => ({ owner_material: { name, phone } }) },
).answers(record({ ...ownerFields, name: needed(text) }));
const putOwner = endpoint<NewOwner & { id: Id }>(
  VeloraGlobalBackendApiPath,
  'PUT collect/owner/{org_code}/{id}.json',
  { body: ['name', 'phone'] },
);
const deleteOwner = endpoint<OfOrg & { id: Id }>(
  VeloraGlobalBackendApiPath,
  'DELETE collect/owner/{org_code}/{id}.json',
);

const listOwners = async (query: OfOrg) => (await queryOwners(query)).records;

export const creditOwners = loadsList('CreditOwners', queryOwners, {
  as: 'credit',
  // The list is right also when it can't be renewed.
  handlers: {
    ADD_CREDIT_OWNER_DONE: ({ records }, { result }: { result: CreditOwner }) => ({
      records: [...records, result],
    }),
    UPDATE_CREDIT_OWNER_DONE: (
      { records },
      { request: { id, name, phone } }: { request: OwnerChange },
    ) => ({
      records: records.map((one) => (isSameId(one.id, id) ? { ...one, name, phone } : one)),
    }),
    REMOVE_CREDIT_OWNER_DONE: ({ records }, { request }: { request: { id: Id } }) => ({
      records: records.filter(({ id }) => !isSameId(id, request.id)),
    }),
  },
});

const ownerText = ({ name, phone }: Pick<NewOwner, 'name' | 'phone'>) => `${name}(${phone})`;

const addOwner = createsOnce({
  name: 'credit_owner',
  send: postOwner,
  subjectOf: ({ org_code }) => org_code,
  list: async ({ org_code, phone }: NewOwner) =>
    (await listOwners({ org_code })).filter((one) => one.phone === phone),
  isOnly: (one, { name }) => isSame(one.name, name),
  nameOf: ownerText,
  nameNew: ownerText,
  edit: (owner, before) => changeOwner({ ...owner, before }),
});

export const addCreditOwner = saves(
  'addCreditOwner',
  async (request: NewOwner) => {
    const owner = await addOwner(request);
    return { ...owner, name: request.name, phone: request.phone };
  },
  {
    running: '正在创建...',
    failure: '创建失败',
    renews: [creditOwners],
  },
);
interface OwnerChange extends NewOwner {
  id: Id;
  before: NewOwner;
}
const changeOwner = ({ id, before, ...mine }: OwnerChange) =>
  sendMerged<NewOwner, unknown>({
    before,
    mine,
    async read() {
      const { org_code } = mine;
      const found = (await listOwners({ org_code })).find((one) => isSameId(one.id, id));
      if (!found) throw { message: '该授信人已被他人删除' };
      return { org_code, name: found.name, phone: found.phone };
    },
    send: (owner) => putOwner({ id, ...owner }),
    // Together they are one person.
    isWhole: true,
  });

export const updateCreditOwner = saves('updateCreditOwner', changeOwner, {
  running: '正在保存...',
  failure: '保存失败',
  renews: [creditOwners],
});

/** A colleague may have put somebody else in the place of the one whom the user was asked about. */
async function removeOwner({ name, phone, ...owner }: NewOwner & { id: Id }) {
  const found = (await listOwners(owner).catch(throwUnsent)).find(({ id }) =>
    isSameId(id, owner.id),
  );
  if (found && (found.name !== name || found.phone !== phone)) {
    throw {
      message: `${name}的信息刚刚被他人改为${found.name}(${found.phone})，没有删除`,
      isOutdated: true,
    };
  }
  return deleteOwner(owner);
}
export const removeCreditOwner = saves('removeCreditOwner', removeOwner, {
  running: '正在删除...',
  failure: '删除失败',
  renews: [creditOwners],
});

/** Their list and what changes it. */
export const creditOwnersPart: StorePart = {
  parts: [creditOwners, addCreditOwner, updateCreditOwner, removeCreditOwner],
};
