import dayjs from 'dayjs';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlainTabs } from '#components/bars/PlainTabs.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { CalendarPicker, type CalendarPickerRef } from '#components/calendar/CalendarPicker.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { parseDateRange, SwimDateRangeKeys } from '../store/desk_rules';
import type { SwimShop } from '../store/records';
import { poolsByDate } from '../store/swim_desk';
import { PoolCard } from './PoolCard';
import { poolReservationsScene } from './PoolReservationsScreen';

interface DaysTabProps {
  shop: SwimShop;
  date: string;
  onChange: (date: string) => void;
}

/** How full the pools are on one day. */
export function DaysTab({ shop, date, onChange }: DaysTabProps) {
  const router = useRouter();
  const calendar = useRef<CalendarPickerRef>(null);
  const pools = useLoaded(poolsByDate, { shopId: shop.id, date });
  const days = [
    { label: '当日', value: parseDateRange(SwimDateRangeKeys.CURRENT_DAY)!.date! },
    { label: '明日', value: parseDateRange(SwimDateRangeKeys.NEXT_DAY)!.date! },
  ];
  const isOther = days.every(({ value }) => value !== date);
  return (
    <View style={styles.fill}>
      <View style={local.bar}>
        <PlainTabs
          options={days}
          chosen={date}
          onChoose={onChange}
          hitSlop={8}
          tabStyle={local.pill}
          chosenStyle={local.on}
          textStyle={local.pillText}
          chosenTextStyle={local.onText}
        />
        <Press hitSlop={8} onPress={() => calendar.current?.open()} style={local.date}>
          <Glyph name="calendar" size={18} color={Theme.DEPUTY_COLOR} />
          <Text style={local.dateText}>{isOther ? date : '选择日期'}</Text>
        </Press>
      </View>
      <ScrollView refreshControl={drawRefresh(pools)} style={styles.fill}>
        <LoadedView store={pools} isEmpty={!pools.result.length} empty="暂无数据...">
          {(list) =>
            list.map((pool, index) => (
              <PoolCard
                key={pool.id}
                pool={pool}
                index={index}
                onOpen={() =>
                  router.open(poolReservationsScene, {
                    params: { shopId: shop.id, poolId: pool.id, date },
                  })
                }
              />
            ))
          }
        </LoadedView>
      </ScrollView>
      <CalendarPicker
        key={date}
        ref={calendar}
        date={date}
        minMonth={dayjs().subtract(1, 'month').format('YYYYMM')}
        maxMonth={dayjs().add(2, 'month').format('YYYYMM')}
        onConfirm={onChange}
      />
    </View>
  );
}

const local = StyleSheet.create({
  bar: {
    ...styles.layoutRow,
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    minHeight: 48,
    paddingHorizontal: Theme.PADDING_MD,
    backgroundColor: Theme.WHITE,
  },
  pill: {
    ...styles.layoutCenterCenter,
    height: 30,
    minWidth: 64,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: Theme.DEPUTY_COLOR,
  },
  on: { backgroundColor: Theme.DEPUTY_COLOR },
  pillText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  onText: { color: Theme.WHITE },
  date: { ...styles.layoutRow, alignItems: 'center', gap: 4, marginLeft: 'auto' },
  dateText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
});
