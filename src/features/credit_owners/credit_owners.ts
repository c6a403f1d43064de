import { VeloraGlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { Notification } from '#shell/services/notification.ts';
import {
  type Answer,
  allowEmpty,
  flag,
  type Id,
  id,
  optionalText,
  page,
  record,
  required,
  text,
} from '#store/answer.ts';
import type { StorePart } from '#store/create_store.ts';
import { endpoint } from '#store/endpoint.ts';
import { loadsList } from '#store/loads.ts';
import { saves } from '#store/saves.ts';

/** The link that invites a person in WeChat. */
const shareLink = record({
  type: optionalText,
  title: optionalText,
  description: optionalText,
  thumb_image: optionalText,
  url: optionalText,
});

/** A person who was just created. The answer may lack all other fields. */
const createdOwner = record({ share_link_params: shareLink });
export type CreatedOwner = Answer<typeof createdOwner>;

/** A person whose credit a bank checks before it lends money to the retailer. */
const creditOwner = record({
  id: required(id),
  name: text,
  phone: text,
  credit_status: text,
  /** Whether this is the main legal person. */
  main_corporate: flag,
  /** Code of the bank. */
  funder_code: text,
  /** Set once the identity card is recorded. */
  id_card_state: flag,
  user_id: id,
  collect_task_id: id,
  share_link_params: shareLink,
});
export type CreditOwner = Answer<typeof creditOwner>;

interface OrgParams {
  org_code: string;
}
interface NewOwner extends OrgParams {
  name: string;
  phone: string;
}

const queryOwners = endpoint<OrgParams>(
  VeloraGlobalBackendApiPath,
  'GET collect/owner/{org_code}.json',
).answers(page(creditOwner));
const postOwner = endpoint<NewOwner>(
  VeloraGlobalBackendApiPath,
  'POST collect/owner/{org_code}.json',
  { body: ({ name, phone }) => ({ owner_material: { name, phone } }) },
).answers(allowEmpty(createdOwner, {}));
const putOwner = endpoint<NewOwner & { id: Id }>(
  VeloraGlobalBackendApiPath,
  'PUT collect/owner/{org_code}/{id}.json',
  { body: ['name', 'phone'] },
);
const deleteOwner = endpoint<OrgParams & { id: Id }>(
  VeloraGlobalBackendApiPath,
  'DELETE collect/owner/{org_code}/{id}.json',
);

export const creditOwners = loadsList('CreditOwners', queryOwners, { sliceName: 'credit' });

const showMessage = (message: string) => void Notification.alert({ message, okText: '确定' });

export const addCreditOwner = saves('addCreditOwner', postOwner, {
  running: '正在创建...',
  failure: '创建失败',
  showError: showMessage,
  reloads: [creditOwners],
});
export const updateCreditOwner = saves('updateCreditOwner', putOwner, {
  running: '正在保存...',
  failure: '保存失败',
  showError: showMessage,
  reloads: [creditOwners],
  becomes: ({ name, phone }) => ({ name, phone }),
});
export const removeCreditOwner = saves('removeCreditOwner', deleteOwner, {
  running: '正在删除...',
  failure: '删除失败',
  showError: showMessage,
  reloads: [creditOwners],
  becomes: () => null,
});

/** Lists, creates, edits and removes the persons whose credit a bank checks. */
export const creditOwnersPart: StorePart = {
  parts: [creditOwners, addCreditOwner, updateCreditOwner, removeCreditOwner],
};
