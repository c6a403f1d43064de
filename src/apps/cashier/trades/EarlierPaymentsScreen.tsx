import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { nameOf } from './created_trades';
import { isOpen, type Payment, pay, sceneOf } from './payments';

export const describeState = (payment: Payment) =>
  payment.state === 'TRADE_SUCCESS' || payment.noticedAt
    ? '已收款成功'
    : isOpen(payment)
      ? '还在收款中，顾客仍可付款'
      : '没有收款';

/** Where several may be for the buyer who stands there, the cashier says which one he looks at: each may show a code. */
function EarlierPaymentsScreen({ earlier }: { earlier: string[] }) {
  const { payments } = useSlice({ pay });
  const router = useRouter();
  return (
    <ScrollView>
      <CellGroup>
        {payments
          .filter(({ payment }) => earlier.includes(payment))
          .map((one) => (
            <Cell
              key={one.payment}
              isLink
              title={nameOf(one)}
              label={`${formatMoney(one.amount)}${describeState(one)}`}
              onPress={() => router.open(sceneOf(one), { earlier: one.payment })}
            />
          ))}
      </CellGroup>
    </ScrollView>
  );
}

export const earlierPaymentsScene = scene({
  key: 'earlierPayments',
  title: '之前的收款',
  screen: EarlierPaymentsScreen,
});
