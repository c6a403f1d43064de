import { useCallback, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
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

/** Opens the usage of a credit account. */
export const openUsage = (financialCreditAccountId?: Id) =>
  Page.jump(urlAppend('/rn.html?app=Finance', { initialScene: 'bill', financialCreditAccountId }));

interface OwnerBillsScreenProps {
  /** The legal person; without one, whom the launch names, or else the signed-in user. */
  nick_name?: string;
  phone?: string;
  /** The person's account, to be taken where name or phone are missing: they would find somebody else's. */
  financial_credit_account_id?: Id;
}

/** What one legal person owes. */
export function OwnerBillsScreen({
  nick_name,
  phone,
  financial_credit_account_id,
}: OwnerBillsScreenProps) {
  const { staff, params } = useLaunch();
  const isNamed = !!nick_name && !!phone;
  const isOwn = nick_name === undefined;
  const given: Id | undefined = isNamed
    ? undefined
    : (financial_credit_account_id ?? (isOwn ? params.creditAccountId : undefined));
  // Somebody of whom too little is known isn't looked for: the signed-in user would be found.
  const canFind = isOwn || isNamed;
  const lookup = useLoaded(
    ownerLookup,
    !given &&
      canFind && {
        org_code: staff.org.code,
        owner_name: nick_name || staff.nick_name,
        phone: phone || staff.phone,
      },
  );
  const id = given || lookup.result?.id;
  const isMissing = lookup.loaded && !id;
  useEffect(() => {
    if (isMissing) Toast.info('没有查询到账户');
  }, [isMissing]);
  const name = nick_name || (given || !isOwn ? '' : staff.nick_name);
  useSceneBar(id ? {} : barOf(name));
  if (id) return <Bills id={id} name={name} />;
  const nothing = <LoadEmptyView message="未查询到账户" />;
  return canFind ? <LoadedView store={lookup}>{nothing}</LoadedView> : nothing;
}

/** Without an account the usage of somebody else would open. */
const barOf = (name: string, id?: Id) => ({
  title: name ? `${name}账户` : undefined,
  right: !!id && <NavBarButton text="用款明细" onPress={() => openUsage(id)} />,
});

/** Until the account is there, `name` says whose it is. */
function Bills({ id, name }: { id: Id; name: string }) {
  const { staff } = useLaunch();
  const router = useRouter();
  const asked = { org_code: staff.org.code, id };
  const account = useLoaded(ownerAccount, asked);
  const bills = useLoaded(ownerBills, asked);
  useSceneBar(barOf(account.result.owner_name || name, id));
  const drawBill = useCallback(
    ({ item: bill }: { item: CycleBill }) => (
      <BillBlock
        bill={bill}
        scene="owner"
        jump={(plan) =>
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
