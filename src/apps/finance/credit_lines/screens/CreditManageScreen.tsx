/*
 * Lists the credit accounts with buttons to share and to apply, and links to the quota history and
 * to the legal persons. Applying takes two steps: the card button shows the popup for an account,
 * and the popup calls `goApply` with that same account. From there the way leads to the yearly
 * check or to the bank's material page. The material page and sharing need the full record of the
 * person, which is looked up in the `owners` store by the account's `owner_id`.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { QuotaCardButton, QuotaCards } from '#apps/finance/quota_cards.tsx';
import type { QuotaManagementAccount } from '#apps/finance/quotas.ts';
import { TotalBand } from '#apps/finance/TotalBand.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { creditOwners } from '#features/credit_owners/credit_owners.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Notification } from '#shell/services/notification.ts';
import { isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { inviteToCreditCheck, openAnnualVerification, openBankMaterial } from '../bank_links';
import { creditAccounts, hasApplied, quotaSummary } from '../store/accounts';
import { creditOwnersScene } from './credit_owners_scene';
import { QuotaApplicationPopup, type QuotaApplicationPopupRef } from './QuotaApplicationPopup';
import { quotaHistoryScene } from './QuotaHistoryScreen';

/** The credit accounts of the legal persons, who can apply for a higher quota here. */
export function CreditManageScreen() {
  const launch = useLaunch();
  const { staff } = launch;
  const org_code = staff.org.code;
  const router = useRouter();
  const summary = useLoaded(quotaSummary, { org_code });
  const accounts = useLoaded(creditAccounts, { org_code });
  const owners = useLoaded(creditOwners, { org_code });
  // Stays null until the popup is mounted, hence the `?.` at the call. The popup sits beside the
  // `LoadedView` and not inside it, so reloading the accounts does not unmount it.
  const popup = useRef<QuotaApplicationPopupRef>(null);
  // Used both on return to the page and by pull to refresh. A store added to this list is covered
  // by both.
  const stores = [summary, accounts, owners];
  // The user may have applied for credit or edited a legal person on another page.
  useSceneReturn(() => {
    for (const store of stores) store.refresh();
  });

  /** Finds the legal person of an account. If there is none, the user is told so. */
  function findPersonOrAlert({ owner_id, cust_name }: QuotaManagementAccount) {
    const person = owners.records.find(({ id }) => isSameId(id, owner_id));
    if (!person) void Notification.alert(`没有查询到${cust_name}的授信资料，请稍后再试`);
    // Undefined after the alert. Callers only have to skip their action and need no message of
    // their own.
    return person;
  }
  // Called by the popup when the user confirms. An account that is due for the yearly check leaves
  // early, because that page needs only the name from the account. All others need a person record
  // first.
  function goApply(account: QuotaManagementAccount) {
    // Both conditions must hold. An account in the state 'FREEZING' with another `apply_state`
    // takes the ordinary way to the bank's material page. The comparison is with the string '4',
    // so a number would not match.
    const isYearlyCheckDue = account.state === 'FREEZING' && account.apply_state === '4';
    if (isYearlyCheckDue) {
      return openAnnualVerification(org_code, account.cust_name);
    }
    const person = findPersonOrAlert(account);
    if (person) openBankMaterial(org_code, person);
  }
  // The invitation is awaited so that its failure reaches `useAsyncAction`, which is given the
  // text 分享失败. A missing person is not a failure here: the alert has been shown and the action
  // ends normally.
  const [share] = useAsyncAction(async (account: QuotaManagementAccount) => {
    const person = findPersonOrAlert(account);
    if (person) await inviteToCreditCheck(launch, person);
  }, '分享失败');
  // Only the accounts hold back the cards. The band is drawn at once and has an undefined total
  // until the summary has loaded. 分享 is offered just for people who have not applied yet, whereas
  // 申请额度 is on every card.
  return (
    <>
      <TotalBand sums={{ '总额度(元)': summary.loaded ? summary.result.total_amount : undefined }}>
        <Button
          ghost
          size="small"
          color={Theme.WHITE}
          text="变更历史"
          onPress={() => router.open(quotaHistoryScene)}
        />
      </TotalBand>
      <LoadedView store={accounts}>
        {(result) => (
          <ScrollView
            style={styles.fullScreen}
            contentContainerStyle={local.cards}
            refreshControl={pullToRefresh(...stores)}
          >
            <QuotaCards
              accounts={result}
              drawButtons={(account) => (
                <>
                  {!hasApplied(account) && (
                    <QuotaCardButton text="分享" isPlain onPress={() => share(account)} />
                  )}
                  <QuotaCardButton text="申请额度" onPress={() => popup.current?.show(account)} />
                </>
              )}
            />
            <Text style={local.hint}>查看法人申请额度的进度及新增法人获取更多额度</Text>
            <Touchable onPress={() => router.open(creditOwnersScene(launch))} style={local.persons}>
              <Text style={local.link}>法人管理</Text>
            </Touchable>
          </ScrollView>
        )}
      </LoadedView>
      <QuotaApplicationPopup ref={popup} goApply={goApply} />
    </>
  );
}

export const creditManageScene = scene({
  key: 'manage',
  title: '额度管理',
  screen: CreditManageScreen,
});

/**
 * The negative margin of `persons` takes back part of the gap that `cards` puts between its
 * children, so the link sits closer to the hint it belongs to.
 */
const local = StyleSheet.create({
  cards: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  hint: { fontSize: 12, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  persons: { ...styles.layoutCenterCenter, height: 44, marginTop: -Theme.PADDING_SM },
  link: { fontSize: 14, color: Theme.PRIMARY_COLOR },
});
