import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { StatusBarOn } from '#components/bars/StatusBarOn.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { fromBelow, scene } from '#shell/router/router.ts';
import { useLeave } from '#shell/router/use_leave.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { cashier } from '../store/cashier';
import { InstalmentPayAction, instalmentPay, tradeOf } from '../store/instalment_pay';
import { instalmentSchemas } from '../store/instalment_schemas';
import { InstalmentTradeView } from './InstalmentTradeView';
import { PaymentCode } from './PaymentCode';

/** The buyer scans the code and pays the chosen plan. Each opening starts a new trade. */
export function InstalmentPayScreen() {
  const { identity } = useSlice({ cashier });
  const { product, selectedSchemaItem, instalmentCode } = useSlice({ instalmentSchemas });
  const { state, tradeNo, qrCode, trade, error } = useSlice({ instalmentPay });
  const dispatch = useDispatch();
  const leave = useLeave();
  const isAsked = useLoad(() => {
    if (!product || !selectedSchemaItem || !instalmentCode) return;
    const order = tradeOf(identity, product, selectedSchemaItem, instalmentCode);
    dispatch(InstalmentPayAction.precreateInstalmentPay(order));
  });
  useEffect(() => () => void dispatch(InstalmentPayAction.leaveInstalmentPay()), []);

  const isCanceling = state === 'CANCELING';
  const cancelButton = () => (
    <Button
      size="large"
      type="primary"
      loading={isCanceling}
      text={isCanceling ? '交易取消中' : '取消交易'}
      onPress={() => dispatch(InstalmentPayAction.cancelInstalmentPay(tradeNo!))}
    />
  );
  const backButton = <Button size="large" type="ghost" text="返回" onPress={() => leave()} />;
  const drawState = () => {
    switch (state) {
      case 'CREATING':
        return <ResultPages.Loading title="正在生成支付二维码" onBack={leave} />;
      case 'PRECREATE_FAIL':
        return (
          <ResultPages.Error title="提交分期订单失败" message={error || undefined} onBack={leave} />
        );
      case 'WAIT_BUYER_PAY':
        return (
          <View style={local.wait}>
            <Text style={local.price}>￥{Formatter.formatCurrency(selectedSchemaItem?.price)}</Text>
            <PaymentCode value={qrCode!} size={240} />
            <Text style={local.hint}>请顾客用支付宝扫描二维码付款</Text>
            {cancelButton()}
            {backButton}
          </View>
        );
      case 'CANCELING':
        return (
          <ResultPages.Loading
            title="正在取消交易"
            message="请稍后"
            renderOkButton={cancelButton}
          />
        );
      case 'TRADE_SUCCESS':
        return <InstalmentTradeView trade={trade!}>{backButton}</InstalmentTradeView>;
      case 'TRADE_CLOSED':
        return <ResultPages.Success title="交易已取消" onBack={leave} />;
      case 'TRADE_FAILED':
        return <ResultPages.Error title="交易失败" onBack={leave} />;
    }
  };
  return (
    <View style={local.page}>
      <StatusBarOn color={Theme.PRIMARY_COLOR} />
      <View style={styles.titleBarStyle}>
        <Text accessibilityRole="header" style={styles.titleBarLabelStyle}>
          {state === 'TRADE_SUCCESS' ? '交易详情' : '扫码分期'}
        </Text>
      </View>
      <ScrollView>{isAsked && drawState()}</ScrollView>
    </View>
  );
}

export const instalmentPayScene = scene({
  key: 'instalmentPay',
  title: '扫码分期',
  screen: InstalmentPayScreen,
  ...fromBelow,
});

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  wait: { alignItems: 'center', gap: Theme.PADDING_LG, padding: 20, paddingTop: 32 },
  price: { ...styles.number, fontSize: 32, color: Theme.TEXT_COLOR },
  hint: { marginBottom: Theme.PADDING_SM, fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
});
