/*
 * Takes a tap on a figure to the list behind it. The figure's `list` decides the scene, its label
 * becomes the title, and `dateType` goes along, so that the list starts on the period the figure
 * was shown for.
 */
import { useRouter } from '#shell/router/hooks.tsx';
import { awardListScene } from './awards/AwardListScreen';
import type { GuideFigure } from './figures';
import { orderListScene } from './orders/OrderListScreen';
import type { GuidePeriod } from './periods';
import { memberListScene } from './statistics/MemberListScreen';

/** Opens the list behind a figure. */
export function useOpenFigure(dateType: GuidePeriod) {
  const router = useRouter();
  return ({ label: title, list }: GuideFigure) => {
    if (list === 'orders') {
      router.open(orderListScene, { params: { title, dateType } });
    } else if (list === 'awards') {
      // `select` offers a choice of award types.
      router.open(awardListScene, { params: { title, select: true, dateType } });
    } else {
      // Here `list` is an object, and its `members` tells the member screen which list to load.
      router.open(memberListScene, { params: { title, url: list.members, dateType } });
    }
  };
}
