/*
 * Sums up for the boss what to do next, in cards that lead to other mini apps. The steps come from
 * the process that the parent passes in, while credit and placed goods are loaded here and asked
 * for again on return. Lines appear only when their figures or the signed payment contract call
 * for them. The three tasks about systems are added up into one progress, whose details the parent
 * shows through `showSystems`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Text } from '#components/text/Text.tsx';
import { creditQuota } from '#features/boss_home/home_figures.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { Page } from '#shell/services/page.ts';
import { useLoaded } from '#store/hooks.ts';
import type { PreparationProcess } from '../store/process';
import { placedGoodsSummary } from '../store/tasks';
import { ExpertGuideCard, ThreeSystemsCard } from './intro_cards';
import { StepRing } from './StepRing';
import { TextLink } from './TextLink';

interface MineItemsListProps {
  /**
   * The parent owns the process and its loading, so the `refresh` calls below leave the steps as
   * they are.
   */
  process: PreparationProcess;
  goMaterialsCollection: () => void;
  /** Shows the steps that connect the retailer's systems. */
  showSystems: () => void;
}

/** What the boss of a new retailer has to do next. */
export function MineItemsList({ process, goMaterialsCollection, showSystems }: MineItemsListProps) {
  const { code } = useLaunch().staff.org;
  // If credit or goods fail to load, the card leaves out their lines.
  const credit = useLoaded(creditQuota, { org: code });
  const goods = useLoaded(placedGoodsSummary, { org_code: code });
  // The user may have paid for goods in a mini app that the links below open.
  useSceneReturn(() => {
    // Both are needed: a payment changes the amount still due, and it may also change the credit
    // that is left.
    credit.refresh();
    goods.refresh();
  });
  // The defaults of 0 hide the lines while nothing is loaded. `usableQuota` has no default and is
  // read only in the line that shows for a total above 0.
  const { total_quota_amount: totalQuota = 0, usable_quota_amount: usableQuota } = credit.result;
  // The amount due decides between two lines. One order with 50,000 unpaid shows "当前有500.00待付款";
  // the same order with 0 unpaid shows "当前有1笔铺货单". The comparisons with 0 matter, because a bare 0
  // before `&&` would itself be drawn.
  const { unclosed_purchase_order_num: orderCount = 0, waiting_payment_amount: unpaid = 0 } =
    goods.result;

  const { supply_chain_finance_task: finance, erp_change_task, erp_open_task } = process;
  // The card adds up these tasks. With 1 of 2, 0 of 3 and 1 of 1 steps finished, the ring gets 2
  // of 6.
  const systemTasks = [erp_change_task, erp_open_task, process.system_check_task];
  // Undefined if the process has no such step. The lines for shops, speakers and receipts then
  // stay away, just as they do before the contract is signed.
  const unipay = finance.steps.find(({ type }) => type === 'open_unipay');
  return (
    <>
      <View style={local.card}>
        <TaskHeaderRow
          title="管理资料及预授信"
          info={process.collect_information_task}
          button={
            <Button
              round
              size="mini"
              text="去管理"
              color="rgba(81,126,255,0.06)"
              textColor="#517EFF"
              style={local.button}
              onPress={goMaterialsCollection}
            />
          }
        />
        {totalQuota > 0 && (
          <Line
            text={`总额度${formatPlainMoney(totalQuota)}，剩余${formatPlainMoney(usableQuota)}可用`}
            link="查看额度"
            app="Finance"
          />
        )}
        {orderCount > 0 && !unpaid && (
          <Line
            text={`当前有${orderCount}笔铺货单`}
            link="查看铺货"
            app="DistributionManagementApp"
          />
        )}
        {unpaid > 0 && (
          <Line
            text={`当前有${formatPlainMoney(unpaid)}待付款`}
            link="去付款"
            app="DistributionManagementApp"
          />
        )}
        {!!unipay?.signed && (
          <>
            <Line text="设置门店" link="去设置" app="ShopManageApp" />
            <Line text="绑定门店云音箱" link="去绑定" app="ReceivablesCloudSpeakersApp" />
            <Line text="查看聚合支付收款情况" link="去查看" app="UnipayTradeApp" />
          </>
        )}
      </View>
      <ThreeSystemsCard />
      <View style={local.card}>
        <TaskHeaderRow
          title="无忧对接"
          info={{
            finished_step: systemTasks.reduce((sum, task) => sum + task.finished_step, 0),
            total_step: systemTasks.reduce((sum, task) => sum + task.total_step, 0),
          }}
          button={<TextLink text="查看进度" color="#707D90" onPress={showSystems} />}
        />
      </View>
      <ExpertGuideCard />
      <View style={local.card}>
        <TaskHeaderRow title="选择产品包" />
        <View style={local.line}>
          <TextLink
            text="查看产品包>> "
            color={Theme.CORVAN_PRIMARY_COLOR}
            // With `disabled` the bundles are only shown, not chosen.
            onPress={() => Page.jump('/rn.html?app=ProductionBundle&disabled=true')}
          />
        </View>
      </View>
    </>
  );
}

/**
 * Without `info`, as for the product bundles, the ring gets no task and the card has no progress
 * to report.
 */
interface TaskHeaderRowProps {
  title: string;
  info?: { finished_step: number; total_step: number };
  button?: ReactNode;
}

const TaskHeaderRow = ({ title, info, button }: TaskHeaderRowProps) => (
  <View style={local.head}>
    <StepRing task={info} size={20} />
    <Text style={local.title}>{title}</Text>
    {button}
  </View>
);

/**
 * `app` goes into the link unchanged, so it has to be the exact name under which the mini app is
 * registered.
 */
const Line = ({ text, link, app }: { text: string; link: string; app: string }) => (
  <View style={local.line}>
    <Text style={local.text}>{text}</Text>
    <TextLink text={link} color="#707D90" onPress={() => Page.jump(`/rn.html?app=${app}`)} />
  </View>
);

const local = StyleSheet.create({
  card: { padding: Theme.PADDING_LG, borderRadius: 8, backgroundColor: Theme.WHITE },
  head: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, minHeight: 28 },
  title: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, fontWeight: '500', color: Theme.TEXT_COLOR },
  button: { width: 90 },
  line: {
    ...styles.layoutRowSpaceBetweenCenter,
    gap: Theme.PADDING_SM,
    marginTop: Theme.PADDING_MD,
    paddingLeft: 28,
  },
  text: {
    flex: 1,
    fontSize: Theme.FONT_SIZE_SM,
    lineHeight: Theme.LINE_HEIGHT_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
