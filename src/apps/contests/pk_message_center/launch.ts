import { useLaunch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

/** The launch parameters. Numbers may come as texts. */
export interface ContestLaunch {
  /** The contest. */
  id: Id;
  /** The user's level: 0 leads a legion, 1 a shop, 2 is a guide, 3 leads the organisation. */
  role: number;
  /** 0 to 3 open the split of the target, 4 the ranking, 5 and 6 the list of contests. */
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

/** Whether the user leads more than one shop. */
export const leadsShops = ({ role }: ContestLaunch) => role === 0 || role === 3;
