import { BossActions } from '#features/boss_home/boss_actions.ts';
import { LogoutAction } from './logout';

const {
  ProductionBundleActions,
  ProductionActions,
  CollectionAction,
  PerformanceAction,
  StoreAction,
  TargetAction,
  ...shared
} = BossActions;

/** The index of what the app can be asked for: what the boss apps share, and the log-out. */
export const BossV3Actions = { ...shared, LogoutAction };
