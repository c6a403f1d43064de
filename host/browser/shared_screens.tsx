import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { useDispatch } from 'react-redux';
import { distributionPart } from '../../src/apps/roles/guide/distribution/distribution';
import { ordersPart } from '../../src/apps/roles/guide/orders/orders';
import { ArticleCollectionScreen } from '../../src/articles/ArticleCollectionScreen';
import { ArticleListScreen } from '../../src/articles/ArticleListScreen';
import { BusinessArticleDetail } from '../../src/articles/BusinessArticleDetail';
import { articlesPart } from '../../src/articles/documents';
import { StoreAction } from '../../src/boss/boss_groups';
import {
  SalesIndicatorPopup,
  type SalesIndicatorPopupProps,
} from '../../src/boss/SalesIndicatorPopup';
import { store, storeSalesPart } from '../../src/boss/store_sales';
import { Cell } from '../../src/components/Cell';
import type { PopupRef } from '../../src/components/Popup';
import { Text } from '../../src/components/Text';
import { journeysPart } from '../../src/journeys/journeys';
import { memberPart } from '../../src/members/member';
import { membersPart } from '../../src/members/member_list';
import { MonthTargetScreen } from '../../src/month_target/MonthTargetScreen';
import { monthTargetPart } from '../../src/month_target/month_target';
import { TargetHelperScreen } from '../../src/month_target/TargetHelperScreen';
import { TargetHistoryScreen } from '../../src/month_target/TargetHistoryScreen';
import { NoviceTaskRow } from '../../src/novice_tasks/NoviceTaskRow';
import {
  NoviceTasksAction,
  noviceTasks,
  noviceTasksPart,
} from '../../src/novice_tasks/novice_tasks';
import { MyBundlesPage } from '../../src/product_bundles/MyBundlesPage';
import { productionBundlePart } from '../../src/product_bundles/product_bundles';
import { tasksPart } from '../../src/routine_tasks/tasks';
import { miniApp } from '../../src/shell/mini_app';
import { useRouter } from '../../src/shell/router/hooks';
import type { Scene } from '../../src/shell/router/router';
import { shopDataPart } from '../../src/shop_data/shop_data';
import { noteAllowancePart } from '../../src/sms_allowance/sms_allowance';
import { useSlice } from '../../src/store/hooks';
import { BossMinePage } from '../../src/workbench/BossMinePage';
import type { MinePageProps } from '../../src/workbench/MinePage';
import { minePart } from '../../src/workbench/mine';
import { dataScreens } from './data_screens.tsx';
import { guideScreens } from './guide_screens.tsx';
import { journeyScenes } from './journey_screens.tsx';
import { memberScreens } from './member_screens.tsx';
import { routineTaskScreens } from './routine_task_screens.tsx';
import { widgetResults, widgets } from './shared_widgets.tsx';
import { shopDataWidgets } from './shop_data_widgets.tsx';

/** The screens that several mini apps share, each with what it needs of a store. */
const screens: Scene[] = [
  { key: 'productionBundle', title: '我的产品包', screen: MyBundlesPage, hideNavBar: true },
  { key: 'monthTarget', title: '月度指标设置', screen: ofOrg(MonthTargetScreen) },
  { key: 'targetHistory', title: '指标设置记录', screen: ofOrg(TargetHistoryScreen) },
  { key: 'targetHelper', title: '指标设置说明', screen: TargetHelperScreen, hideNavBar: true },
  { key: 'salesIndicator', title: '销售指标说明', screen: SalesIndicators },
  { key: 'noviceTasks', title: '新手任务', screen: NoviceTasks },
  { key: 'articles', title: '业绩提升', screen: ArticleListScreen, hideNavBar: true },
  {
    key: 'article',
    title: '详情',
    screen: BusinessArticleDetail,
    props: { params: { id: 201, currentTab: 'case', path: 'case/home/201' } },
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
const parts = [
  articlesPart,
  distributionPart,
  journeysPart,
  memberPart,
  membersPart,
  minePart,
  monthTargetPart,
  noteAllowancePart,
  noviceTasksPart,
  ordersPart,
  productionBundlePart,
  shopDataPart,
  storeSalesPart,
  tasksPart,
];

/** Some screens take a user whose `org` is the organisation's code. */
function ofOrg(Screen: (props: { user: { org: string } }) => React.ReactNode) {
  return ({ org }: { org: { code: string } }) => <Screen user={{ org: org.code }} />;
}

function SalesIndicators() {
  const dispatch = useDispatch();
  const { result } = useSlice({ store });
  const popups = useRef<PopupRef[]>([]);
  useEffect(() => {
    dispatch(StoreAction.loadStore({ time: 'today' }));
  }, []);
  const shown: Omit<SalesIndicatorPopupProps, 'ref'>[] = [
    { type: 'sales', time: 'today' },
    { type: 'trade_member', time: 'yesterday' },
    { type: 'create_member', time: 'current_month' },
  ];
  return shown.map((props, index) => (
    <Cell
      key={index}
      title={`${props.type} ${props.time}`}
      isLink
      onPress={() => popups.current[index]?.show()}
      value={
        <SalesIndicatorPopup
          {...props}
          result={result}
          ref={(popup) => {
            popups.current[index] = popup!;
          }}
        />
      }
    />
  ));
}

function BossMine({ user, org }: Pick<MinePageProps, 'user' | 'org'>) {
  const posts = ['店老板', '店长', '法人', '区域经理', '导购', '收银员', '超级管理员'];
  const menu = [
    { name: '短信充值', url: '/rn.html?app=NoteRechargeApp', code: 'note-recharge' },
    { name: '关注我们', url: '', code: 'attention-to-us' },
    { name: '关于', url: '', code: 'about' },
  ];
  return (
    <BossMinePage
      user={user}
      org={org}
      superRole={{ result: posts.map((name) => ({ role_code: name, role_name: name })) }}
      appInfo={{ soft_version: '2.33.0' }}
      contentTab={menu}
    />
  );
}

function NoviceTasks({ org, staff }: { org: { code: string }; staff: { id: number } }) {
  const dispatch = useDispatch();
  const { records } = useSlice({ noviceTasks });
  useEffect(() => {
    dispatch(NoviceTasksAction.loadNoviceTasks({ orgCode: org.code, staffId: staff.id }));
  }, []);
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

/** Scenes that belong to the mini apps around them. */
const elsewhere: Scene[] = [
  { key: 'productDetail', title: 'productDetail', screen: Opened },
  { key: 'helper', title: 'helper', screen: Opened },
  ...widgetResults,
];

function Opened({ org, user, staff, ...props }: Record<string, unknown>) {
  return <Text style={{ padding: 16 }}>{JSON.stringify(props, null, 2)}</Text>;
}

function Screens() {
  const router = useRouter();
  return (
    <ScrollView>
      {screens.map(({ key, title }) => (
        <Cell key={key} title={title} isLink onPress={() => router.open(key)} />
      ))}
    </ScrollView>
  );
}

export default miniApp({
  parts,
  scenes: [{ key: 'screens', title: '共用页面', screen: Screens }, ...screens, ...elsewhere],
  sceneProps: ({ staff }) => ({ org: staff.retailer, user: staff, staff }),
});
