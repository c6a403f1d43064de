import dayjs from 'dayjs';
import { useDispatch } from 'react-redux';
import { useSlice } from '#store/hooks.ts';
import { ScopeAction, scope } from '../store/work_checks';
import { DateSelect } from './DateSelect';

/** Formats a day, by default today, as "2024-05-01". */
const formatDay = (date?: Date) => dayjs(date).format('YYYY-MM-DD');

export function useDay(): { day: string; isToday: boolean } {
  const { date } = useSlice({ scope });
  const today = formatDay();
  const day = date ?? today;
  return { day, isToday: day === today };
}

/** Chooses the day for all screens. */
export function DayBar() {
  const dispatch = useDispatch();
  const { day } = useDay();
  return (
    <DateSelect
      date={dayjs(day).toDate()}
      maxDate={dayjs().startOf('day').toDate()}
      onChange={(date) => {
        const chosen = formatDay(date);
        // Null stands for today, so that tomorrow the screens show the new day.
        dispatch(ScopeAction.setCurrentDate(chosen === formatDay() ? null : chosen));
      }}
    />
  );
}
