import { Formatter } from '#shell/common/formatter.ts';
import { scene } from '#shell/router/router.ts';
import type { BenefitListProps } from '../records';
import { BenefitCard } from './BenefitCard';
import { BenefitList } from './BenefitList';
import { type Cashback, ReferrerInfoAction } from './benefit_actions';
import { referrerInfo } from './benefits';

/** What the member got for friends who opened PLUS. */
const ReferrerInfoScreen = ({ params }: BenefitListProps) => (
  <BenefitList
    of={params}
    slice={{ referrerInfo }}
    load={ReferrerInfoAction.loadReferrerInfo}
    loadMore={ReferrerInfoAction.loadMoreReferrerInfo}
    itemView={drawCashback}
    empty="暂无推荐返现记录"
  />
);

const drawCashback = ({
  item: { price, state, phone, shop, execute_time },
}: {
  item: Cashback;
}) => (
  <BenefitCard
    worth={`+${price ?? 0}元${state === 'fail' ? '(返现失败)' : ''}`}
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
