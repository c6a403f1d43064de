/*
 * Lists the retailer's receiving accounts in pages and saves the pressed one for the shop in
 * `shop_id`. A press goes from the row through `choose` to `setAccount`, together with the `info`
 * that the store kept from the list of shops. `AccountRow` decides which accounts show and which
 * can be pressed.
 */
import { useCallback } from 'react';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { accountInfo } from '#features/shop_records/shop_records.ts';
import { useLatestCallback } from '#shell/common/use_latest_callback.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { type ReceivingAccount, receivingAccounts, setAccount } from '../store/shop_manage';

interface ReceiveAccountPickerProps {
  shop_id: Id;
}

/** Chooses the account that receives a shop's payments. */
export function ReceiveAccountPicker({ shop_id }: ReceiveAccountPickerProps) {
  const org_code = useLaunch().staff.org.code;
  const [save] = useSaving(setAccount);
  // `info` came with the list of shops. The back-end expects it back unchanged.
  const { info } = useSlice({ accountInfo });
  // `drawRow` is made once and keeps the first `choose` it gets, so `choose` must read the current
  // `shop_id` and `info` when it is called.
  const choose = useLatestCallback(({ id }: ReceivingAccount) =>
    save({ id: shop_id, account_id: id, update_account_info: info }),
  );
  const drawRow = useCallback(
    ({ item }: { item: ReceivingAccount }) => (
      <AccountRow account={item} onChoose={() => choose(item)} />
    ),
    [],
  );
  return <SimplePagedList store={useLoaded(receivingAccounts, { org_code })} itemView={drawRow} />;
}

interface AccountRowProps {
  account: ReceivingAccount;
  onChoose: () => unknown;
}

function AccountRow({ account, onChoose }: AccountRowProps) {
  const { name, merchant_id, enabled_status, state } = account;
  if (enabled_status === 'DISABLED') return null;
  // "ENABLED" with state 1 can be chosen. "ENABLED" with state 0 still shows, but with the note
  // and without a working press.
  const isApproved = enabled_status === 'ENABLED' && state === 1;
  return (
    <ChoiceRow
      title={`法人：${name || '-'}`}
      note={isApproved ? undefined : '聚合收款申请中暂不可用'}
      label={`账户号：${merchant_id || '-'}`}
      disabled={!isApproved}
      onPress={onChoose}
    />
  );
}

export const receiveAccountScene = scene({
  key: 'receiveAccount',
  title: '选择收款账户',
  screen: ReceiveAccountPicker,
});
