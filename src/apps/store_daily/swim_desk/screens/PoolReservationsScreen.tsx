import dayjs from 'dayjs';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { poolsByDate } from '../store/swim_desk';
import { getLabelColor } from './marks';
import { ReservationCard } from './ReservationCard';

interface PoolReservationsScreenProps {
  params: { shopId: Id; poolId: Id; date: string };
}

/** The reservations of one pool on one day. */
export function PoolReservationsScreen({
  params: { shopId, poolId, date },
}: PoolReservationsScreenProps) {
  useSceneBar({ title: `${dayjs(date).format('MM月DD日')}预约` });
  const pools = useLoaded(poolsByDate, { shopId, date });
  const pool = pools.result.find(({ id }) => isSameId(id, poolId));
  const reservations = (pool?.sessions ?? []).flatMap(({ reservation }) => reservation ?? []);
  return (
    <ScrollView
      refreshControl={pullToRefresh(pools)}
      contentContainerStyle={styles.safeAreaInsetBottom}
    >
      <LoadedView store={pools} isEmpty={!reservations.length} empty="该泳池暂无预约">
        {reservations.map((reservation, index) => (
          <ReservationCard
            key={reservation.id}
            shopId={shopId}
            reservation={reservation}
            date={date}
            color={getLabelColor(index)}
          />
        ))}
      </LoadedView>
    </ScrollView>
  );
}

export const poolReservationsScene = scene({
  key: 'poolReservations',
  title: '游泳馆预约详情',
  screen: PoolReservationsScreen,
});
