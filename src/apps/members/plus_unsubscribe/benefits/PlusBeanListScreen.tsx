/*
 * Shows the bean records of a member, each as a card with the amount, the order number and the
 * time. `kinds` maps the `action_type` of a record to the sign, the color and the label of the
 * time.
 */
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { BenefitListProps } from '../records';
import { BenefitCard } from './BenefitCard';
import { benefitQuery } from './benefit_query';
import type { BeanRecord } from './benefit_records';
import { plusBean } from './benefits';

/** Lists the beans that the member received and spent. */
const PlusBeanListScreen = ({ params }: BenefitListProps) => (
  <SimplePagedList
    store={useLoaded(plusBean, benefitQuery(params))}
    itemView={drawBeans}
    empty="没有PLUS豆的相关记录"
  />
);

/**
 * A received amount of 30 becomes "+30". A spent amount of -12 stays "-12", as a sign of its own
 * would double the minus.
 */
const kinds: Partial<Record<string, { sign: string; color: string; timeLabel: string }>> = {
  plus: { sign: '+', color: '#4AB916', timeLabel: '返豆时间:' },
  // The amount of spent beans is negative already.
  minus: { sign: '', color: '#FF0000', timeLabel: '消费时间:' },
};

function drawBeans({ item: { action_type, amount, order_no, time } }: { item: BeanRecord }) {
  // Another `action_type` gives undefined here. The card then shows no amount, and its time has an
  // empty label.
  const kind = kinds[action_type];
  return (
    <BenefitCard
      worth={kind && `${kind.sign}${amount}`}
      worthColor={kind?.color}
      facts={[
        ['订单号:', order_no],
        [kind?.timeLabel ?? '', Formatter.formatDateTime(time)],
      ]}
    />
  );
}

export const plusBeanListScene = scene({
  key: 'plusBeanList',
  title: 'PLUS豆详情',
  screen: PlusBeanListScreen,
});
