import { scene } from '../../../../shell/router/router';
import type { BenefitListProps } from '../records';

function ReferrerInfoScreen(_: BenefitListProps) {
  return null;
}

export const referrerInfoScene = scene({
  key: 'referrerInfo',
  title: '返现详情',
  screen: ReferrerInfoScreen,
});
