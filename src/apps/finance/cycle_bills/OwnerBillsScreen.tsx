import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { BillingDay, OwnerAccountCard } from './AccountCard';
import { BillBlock } from './BillBlock';
import { ownerAccount, ownerBills, ownerLookup } from './bills';
import { ownerBillDetailScene } from './OwnerBillDetailScreen';
import { type CycleBill, choiceOf } from './records';

/** Opens the mini app with the loans and repayments of a credit account, by default of the first account. */
export const openAccountFlows = (financialCreditAccountId?: Id) =>
  Page.jump(urlAppend('/rn.html?app=Finance', { initialScene: 'bill', financialCreditAccountId }));

interface OwnerBillsScreenProps {
  // The legal person. Missing if this is the first scene of the mini app.
  nick_name?: string;
  phone?: string;
  financial_credit_account_id?: Id;
}

/**
 * Chooses the credit account to show: that of the scene's legal person, else the one in the link, else the user's own.
 * Returns its `id`, or the `owner` to find it by.
 */
function accountToShow(person: OwnerBillsScreenProps, { staff, params }: Launch) {
  const { nick_name, phone, financial_credit_account_id } = person;
  const isFirstScene = nick_name === undefined;
  if (nick_name && phone) return { owner: { owner_name: nick_name, phone } };
  // A legal person with an empty name or phone isn't searched for: that could find another person's account.
  if (!isFirstScene) return { id: financial_credit_account_id };
  if (params.creditAccountId) return { id: params.creditAccountId as Id };
  return { owner: { owner_name: staff.nick_name, phone: staff.phone } };
}

/** The credit account and the bills of one legal person. */
export function OwnerBillsScreen(person: OwnerBillsScreenProps) {
  const launch = useLaunch();
  const { id, owner } = accountToShow(person, launch);
  const name = owner?.owner_name ?? person.nick_name;
  const lookup = useLoaded(ownerLookup, owner && { org_code: launch.staff.org.code, ...owner });
  const accountId = id ?? lookup.result?.id;
  const isMissing = lookup.loaded && !accountId;
  useEffect(() => {
    if (isMissing) Toast.info('没有查询到账户');
  }, [isMissing]);
  // `AccountBills` sets the bar of an account.
  useSceneBar(accountId ? {} : titleBar(name));
  if (accountId) return <AccountBills id={accountId} name={name} />;
  const notFound = <LoadEmptyView message="未查询到账户" />;
  return owner ? <LoadedView store={lookup}>{notFound}</LoadedView> : notFound;
}

/** The title bar. It has no button without an account `id`, because the button would open another person's loans. */
const titleBar = (name?: string, id?: Id) => ({
  title: name ? `${name}账户` : undefined,
  right: !!id && <NavBarButton text="用款明细" onPress={() => openAccountFlows(id)} />,
});

interface AccountBillsProps {
  /** Id of the credit account. */
  id: Id;
  /** Shown in the title until the account is loaded. */
  name?: string;
}

function AccountBills({ id, name }: AccountBillsProps) {
  const { staff } = useLaunch();
  const router = useRouter();
  const query = { org_code: staff.org.code, id };
  const account = useLoaded(ownerAccount, query);
  const bills = useLoaded(ownerBills, query);
  useSceneBar(titleBar(account.result.owner_name || name, id));
  const drawBill = useCallback(
    ({ item: bill }: { item: CycleBill }) => (
      <BillBlock
        bill={bill}
        debtor="owner"
        onOpen={(plan) =>
          router.open(ownerBillDetailScene, {
            id: plan.financial_credit_account_id ?? id,
            person_name: plan.person_name,
            choice: choiceOf(bill, plan),
          })
        }
      />
    ),
    [id, router],
  );
  return (
    <SimplePagedList
      store={bills}
      refresh={() => {
        bills.refresh();
        account.refresh();
      }}
      itemView={drawBill}
      ListHeaderComponent={
        <LoadedView store={account} style={local.waiting}>
          {(result) => (
            <>
              <OwnerAccountCard item={result} />
              <Text style={local.notice}>
                本APP暂不支持直接还款，需您向如上还款卡进行银行转账汇款，收款银行为：“澄川银行股份有限公司”或“澄川银行”（若搜索不到，则选择民营银行)
              </Text>
              <BillingDay shipRole={result.ship_role} />
            </>
          )}
        </LoadedView>
      }
    />
  );
}

export const ownerBillsScene = scene({
  key: 'ownerBills',
  title: '法人账单',
  screen: OwnerBillsScreen,
});

const local = StyleSheet.create({
  waiting: { height: 200 },
  notice: {
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    padding: Theme.PADDING_MD,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 20,
    color: Theme.WHITE,
    backgroundColor: Theme.WARNING_COLOR,
  },
});
