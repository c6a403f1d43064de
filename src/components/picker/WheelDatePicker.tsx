import dayjs from 'dayjs';
import { type DateColumn, dateChoice, numbers } from './date_choice';
import { type PickerChoice, PickerSheet, type PickerSheetProps } from './PickerSheet';

export type { DateColumn } from './date_choice';

interface DateOption {
  text: string;
  value: string;
}

export interface WheelDatePickerProps extends Omit<PickerSheetProps<number>, 'onChange'> {
  /** The columns, in the order of the wheels. */
  columnsType?: DateColumn[];
  minDate?: Date;
  maxDate?: Date;
  /** The date to start with, as a number for each column. */
  value?: number[];
  /** Used when `value` is empty. */
  defaultValue?: number[];
  /** Changes the text of an option. */
  formatter?: (type: DateColumn, option: DateOption) => DateOption;
  /** Limits the options of a column. */
  filter?: (type: DateColumn, options: DateOption[]) => DateOption[];
  /** Called when a wheel has been turned. */
  onChange?: (
    choice: PickerChoice<number> & { columnIndex: number; columnType: DateColumn },
  ) => void;
}

const labels: Record<DateColumn, string> = { year: '年', month: '月', day: '日' };

const tenYearsAgo = dayjs().subtract(10, 'year').toDate();
const inTenYears = dayjs().add(10, 'year').toDate();

/** The date for the values of the year, month and day wheels. */
export const dateOf = ([year, month = 1, day = 1]: number[]) => new Date(year!, month - 1, day);

/** A picker with wheels for year, month and day, between two dates. */
export function WheelDatePicker({
  columnsType = ['year', 'month', 'day'],
  minDate = tenYearsAgo,
  maxDate = inTenYears,
  value,
  formatter = (_, option) => option,
  filter = (_, options) => options,
  onChange,
  ...sheet
}: WheelDatePickerProps) {
  const unsupported = columnsType.find((type) => !(type in labels));
  if (unsupported) throw new Error(`DatePicker: unsupported columns type: ${unsupported}`);

  const options = (type: DateColumn, first: number, last: number) => {
    const all = numbers(first, last).map((number) => ({ text: `${number}`, value: `${number}` }));
    return filter(type, all).map((option) => {
      const formatted = formatter(type, option);
      return { text: formatted.text, value: Number(option.value), source: formatted };
    });
  };
  return (
    <PickerSheet
      {...sheet}
      value={value?.length ? value : undefined}
      labels={columnsType.map((type) => labels[type])}
      wheelsFor={(values) => {
        const wanted = Object.fromEntries(columnsType.map((type, i) => [type, values[i]]));
        const { offered, chosen } = dateChoice(wanted, { min: minDate, max: maxDate, options });
        return {
          columns: columnsType.map((type) => offered[type]),
          values: columnsType.map((type) => chosen[type]),
        };
      }}
      onChange={(choice) => onChange?.({ ...choice, columnType: columnsType[choice.columnIndex]! })}
    />
  );
}
