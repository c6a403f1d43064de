import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useCollectingShop } from '#apps/cashier/look_up.ts';
import { PlanRow } from '#apps/cashier/PlanRow.tsx';
import { TradeLines } from '#apps/cashier/TradeLines.tsx';
import { formatCollectedYuan } from '#apps/cashier/trades/amounts.ts';
import type { Collection } from '#apps/cashier/trades/payments.ts';
import { useCollect } from '#apps/cashier/trades/use_collect.ts';
import { ActionBar } from '#components/bars/ActionBar.tsx';
import { NavBarButton } from '#components/bars/NavBarButton.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { yuanToFen } from '#shell/common/money.ts';
import { sameContent } from '#shell/common/same_content.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRest, useRouter, useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useHere } from '#shell/router/use_here.ts';
import { Notification } from '#shell/services/notification.ts';
import { isSameId } from '#store/answer.ts';
import { useLoad, useSlice } from '#store/hooks.ts';
import { cashier } from '../store/cashier';
import { INSTALMENT, type InstalmentOrder, tradeOf } from '../store/instalment_pay';
import {
  type InstalmentPlan,
  InstalmentSchemaAction,
  InstalmentSchemaApi,
  instalmentSchemas,
} from '../store/instalment_schemas';
import { instalmentPayScene } from './InstalmentPayScreen';
import { instalmentTradeHistoryScene } from './InstalmentTradeHistoryScreen';

/** Sells a product by instalments: its code is scanned, then a plan chosen. */
export function InstalmentFormScreen() {
  const { loading, error, product } = useSlice({ instalmentSchemas });
  const dispatch = useDispatch();
  const router = useRouter();
  useCollectingShop();
  // What was scanned for an earlier buyer, or after the form was left, isn't for this one.
  useLoad(() => dispatch(InstalmentSchemaAction.clearInstalmentSchemas()));
  useSceneBar({
    right: (
      <NavBarButton text="历史订单" onPress={() => router.open(instalmentTradeHistoryScene)} />
    ),
  });
  const scan = () => dispatch(InstalmentSchemaAction.scanInstalmentCode(false));
  const typeCode = () => dispatch(InstalmentSchemaAction.scanInstalmentCode(true));

  if (loading) return <LoadingView />;
  if (error) {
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
  if (product) return <PlanForm scan={scan} />;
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

function PlanForm({ scan }: { scan: () => void }) {
  const { identity } = useSlice({ cashier });
  const { product, plans, selectedSchemaItem, instalmentCode } = useSlice({ instalmentSchemas });
  const dispatch = useDispatch();
  const router = useRouter();
  const collect = useCollect<InstalmentOrder>(
    INSTALMENT,
    (one, other) => one.hotcakes_code === other.hotcakes_code,
  );
  const here = useHere();
  const [submit, isAsking] = useOnce(async () => {
    if (!product || !selectedSchemaItem || !instalmentCode) return;
    const pressedAt = Date.now();
    // The form may have stood open for hours, and the buyer pays what holds now.
    const present = await here(InstalmentSchemaApi.query({ instalmentCode }));
    const plan = present.plans.find(({ id }) => isSameId(id, selectedSchemaItem.id));
    if (!sameContent(plan, selectedSchemaItem)) {
      const { product: now, plans } = present;
      dispatch(InstalmentSchemaAction.loadInstalmentSchemasDone(instalmentCode, now, plans));
      // The buyer's plan stays, unless it is no longer offered.
      if (plan) dispatch(InstalmentSchemaAction.selectInstalmentSchemaItem(plan));
      return void Notification.alert(
        `${product.product_name}的价格或分期刚刚有变动，请核对后再提交`,
      );
    }
    const order = tradeOf(identity, product, selectedSchemaItem, instalmentCode);
    const collection: Collection<InstalmentOrder> = {
      ...{ kind: INSTALMENT, order, scene: instalmentPayScene.key },
      amount: yuanToFen(order.price),
    };
    void collect(() => router.open(instalmentPayScene, { collection }), collection, pressedAt);
  }, '查询分期方案失败，请重试');
  useRest(isAsking);
  return (
    <View style={local.page}>
      <ScrollView contentContainerStyle={local.form}>
        <Text style={local.caption}>分期商品信息</Text>
        <View style={local.card}>
          <TradeLines
            lines={[
              ['商品名称', product!.product_name],
              ['商品价格', formatCollectedYuan(product!.price)],
            ]}
          />
        </View>
        <Text style={local.caption}>请选择分期方案</Text>
        {plans.map((plan) => (
          <PlanRow
            key={plan.id}
            {...describe(plan)}
            isChosen={isSameId(plan.id, selectedSchemaItem?.id)}
            onPress={() => dispatch(InstalmentSchemaAction.selectInstalmentSchemaItem(plan))}
          />
        ))}
        {!plans.length && <Text style={local.none}>该商品暂无分期方案</Text>}
      </ScrollView>
      <Text style={local.shop}>收款门店: {identity.shop_name}</Text>
      <ActionBar>
        <Button text="扫描商品码" onPress={scan} />
        <Button
          type="primary"
          text="提交订单"
          loading={isAsking}
          disabled={!selectedSchemaItem}
          onPress={() => submit()}
        />
      </ActionBar>
    </View>
  );
}

function describe({ stage, price, cash }: InstalmentPlan) {
  const more = cash > 0 ? `, 补差${formatCollectedYuan(cash)}` : '';
  return stage > 0
    ? {
        title: `花呗分${stage}期支付${formatCollectedYuan(price)}${more}`,
        note: `${formatCollectedYuan(price / stage)}/期 x ${stage}期`,
      }
    : {
        title: `不分期支付${formatCollectedYuan(price)}${more}`,
        note: `一次性支付${formatCollectedYuan(price)}`,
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
  shop: {
    paddingVertical: Theme.PADDING_SM,
    textAlign: 'center',
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  card: { padding: Theme.PADDING_LG, backgroundColor: Theme.WHITE },
  none: { padding: Theme.PADDING_LG, fontSize: 14, color: Theme.DANGER_COLOR },
});
