import { useLaunch } from '#shell/launch.ts';
import type { Id } from '#store/answer.ts';

export interface ContestLaunch {
  /** Id of the contest. */
  id: Id;
  /** One of `Role`. */
  role: number;
  /**
   * Chooses the first scene. 0 to 3 tell how far the target is split:
   * - 0: not yet.
   * - 1: over the shops.
   * - 2 and 3: the shops have split their own targets too.
   * - 4: the ranking.
   * - 5 and 6: the list of contests.
   */
  splitStatus?: number;
  /** With 0, users who lead several shops first see the ranking of the legions. All others start with the shops. */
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
