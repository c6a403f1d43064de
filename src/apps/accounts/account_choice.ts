import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { GlobalBackendApiPath } from '#shell/common/api_paths.ts';
import { useBlockScene } from '#shell/router/hooks.tsx';
import { failureReason } from '#shell/services/http.ts';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { asReceived, type Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

/** "partner" for the accounts of distributors, anything else for those of retailers. */
export type RealmType = string | undefined;

/** An action for the host app, which gets it exactly as the back-end sent it. */
const hostAction = asReceived();
const chooseRetailerAccount = endpoint<{ id: Id }>(
  null,
  'POST /velora_mobile/choose_retailer.json',
  { body: ({ id }) => ({ user_id: id }) },
).answers(hostAction);
const choosePartnerAccount = endpoint<{ id: Id }>(
  GlobalBackendApiPath,
  'POST /auth/tp/choose_employee',
  { body: ({ id }) => ({ employee_id: id }) },
).answers(hostAction);

/** Calls that change the signed-in account. Each answer is an action for the host app. */
export const AccountChoiceApi = {
  /** Signs in with an account of a retailer or, for "partner", of a distributor. */
  chooseRetailer: (realmType: RealmType, id: Id) =>
    realmType === 'partner' ? choosePartnerAccount({ id }) : chooseRetailerAccount({ id }),
  refresh: endpoint<void>(null, 'POST /velora_mobile/refresh_login_info.json').answers(hostAction),
  logout: endpoint<void>(null, 'POST /velora_mobile/half_logout.json').answers(hostAction),
};

/**
 * Returns a press handler that sends `call` and passes the answer to the host app. `failure` is the
 * message for errors without a text of their own.
 */
export function useAccountChange<Args extends unknown[]>(
  call: (...args: Args) => Promise<unknown>,
  failure: string,
) {
  const [change, isChanging] = useAsyncAction(async (...args: Args) => {
    Toast.loading();
    try {
      // `processAction` also hides the toast.
      Page.processAction(await call(...args));
    } catch (error) {
      Toast.info(failureReason(error) || failure, 1);
    }
  });
  useBlockScene(isChanging);
  return change;
}
