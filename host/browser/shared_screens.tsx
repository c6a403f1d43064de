/*
 * Collects screens of several mini apps into one, with a home page that links to them by key.
 * Screens that need more than a store get a small wrapper here, which loads data when it opens or
 * supplies sample properties. They run on a single store built from `parts`, and read it through
 * `useSlice` after dispatching their actions. Scenes that these screens open in turn are
 * registered too, but get no link on the home page.
 */
import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';
import { distributionPart } from '#apps/roles/guide/distribution/distribution.ts';
import { journeysPart } from '#apps/roles/guide/journeys/journeys.ts';
import { ordersPart } from '#apps/roles/guide/orders/orders.ts';
import { tasksPart } from '#apps/roles/shop_keeper/routine_tasks/tasks_part.ts';
import { Cell } from '#components/layout/Cell.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { ArticleCollectionScreen } from '#features/articles/ArticleCollectionScreen.tsx';
import { ArticleListScreen } from '#features/articles/ArticleListScreen.tsx';
import { BusinessArticleDetail } from '#features/articles/BusinessArticleDetail.tsx';
import { articlesPart } from '#features/articles/documents.ts';
import { StoreAction } from '#features/boss_home/home_actions.ts';
import {
  type SalesIndicator,
  SalesIndicatorPopup,
  type SalesPeriod,
} from '#features/boss_home/SalesIndicatorPopup.tsx';
import { totalSales } from '#features/boss_home/store_sales.ts';
import { memberPart } from '#features/member_profiles/member.ts';
import { membersPart } from '#features/member_profiles/member_list.ts';
import { MonthTargetScreen } from '#features/month_target/MonthTargetScreen.tsx';
import { monthTargetPart } from '#features/month_target/month_target.ts';
import { TargetHelperScreen } from '#features/month_target/TargetHelperScreen.tsx';
import { TargetHistoryScreen } from '#features/month_target/TargetHistoryScreen.tsx';
import { NoviceTaskRow } from '#features/novice_tasks/NoviceTaskRow.tsx';
import {
  NoviceTasksAction,
  noviceTasks,
  noviceTasksPart,
} from '#features/novice_tasks/novice_tasks.ts';
import { MyBundlesPage } from '#features/product_bundles/MyBundlesPage.tsx';
import { productionBundlePart } from '#features/product_bundles/product_bundles.ts';
import { shopDataPart } from '#features/shop_data/shop_data.ts';
import { noteAllowance } from '#features/sms_allowance/sms_allowance.ts';
import { BossMinePage } from '#features/workbench/BossMinePage.tsx';
import { minePart } from '#features/workbench/mine.ts';
import { miniApp } from '#frame/mini_app.tsx';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useSlice } from '#store/hooks.ts';
import { dataScreens } from './data_screens.tsx';
import { guideScreens } from './guide_screens.tsx';
import { journeyScenes } from './journey_screens.tsx';
import { memberScreens } from './member_screens.tsx';
import { routineTaskScreens } from './routine_task_screens.tsx';
import { rechargeResults, widgets } from './shared_widgets.tsx';
import { shopDataWidgets } from './shop_data_widgets.tsx';

/** Screens and components of the mini apps, to open here by themselves. */
const screens: Scene[] = [
  { key: 'productionBundle', title: '我的产品包', screen: MyBundlesPage, hideNavBar: true },
  { key: 'monthTarget', title: '月度指标设置', screen: MonthTargetScreen },
  { key: 'targetHistory', title: '指标设置记录', screen: TargetHistoryScreen },
  { key: 'targetHelper', title: '指标设置说明', screen: TargetHelperScreen, hideNavBar: true },
  { key: 'salesIndicator', title: '销售指标说明', screen: SalesIndicators },
  { key: 'noviceTasks', title: '新手任务', screen: NoviceTasks },
  { key: 'articles', title: '业绩提升', screen: ArticleListScreen, hideNavBar: true },
  {
    key: 'article',
    title: '详情',
    screen: BusinessArticleDetail,
    props: { id: 201, currentTab: 'case', path: 'case/home/201' },
  },
  { key: 'collection', title: '收藏', screen: ArticleCollectionScreen },
  { key: 'bossMine', title: '店老板的个人页', screen: BossMine, hideNavBar: true },
  ...routineTaskScreens,
  ...memberScreens,
  ...guideScreens,
  ...journeyScenes,
  ...shopDataWidgets,
  ...dataScreens,
  ...widgets,
];
/**
 * One store serves all the screens, so a screen added above also needs the parts that hold its
 * slices. Order carries no meaning here; the list is nearly alphabetical.
 */
