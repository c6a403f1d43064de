/*
 * Lists the reservations of one pool on one day, read from the pools that are already in the
 * store. The scene parameters pick the pool, its sessions yield the reservations, and each becomes
 * a full ReservationCard that also gets the day.
 */
import dayjs from 'dayjs';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadEmptyView } from '#components/loading/LoadEmptyView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useSlice } from '#store/hooks.ts';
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
  // The home screen has loaded them for this day.
  const { result: pools } = useSlice(poolsByDate);
  // The parameter and the stored id are compared with isSameId instead of ===. If the pool isn't
  // found, the list below is empty and the screen shows its empty message.
  const pool = pools.find(({ id }) => isSameId(id, poolId));
  // A session without a reservation yields an empty array, which flatMap drops, so 5 sessions with
  // 2 reservations give 2 cards.
  const reservations = (pool?.sessions ?? []).flatMap(({ reservation }) => reservation ?? []);
  if (!reservations.length) return <LoadEmptyView message="该泳池暂无预约" />;
  return (
    <ScrollView contentContainerStyle={styles.safeAreaInsetBottom}>
      {reservations.map((reservation, index) => (
        <ReservationCard
          key={reservation.id}
          shopId={shopId}
          reservation={reservation}
          date={date}
          color={getLabelColor(index)}
        />
      ))}
    </ScrollView>
  );
}

export const poolReservationsScene = scene({
  key: 'poolReservations',
  title: '游泳馆预约详情',
  screen: PoolReservationsScreen,
});
