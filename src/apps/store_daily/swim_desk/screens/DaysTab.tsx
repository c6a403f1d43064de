/*
 * Lists a shop's pools for one day, each with its number of booked sessions, and opens a pool's
 * reservations on a press. The parent owns the date: DayBar reports a new one through onChange,
 * and when it returns as a prop, useLoaded queries poolsByDate with it.
 */
import { View } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { styles } from '#shell/common/styles.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import type { SwimShop } from '../store/records';
import { poolsByDate } from '../store/swim_desk';
import { DayBar } from './DayBar';
import { getLabelColor } from './marks';
import { PoolCard } from './PoolCard';
import { poolReservationsScene } from './PoolReservationsScreen';

interface DaysTabProps {
  shop: SwimShop;
  date: string;
  onChange: (date: string) => void;
}

/** The pools with the state of each session on one day. */
export function DaysTab({ shop, date, onChange }: DaysTabProps) {
  const router = useRouter();
  const pools = useLoaded(poolsByDate, { shopId: shop.id, date });
  // The reservations scene gets the same date, so it opens on the day shown here.
  const openPool = (poolId: Id) =>
    router.open(poolReservationsScene, { params: { shopId: shop.id, poolId, date } });
  // The length is read at each render, even before an answer, so pools.result must be an array
  // from the start. The card's color depends on its position, not on the pool's id.
  return (
    <View style={styles.fill}>
      <DayBar date={date} onChange={onChange} />
      <ScrollView refreshControl={pullToRefresh(pools)} style={styles.fill}>
        <LoadedView store={pools} isEmpty={!pools.result.length} empty="暂无数据...">
          {(list) =>
            list.map((pool, index) => (
              <PoolCard
                key={pool.id}
                pool={pool}
                booked={pool.sessions.filter(({ reservation }) => reservation).length}
                color={getLabelColor(index)}
                onOpen={() => openPool(pool.id)}
              />
            ))
          }
        </LoadedView>
      </ScrollView>
    </View>
  );
}
