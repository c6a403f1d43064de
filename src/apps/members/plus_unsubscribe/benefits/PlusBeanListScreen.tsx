import { scene } from '../../../../shell/router/router';
import type { BenefitListProps } from '../records';

function PlusBeanListScreen(_: BenefitListProps) {
  return null;
}

export const plusBeanListScene = scene({
  key: 'plusBeanList',
  title: 'PLUS豆详情',
  screen: PlusBeanListScreen,
});
