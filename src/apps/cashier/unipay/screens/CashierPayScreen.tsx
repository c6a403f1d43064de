import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { TradeLines } from '#apps/cashier/TradeLines.tsx';
import { formatCollected } from '#apps/cashier/trades/amounts.ts';
import { PayAction, pay } from '#apps/cashier/trades/payments.ts';
import {
  type PayWay,
  type Rescan,
  TradePaymentPage,
  type TradePaymentProps,
} from '#apps/cashier/trades/TradePaymentPage.tsx';
import { useCollect } from '#apps/cashier/trades/use_collect.ts';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import type { CashierIdentity } from '../store/signed_request';
import { TILL, type ToldTrade } from '../store/till';

/** What the keypad and a further scan ask about first. */
export const useTill = () => useCollect<CashierIdentity>(TILL);

const till: PayWay = {
  title: '收款中',
  paidTitle: '交易详情',
  endedTitle: '交易详情',
  what: '交易',
  creating: '支付中, 请稍后',
  createFailed: '收款失败',
  payFailed: '收款失败',
  isScanned: true,
  showsCountdown: true,
  cancelAfter: 30,
  isOverKeys: true,
};

type CashierPayProps = TradePaymentProps & { way?: PayWay; onBack?: () => void };

function CashierPayScreen({ way = till, ...props }: CashierPayProps) {
  const dispatch = useDispatch();
  const store = useStore<{ cashier?: { identity: CashierIdentity } }>();
  const collect = useTill();
  const rescan: Rescan<CashierIdentity> = ({ kind, order, amount }, leave) => {
    // Another shop may have been chosen since. The other cashier apps have no keypad.
    const identity = store.getState().cashier?.identity ?? order;
    const collection = { kind, order: identity, amount, scene: payScene.key };
    void collect(() => leave(() => dispatch(PayAction.scanCode(collection))), collection);
  };
  return (
    <TradePaymentPage<CashierIdentity, ToldTrade> way={way} onRescan={rescan} {...props}>
      {(answer, { order }) => <Paid answer={answer} identity={order} />}
    </TradePaymentPage>
  );
}

/** The payment that was started last, for whoever opens it from elsewhere in the till. */
function CashierPayResultScreen() {
  const { payments } = useSlice({ pay });
  const router = useRouter();
  const last = payments.findLast(({ kind }) => kind === TILL)?.payment;
  const titles = { title: '收款', paidTitle: '收款', endedTitle: '收款' };
  return (
    <CashierPayScreen
      earlier={last}
      way={{ ...till, ...titles }}
      onBack={() => router.backTo('home')}
    />
  );
}

function Paid({ answer, identity }: { answer: ToldTrade; identity: CashierIdentity }) {
  return (
    <ResultPages.Success
      title="收款成功"
      style={local.page}
      renderMessage={() => (
        <View style={local.paid}>
          <Text style={local.amount}>{formatCollected(answer.total_fee)}</Text>
          <View style={local.lines}>
            <TradeLines
              spread
              lines={[
                ['收款门店', identity.shop_name],
                ['收款人', identity.device_name],
                ['支付渠道', Formatter.formatPayType(answer.pay_type)],
                ['交易时间', Formatter.formatDateTime(answer.toldAt)],
                ['交易订单号', answer.transaction_id],
              ]}
            />
          </View>
        </View>
      )}
    />
  );
}

export const payScene = scene({ key: 'pay', screen: CashierPayScreen, ...fromBelow });
export const payResultScene = scene({
  key: 'payResult',
  screen: CashierPayResultScreen,
  ...fromBelow,
});

const local = StyleSheet.create({
  page: { paddingBottom: 0 },
  paid: { alignSelf: 'stretch', marginTop: Theme.PADDING_MD, gap: Theme.PADDING_LG },
  amount: { ...styles.number, fontSize: 32, textAlign: 'center', color: Theme.TEXT_COLOR },
  lines: { ...styles.bt, paddingTop: Theme.PADDING_LG },
});