const parts = [
  articlesPart,
  distributionPart,
  journeysPart,
  memberPart,
  membersPart,
  minePart,
  monthTargetPart,
  noteAllowance,
  noviceTasksPart,
  ordersPart,
  productionBundlePart,
  shopDataPart,
  totalSales,
  tasksPart,
];

/**
 * Shows the explanation of three indicators, each with a different period.
 */
function SalesIndicators() {
  const dispatch = useDispatch();
  // Runs once, when the screen opens. The rows don't load anything themselves, they read what is
  // in the store.
  useEffect(() => {
    dispatch(StoreAction.loadStore({ time: 'today' }));
  }, []);
  return (
    <>
      <SalesIndicatorRow type="sales" time="today" />
      <SalesIndicatorRow type="trade_member" time="yesterday" />
      <SalesIndicatorRow type="create_member" time="current_month" />
    </>
  );
}

/**
 * `figure` serves twice: as the title of the row, such as "sales today", and spread as the
 * properties of the popup.
 */
function SalesIndicatorRow(figure: { type: SalesIndicator; time: SalesPeriod }) {
  const { result } = useSlice(totalSales);
  // Each row has a popup of its own. It is mounted together with the row, so the ref is set before
  // anyone can press the cell.
  const popup = useRef<PopupRef>(null);
  return (
    <>
      <Cell title={`${figure.type} ${figure.time}`} isLink onPress={() => popup.current!.show()} />
      <SalesIndicatorPopup {...figure} result={result} ref={popup} />
    </>
  );
}

/**
 * Supplies by hand the roles and the menu that the page expects as properties.
 */
function BossMine() {
  // Each name is used as the code too. That keeps the codes distinct as long as no name is listed
  // twice.
  const roles = ['店老板', '店长', '法人', '区域经理', '导购', '收银员', '超级管理员'];
  // Two entries have an empty address, which leaves the page nothing but their code to tell what
  // they open.
  const menu = [
    { name: '短信充值', url: '/rn.html?app=NoteRechargeApp', code: 'note-recharge' },
    { name: '关注我们', url: '', code: 'attention-to-us' },
    { name: '关于', url: '', code: 'about' },
  ];
  return (
    <BossMinePage
      superRole={{ result: roles.map((name) => ({ role_code: name, role_name: name })) }}
      contentTab={menu}
    />
  );
}

function NoviceTasks() {
  // The action needs both the code of the organisation and the id of the staff member, and both
  // come from the launch data.
  const { id: staffId, org } = useLaunch().staff;
  const dispatch = useDispatch();
  const { records } = useSlice(noviceTasks);
  // The empty dependency list loads the tasks once per opening. Until they arrive, the screen
  // renders whatever records the slice already holds.
  useEffect(() => {
    dispatch(NoviceTasksAction.loadNoviceTasks({ orgCode: org.code, staffId }));
  }, []);
  // The state `completed` decides both the label and whether the row can be pressed; any other
  // state counts as still to do. `isLast` compares positions: of three records, the one with index
  // 2 is the last.
  return (
    <ScrollView style={{ paddingHorizontal: 16, backgroundColor: 'white' }}>
      {records.map(({ id, name, state }, index) => (
        <NoviceTaskRow
          key={id}
          label={name}
          action={state === 'completed' ? '已完成' : '去完成'}
          disabled={state === 'completed'}
          isLast={index === records.length - 1}
        />
      ))}
    </ScrollView>
  );
}

/** The scenes that the shared screens open. Each mini app has its own, so these only stand in for them. */
const foreignScenes: Scene[] = [
  { key: 'productDetail', title: 'productDetail', screen: PropertiesScreen },
  { key: 'helper', title: 'helper', screen: PropertiesScreen },
  ...rechargeResults,
];

/** Shows the properties with which a scene was opened. */
function PropertiesScreen(props: Record<string, unknown>) {
  // `JSON.stringify` leaves out functions, so a scene opened with `{ id: 1, onDone }` shows just
  // the id. A property that refers to itself would make it throw.
  return <Text style={{ padding: 16 }}>{JSON.stringify(props, null, 2)}</Text>;
}

/** Links to all shared screens. */
function Home() {
  // The key serves as React's key and as the name that the router opens. Two scenes with the same
  // key, even from different imported lists, would therefore get in each other's way.
  const router = useRouter();
  return (
    <ScrollView>
      {screens.map(({ key, title }) => (
        <Cell key={key} title={title} isLink onPress={() => router.open(key)} />
      ))}
    </ScrollView>
  );
}

/**
 * The home page renders `screens` alone. `foreignScenes` have to be registered here as well, or
 * the router wouldn't know the keys that the shared screens and the payment sheet open.
 */
export default miniApp({
  parts,
  scenes: [{ key: 'screens', title: '共用页面', screen: Home }, ...screens, ...foreignScenes],
});
