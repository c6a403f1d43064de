import {
  ArticleAction,
  CollectionAction,
  HomeAction,
  OperateAction,
} from '../articles/article_actions';
import { FinanceDataActions } from '../finance_data/finance_data';
import { ProductionActions, ProductionBundleActions } from '../product_bundles/product_bundles';
import { DistributionsAction } from '../purchase_orders/actions';
import { NoteRechargeAction } from '../sms_allowance/sms_allowance';
import { DashboardAction } from '../workbench/dashboard';
import { MineActions } from '../workbench/mine';
import {
  CompanyEyeActions,
  ConfigActions,
  FinancialAction,
  NoticeAction,
  StoreAction,
  TargetAction,
  WorkbenchAction,
} from './home_actions';
import { performance } from './performance';
import { backlog, history, statistics } from './todos';

/** All action groups of the boss apps. */
export const BossActions = {
  ConfigActions,
  ProductionBundleActions,
  ProductionActions,
  CompanyEyeActions,
  BacklogAction: backlog.actions,
  HistoryAction: history.actions,
  StatisticsAction: statistics.actions,
  HomeAction,
  ArticleAction,
  CollectionAction,
  OperateAction,
  PerformanceAction: performance.actions,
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
