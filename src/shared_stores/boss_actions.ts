import { ArticleAction, CollectionAction, HomeAction, OperateAction } from './article_actions';
import {
  BacklogAction,
  CompanyEyeActions,
  ConfigActions,
  DashboardAction,
  FinancialAction,
  HistoryAction,
  NoticeAction,
  PerformanceAction,
  StatisticsAction,
  StoreAction,
  TargetAction,
  WorkbenchAction,
} from './boss_groups';
import { FinanceDataActions } from './finance_data';
import { MineActions } from './mine';
import { ProductionActions, ProductionBundleActions } from './product_bundles';
import { DistributionsAction } from './purchase_orders/actions';
import { NoteRechargeAction } from './sms_allowance';

/** What the stores of the boss apps are built on. */
export const BossActions = {
  ConfigActions,
  ProductionBundleActions,
  ProductionActions,
  CompanyEyeActions,
  BacklogAction,
  HistoryAction,
  StatisticsAction,
  HomeAction,
  ArticleAction,
  CollectionAction,
  OperateAction,
  PerformanceAction,
  StoreAction,
  MineActions,
  WorkbenchAction,
  DistributionsAction,
  DashboardAction,
  NoteRechargeAction,
  FinanceDataActions,
  FinancialAction,
  NoticeAction,
  TargetAction,
};
