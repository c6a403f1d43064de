import { useLaunch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

export interface ContestLaunch {
  /** Id of the contest. */
  id: Id;
  /** The role of the user, one of `Role` in `features/contests/`. */
  role: number;
  /**
   * Chooses the first scene. 0 to 3 open the split of the target:
   * - 0: not split yet.
   * - 1: split over the shops.
   * - 2 and 3: the shops have split their own targets too.
   *
   * 4 opens the ranking, 5 and 6 the list of contests.
   */
  splitStatus?: number;
  /**
   * The ranking starts with the legions (groups of shops) if this is 0 and the user leads several shops, otherwise with
   * the shops.
   */
  splitType?: number;
  shopId?: Id;
  activityName?: string;
}

const parseDigits = (value: unknown) =>
  typeof value === 'string' && /^\d+$/.test(value) ? Number(value) : value;

/** Reads the launch parameters. In a link, numbers are texts. */
export const readContestLaunch = (params: Record<string, unknown>) =>
  ({
    ...params,
    role: parseDigits(params.role),
    splitStatus: parseDigits(params.splitStatus),
    splitType: parseDigits(params.splitType),
  }) as ContestLaunch;

export const useContestLaunch = () => readContestLaunch(useLaunch().params);
