import { useCallback, useState } from 'react';
import { useOnce } from '#components/buttons/use_once.ts';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ChoiceRow } from '#components/picker/ChoiceRow.tsx';
import { accountInfo } from '#features/shop_records/shop_records.ts';
import { questionAbout } from '#shell/common/question_about.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { type ReceivingAccount, receivingAccounts, setAccount } from '../store/shop_manage';

interface ReceiveAccountPickerProps {
  shop_id: Id;
  /** As the page below calls the shop. */
  shopName?: string;
  /** The account that the shop has there. */
  formerName?: string | null;
  onSaved?: () => void;
}

/** Chooses the account that takes a shop's payments. */
export function ReceiveAccountPicker({
  shop_id,
  shopName,
  formerName,
  onSaved,
}: ReceiveAccountPickerProps) {
  const org_code = useLaunch().staff.org.code;
  const [save] = useSaving(setAccount, {
    saved: onSaved,
    // The page below tells which account the shop has now.
    isOver: ({ isUnknown }) => !isUnknown,
  });
  // What the shops' list has told about their accounts when the user came here: a later answer may know of a
  // colleague's choice, which he hasn't seen.
  const { info } = useSlice({ accountInfo });
  const [update_account_info] = useState(info);
  const [choose] = useOnce(async ({ id, name, merchant_id }: ReceivingAccount) => {
    const message = questionAbout(
      '确定由该账户收取门店的款项吗？',
      shopName,
      name && `法人${name}`,
      merchant_id && `账户尾号${merchant_id.slice(-4)}`,
    );
    if (!(await Notification.confirm(message))) return;
    await save({ org_code, shop_id, id, name, formerName, update_account_info });
  });
  const drawRow = useCallback(
    ({ item }: { item: ReceivingAccount }) => (
      <AccountRow account={item} onChoose={() => choose(item)} />
    ),
    [choose],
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
  const isUsable = enabled_status === 'ENABLED' && state === 1;
  return (
    <ChoiceRow
      title={`法人：${name || '-'}`}
      note={isUsable ? undefined : '聚合收款申请中暂不可用'}
      label={`账户号：${merchant_id || '-'}`}
      disabled={!isUsable}
      onPress={onChoose}
    />
  );
}

export const receiveAccountScene = scene({
  key: 'receiveAccount',
  title: '选择收款账户',
  screen: ReceiveAccountPicker,
});
