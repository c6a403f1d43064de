/*
 * Takes the cashier from a product code to a chosen instalment plan. The screen draws one of four
 * views from the `instalmentSchemas` slice: loading, an error, the plans of a product, or the
 * instructions. Scanning and choosing only dispatch actions, whose outcome comes back through the
 * slice. Submitting opens `instalmentPayScene` without parameters, because that screen reads the
 * product and the plan from the same slice; they have to stay there until it has built its order.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { formatCashierYuan } from '#apps/cashier/shared/amounts.ts';
import { PaymentOption } from '#apps/cashier/shared/PaymentOption.tsx';
import { TradeLines } from '#apps/cashier/shared/TradeLines.tsx';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { BackButton } from '#components/bars/BackButton.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
import {
  type InstalmentPlan,
  type InstalmentProduct,
  InstalmentSchemaAction,
  instalmentSchemas,
} from '../store/instalment_schemas';
import { instalmentPayScene } from './InstalmentPayScreen';
import { instalmentTradeHistoryScene } from './InstalmentTradeHistoryScreen';

/** Sells a product by instalments: the cashier scans the product code, and then chooses a plan. */
export function InstalmentFormScreen() {
  const { loading, error, product } = useSlice({ instalmentSchemas });
  const dispatch = useDispatch();
  const router = useRouter();
  // The slice outlives the screen, so leaving has to clear it as well. Otherwise the next opening
  // could start with the previous product and its chosen plan.
  const leave = () => {
    router.back();
    dispatch(InstalmentSchemaAction.clearInstalmentSchemas());
  };
  useSceneBar({
    left: <BackButton onPress={leave} />,
    right: (
      <NavBarButton text="历史订单" onPress={() => router.open(instalmentTradeHistoryScene)} />
    ),
  });
  // The flag tells the action how the code is entered: false scans it, true lets the cashier type
  // it.
  const scan = () => dispatch(InstalmentSchemaAction.scanInstalmentCode(false));
  const typeCode = () => dispatch(InstalmentSchemaAction.scanInstalmentCode(true));

  // The order of the checks matters. Loading comes first, so that a new scan hides the previous
  // product or error, and an error comes before the product, so that a failed scan isn't covered
  // by a product that is still in the slice.
  if (loading) return <LoadingView />;
  if (error) {
    // The cancel button of the error page doesn't cancel here. It offers typing the code as the
    // second way to try again.
    return (
      <View style={local.failed}>
        <ResultPages.Error
          title={error}
          message="请重新扫码"
          onRetry={scan}
          retryText="重新扫码"
          onCancel={typeCode}
          cancelText="手动输入"
        />
      </View>
    );
  }
  if (product) return <PlanForm product={product} onScan={scan} />;
  return (
    <View style={local.page}>
      <View style={local.steps}>
        <Text style={local.heading}>花呗分期付操作说明：</Text>
        <Text style={local.step}>第一步：扫描或手动输入分期付商品码</Text>
        <Text style={local.step}>第二步：选择分期方案并提交</Text>
        <Text style={local.step}>第三步：引导顾客扫描分期付二维码，完成付款</Text>
      </View>
      <ActionBar>
        <Button text="手动输入" onPress={typeCode} />
        <Button type="primary" text="扫描商品码" onPress={scan} />
      </ActionBar>
    </View>
  );
}

interface PlanFormProps {
  product: InstalmentProduct;
  /** Scans another product. */
  onScan: () => void;
}

/** The scanned product with its plans. */
function PlanForm({ product, onScan }: PlanFormProps) {
  // The choice is kept in the slice and not in local state, because the pay screen needs it too.
  const { plans, selectedSchemaItem: selectedPlan } = useSlice({ instalmentSchemas });
  const dispatch = useDispatch();
  const router = useRouter();
  // The submit button stays disabled until a plan is chosen, since `InstalmentPayScreen` asserts
  // that there is one. Plans are compared by id, so the mark doesn't depend on both being the same
  // object. A product without plans shows a note in place of the options.
  return (
    <View style={local.page}>
      <ScrollView contentContainerStyle={local.form}>
        <Text style={local.caption}>分期商品信息</Text>
        <View style={local.card}>
          <TradeLines
            lines={[
              ['商品名称', product.product_name],
              ['商品价格', formatCashierYuan(product.price)],
            ]}
          />
        </View>
        <Text style={local.caption}>请选择分期方案</Text>
        {plans.map((plan) => (
          <PaymentOption
            key={plan.id}
            {...describePlan(plan)}
            isChosen={isSameId(plan.id, selectedPlan?.id)}
            onPress={() => dispatch(InstalmentSchemaAction.selectInstalmentSchemaItem(plan))}
          />
        ))}
        {!plans.length && <Text style={local.none}>该商品暂无分期方案</Text>}
      </ScrollView>
      <ActionBar>
        <Button text="扫描商品码" onPress={onScan} />
        <Button
          type="primary"
          text="提交订单"
          disabled={!selectedPlan}
          onPress={() => router.open(instalmentPayScene)}
        />
      </ActionBar>
    </View>
  );
}

/**
 * Builds the title and the note of an option. With a price of 300, a cash part of 50 and 3 stages,
 * the title names 300 in 3 periods plus 50 to be paid on top, and the note says 100 per period.
 * Only the price is spread over the periods, never the cash part.
 */
function describePlan({ stage, price, cash }: InstalmentPlan) {
  const amount = formatCashierYuan(price);
  // A cash part of 0 is left out of the title.
  const cashPart = cash > 0 ? `, 补差${formatCashierYuan(cash)}` : '';
  // A stage of 0 or less means a single payment. Returning here also keeps the division below from
  // ever dividing by 0.
  if (stage <= 0) return { title: `不分期支付${amount}${cashPart}`, note: `一次性支付${amount}` };
  return {
    title: `花呗分${stage}期支付${amount}${cashPart}`,
    note: `${formatCashierYuan(price / stage)}/期 x ${stage}期`,
  };
}

export const instalmentFormScene = scene({
  key: 'instalmentForm',
  title: '花呗分期付',
  screen: InstalmentFormScreen,
});

const local = StyleSheet.create({
  page: { flex: 1 },
  failed: { flex: 1, justifyContent: 'center', backgroundColor: Theme.WHITE },
  steps: { flex: 1, padding: Theme.PADDING_LG, gap: Theme.PADDING_MD },
  heading: { fontSize: 18, lineHeight: 28, color: Theme.TEXT_COLOR },
  step: { fontSize: 14, lineHeight: 22, color: Theme.PARAGRAPH_TEXT_COLOR },
  form: { paddingBottom: Theme.PADDING_LG },
  caption: {
    padding: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_SM,
    fontSize: 14,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  card: { padding: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
  none: { padding: Theme.PADDING_LG, fontSize: 14, color: Theme.DANGER_COLOR },
});
