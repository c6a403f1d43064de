import { VeloraGlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { Notification } from '#shell/services/notification.ts';
import {
  type Answer,
  flag,
  type Id,
  id,
  optionalText,
  or,
  page,
  record,
  required,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

/** A person whose credit a bank is to check before it lends to the retailer. */
const creditOwner = record({
  id: required(id),
  name: text,
  phone: text,
  credit_status: text,
  /** Whether this is the main legal person. Missing where the back-end doesn't say. */
  main_corporate: or(flag, undefined),
  /** The bank. */
  funder_code: text,
  /** Set once the identity card is recorded. */
  id_card_state: flag,
  user_id: id,
  collect_task_id: id,
  /** The link that invites the person in WeChat. */
  share_link_params: record({
    type: optionalText,
    title: optionalText,
    description: optionalText,
    thumb_image: optionalText,
    url: optionalText,
  }),
});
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
).answers(creditOwner);
const putOwner = endpoint<NewOwner & { id: Id }>(
  VeloraGlobalBackendApiPath,
  'PUT collect/owner/{org_code}/{id}.json',
  { body: ['name', 'phone'] },
);
const deleteOwner = endpoint<OfOrg & { id: Id }>(
  VeloraGlobalBackendApiPath,
  'DELETE collect/owner/{org_code}/{id}.json',
);

export const creditOwners = loadsList('CreditOwners', queryOwners, { as: 'credit' });

const showMessage = (message: string) => void Notification.alert({ message, okText: '确定' });

export const addCreditOwner = saves(
  'addCreditOwner',
  // The form's name and phone are kept: the answer may lack them.
  async ({ org_code, name, phone }: NewOwner) => ({
    ...(await postOwner({ org_code, name, phone })),
    name,
    phone,
  }),
  { running: '正在创建...', failure: '创建失败', showError: showMessage, renews: [creditOwners] },
);
export const updateCreditOwner = saves('updateCreditOwner', putOwner, {
  running: '正在保存...',
  failure: '保存失败',
  showError: showMessage,
  renews: [creditOwners],
});
export const removeCreditOwner = saves('removeCreditOwner', deleteOwner, {
  running: '正在删除...',
  failure: '删除失败',
  showError: showMessage,
  renews: [creditOwners],
});

/** The list of persons, and the requests that change it. */
export const creditOwnersPart: StorePart = {
  parts: [creditOwners, addCreditOwner, updateCreditOwner, removeCreditOwner],
};
