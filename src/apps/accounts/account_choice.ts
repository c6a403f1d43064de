import { Toast } from '../../components/Toast';
import { GlobalBackendApiPath } from '../../shell/common/api_paths';
import { asRequestError } from '../../shell/services/http';
import { Page } from '../../shell/services/page';
import { endpoint } from '../../store/endpoint';

/** "partner" for the accounts of distributors; anything else stands for those of retailers. */
export type RealmType = string | undefined;
type AccountId = string | number;

const chooseUser = endpoint<{ id: AccountId }>(null, 'POST /velora_mobile/choose_retailer.json', {
  body: ({ id }) => ({ user_id: id }),
});
const chooseEmployee = endpoint<{ id: AccountId }>(
  GlobalBackendApiPath,
  'POST /auth/tp/choose_employee',
  { body: ({ id }) => ({ employee_id: id }) },
);

/** Calls that change who is signed in. Each answers with what the host has to do. */
export const AccountChoiceApi = {
  chooseRetailer: (realmType: RealmType, id: AccountId) =>
    realmType === 'partner' ? chooseEmployee({ id }) : chooseUser({ id }),
  refresh: endpoint<void>(null, 'POST /velora_mobile/refresh_login_info.json'),
  logout: endpoint<void>(null, 'POST /velora_mobile/half_logout.json'),
};

/** Has the host do what the call answers. `failure` is told where an error has no message. */
export async function changeAccount(call: Promise<unknown>, failure: string) {
  Toast.loading();
  try {
    Page.processAction(await call);
  } catch (error) {
    Toast.info(asRequestError(error).message || failure, 1);
  }
}
