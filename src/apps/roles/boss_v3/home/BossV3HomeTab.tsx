import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { FinanceDataActions } from '#features/finance_data/finance_data.ts';
import { RoleHeader, type RoleHeaderProps } from '#features/workbench/RoleHeader.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useSceneReturn } from '#shell/router/hooks.tsx';
import { useLoad, useLoaded } from '#store/hooks.ts';
import { creditSummary } from '../store/credit_summary';
import { CreditQuotaCard } from './CreditQuotaCard';
import { OrderFundCard } from './OrderFundCard';
import { TodoCarousel } from './TodoCarousel';

type BossV3HomeTabProps = Pick<RoleHeaderProps, 'superRole' | 'currentRole'>;

/** The states of the credit in which the home has no card for orders. */
const STATES_WITHOUT_ORDER_CARD = ['disabled', 'annual_verification', 'refused', 'audit'];

/** The home of a store boss: credit, open to-dos and orders. */
export function BossV3HomeTab({ superRole, currentRole }: BossV3HomeTabProps) {
  const dispatch = useDispatch();
  const { staff } = useLaunch();
  const retailerCode = staff.retailer.code;
  const credit = useLoaded(creditSummary, { org: retailerCode });
  // The mini apps that the cards open can change the credit.
  useSceneReturn(credit.reload);
  // Loads the month's finance data, which no card of this home shows.
  useLoad(() => {
    const month = `${dayjs().format('YYYY-MM')}-01 00:00:00`;
    dispatch(FinanceDataActions.loadHome({ params: { org_code: retailerCode, month } }));
  });
  return (
    <View style={styles.fullScreen}>
      <View style={local.background} />
      <RoleHeader
        title={staff.org.name}
        superRole={superRole}
        currentRole={currentRole}
        openChangeIdentity={false}
      />
      <ScrollView contentContainerStyle={local.cards}>
        <CreditQuotaCard credit={credit} />
        <TodoCarousel />
        {!STATES_WITHOUT_ORDER_CARD.includes(credit.result.quota_state) && (
          <OrderFundCard summary={credit.result} />
        )}
      </ScrollView>
    </View>
  );
}

const local = StyleSheet.create({
  background: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 180,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  cards: { padding: Theme.PADDING_MD, paddingTop: Theme.PADDING_XS, gap: Theme.PADDING_MD },
});
