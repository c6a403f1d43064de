import { useLaunch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

export interface ContestLaunch {
  /** Id of the contest. */
  id: Id;
  /** One of `Role`. */
  role: number;
  /**
   * Chooses the first scene:
   * - 0 to 3: the split of the target. With 2 and 3, the shops have already split their own targets.
   * - 4: the ranking.
   * - 5 and 6: the list of contests.
   */
  splitStatus?: number;
  /** With 0 the ranking starts with the legions. */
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
