/*
 * Shows the cashback payments of a member, each as a card with the amount, the phone number, the
 * shop and the time. The rows come from the store of `referrerInfo`, for the membership that
 * `benefitQuery` finds in `params`.
 */
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { scene } from '#shell/router/router.ts';
import { useLoaded } from '#store/hooks.ts';
import type { BenefitListProps } from '../records';
import { plainYuan } from '../screens/parts';
import { BenefitCard } from './BenefitCard';
import { benefitQuery } from './benefit_query';
import type { Cashback } from './benefit_records';
import { referrerInfo } from './benefits';

/** Lists the cashback that the member got for referring others to PLUS. */
const ReferrerInfoScreen = ({ params }: BenefitListProps) => (
  <SimplePagedList
    store={useLoaded(referrerInfo, benefitQuery(params))}
    itemView={drawCashback}
    empty="暂无推荐返现记录"
  />
);

/**
 * A failed payment keeps its amount and gets the note 返现失败 behind it. In other states, such as
 * `init`, the amount stands alone.
 */
const drawCashback = ({
  item: { price, state, phone, shop, execute_time },
}: {
  item: Cashback;
}) => (
  <BenefitCard
    worth={`+${plainYuan(price)}${state === 'fail' ? '(返现失败)' : ''}`}
    facts={[
      ['推荐人手机号：', phone],
      ['开通/续费门店：', shop],
      ['返现时间：', Formatter.formatDateTime(execute_time)],
    ]}
  />
);

export const referrerInfoScene = scene({
  key: 'referrerInfo',
  title: '返现详情',
  screen: ReferrerInfoScreen,
});
