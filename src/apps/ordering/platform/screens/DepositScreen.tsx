/*
 * Shows how much of one credit account is active and lets the user order the deposit for the rest.
 * The account is looked up in the loaded list of credit accounts at each render, so a refresh
 * updates the figures, the button and the action of `pay` together. Depending on the account's
 * state, `pay` either creates a deposit or jumps to the page where an existing one is paid.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { depositFor } from '../pricing';
import { createDeposit, creditAccounts } from '../store/credit';

/** Pays the deposit that activates the rest of a legal person's credit. */
function DepositScreen({ creditAccountId }: { creditAccountId: Id }) {
  const store = useLoaded(creditAccounts, {});
  // The account may have changed while another scene was open, and both the button and `pay`
  // depend on its state.
  useSceneReturn(store.refresh);
  const [orderDeposit, isOrdering] = useSaving(createDeposit, { stay: true });
  const account = store.result.find(({ id }) => isSameId(id, creditAccountId));
  // Is 0 when the account isn't found or has nothing left to activate, which disables the button.
  const inactiveAmount = account?.inactive_amount ?? 0;
  // The state is checked before anything is created, so an account in the state `paying` doesn't
  // get a second deposit.
  const pay = () => {
    // A deposit that was ordered before is paid from the list of orders.
    const isOrdered = account?.quota_activation_state === 'paying';
    if (isOrdered) return Page.jump('/rn.html?app=DistributionManagementApp');
    // The amount sent is the credit to activate, not the deposit shown on the screen. `depositFor`
    // is used here for display only.
    return orderDeposit({ accountId: creditAccountId, amount: inactiveAmount });
  };
  // `isEmpty` doesn't replace the `account &&` test. The children are evaluated before
  // `LoadedView` can decide what to show, so without the test reading `account.person_name` would
  // throw when no account is found.
  return (
    <View style={styles.fullScreen}>
      <LoadedView store={store} isEmpty={!account} empty="没有找到该法人的额度">
        {account && (
          <View style={local.page}>
            <CellGroup inset>
              <Cell title="激活法人" value={account.person_name} />
              <Cell title="额度" value={formatPlainMoney(account.credit_amount, '￥')} />
              <Cell title="已激活额度" value={formatPlainMoney(account.activation_amount, '￥')} />
              <Cell title="激活额度" value={formatPlainMoney(inactiveAmount, '￥')} />
              <Cell
                title="激活所需保证金"
                value={formatPlainMoney(depositFor(inactiveAmount), '￥')}
              />
            </CellGroup>
            <View style={local.action}>
              <Button
                block
                type="primary"
                text="缴纳保证金"
                loading={isOrdering}
                // After a lost answer, only the refreshed account shows whether the deposit was ordered.
                disabled={!inactiveAmount || store.refreshing}
                onPress={pay}
              />
            </View>
          </View>
        )}
      </LoadedView>
    </View>
  );
}

export const depositScene = scene({
  key: 'deposit',
  title: '缴纳平台保证金',
  screen: DepositScreen,
});

const local = StyleSheet.create({
  page: { gap: Theme.PADDING_LG, paddingVertical: Theme.PADDING_MD },
  action: { paddingHorizontal: Theme.PADDING_MD },
});
