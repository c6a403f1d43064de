import { BossActions } from '#features/boss_home/boss_actions.ts';
import { LogoutAction } from './logout';

// These groups are left out.
const {
  ProductionBundleActions,
  ProductionActions,
  CollectionAction,
  PerformanceAction,
  StoreAction,
  TargetAction,
  ...shared
} = BossActions;

/** The action groups of the app: those that it shares with the older boss app, and the log-out. */
export const BossV3Actions = { ...shared, LogoutAction };
