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
import { MineActions } from '../workbench/mine';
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

/** The index of what boss apps can be asked for. A new one starts here; those that stand take single groups. */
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
