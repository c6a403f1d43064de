import { useLaunch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

/** What the mini app is opened with; numbers may come as texts. */
export interface ContestLaunch {
  /** The contest. */
  id: Id;
  /** Whose the user is: 0 a legion's, 1 a shop's, 2 a guide, 3 the organisation's. */
  role: number;
  /** 0 to 3 while the target is split, 4 for the ranking, 5 and 6 for all contests. */
  splitStatus?: number;
  /** 0 opens the ranking of the legions. */
  splitType?: number;
  shopId?: Id;
  activityName?: string;
}

const numberOf = (value: unknown) =>
  typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;

export const readContestLaunch = ({
  role,
  splitStatus,
  splitType,
  ...others
}: Record<string, unknown>): ContestLaunch =>
  ({
    ...others,
    role: numberOf(role),
    splitStatus: numberOf(splitStatus),
    splitType: numberOf(splitType),
  }) as ContestLaunch;

export const useContestLaunch = () => readContestLaunch(useLaunch().params);

/** They lead more than one shop. */
export const leadsShops = ({ role }: ContestLaunch) => role === 0 || role === 3;
