/*
 * Shows date pickers behind fields: full dates, months, options with units, and a limited range.
 * The screen owns the states and hands each `useState` pair to a `DateChoiceField`, which shows
 * the parts joined by slashes and stores what the picker confirms. Dates are arrays of numbers,
 * year first.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { DatePicker } from '#components/picker/DatePicker.tsx';
import type { WheelDatePickerProps } from '#components/picker/WheelDatePicker.tsx';
import { Formatter, Theme } from '#shell/common/index.ts';
import { WhiteSpace } from '../widgets/WhiteSpace';
import { ChoiceField } from './ChoiceField';
import { DemoBlock, DemoDesc, DemoScreen } from './DemoScreen';

/**
 * The type annotation keeps the entries as column names; a bare array would widen to `string[]`.
 */
const yearAndMonth: WheelDatePickerProps['columnsType'] = ['year', 'month'];
/**
 * Looked up by column type in the formatter below, which appends the unit to an option's text: a
 * month column gets 月.
 */
const units = { year: '年', month: '月', day: '日' };

export function DemoDatePickerScreen({ title }: { title: string }) {
  // Kept in state so that the limits stay the same across renders, rather than moving with the
  // clock. Opened on 10 May 2024, the range runs from 2023/05/10 to 2024/05/10.
  const [limits] = useState(() => ({
    minDate: dayjs().subtract(1, 'year').toDate(),
    maxDate: new Date(),
  }));
  // Empty at first, so its field shows the placeholder, and its picker gets a separate
  // `defaultValue`.
  const dayState = useState<number[]>();
  const filledDayState = useState<number[] | undefined>([2022, 4, 26]);
  // Two fields share this state, so a month chosen in either shows in both. There is no day part,
  // to match the two columns.
  const monthState = useState<number[] | undefined>([2022, 3]);
  const limitedDayState = useState<number[]>();
  const from = Formatter.formatDateTime(limits.minDate, 'YYYY/MM/DD');
  const to = Formatter.formatDateTime(limits.maxDate, 'YYYY/MM/DD');
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <DateChoiceField
          label="选择日期"
          placeholder="请选择日期"
          title="选择日期"
          state={dayState}
          defaultValue={[2022, 3, 7]}
        />
        <DateChoiceField label="选择日期" title="选择日期" state={filledDayState} />
        <DateChoiceField
          label="选择月份"
          title="选择年月"
          state={monthState}
          columnsType={yearAndMonth}
        />
      </DemoBlock>
      <DemoBlock title="格式化选项">
        <DateChoiceField
          label="选择月份"
          title="选择年月"
          state={monthState}
          columnsType={yearAndMonth}
          formatter={(type, option) => ({ ...option, text: option.text + units[type] })}
        />
      </DemoBlock>
      <DemoBlock title="选择范围">
        <DateChoiceField label="选择月份" title="选择年月" state={limitedDayState} {...limits} />
      </DemoBlock>
      <WhiteSpace.VSpace size={Theme.V_SPACING_SM} />
      <DemoDesc padding>{`只能选择${from}~${to}之间的日期`}</DemoDesc>
    </DemoScreen>
  );
}

/**
 * Apart from the members below, the props go to the picker unchanged.
 */
interface DateChoiceFieldProps extends WheelDatePickerProps {
  label: string;
  placeholder?: string;
  /** The chosen date and its setter, as `useState` returns them. */
  state: [number[] | undefined, (date: number[]) => void];
}

function DateChoiceField({
  label,
  placeholder = '请选择',
  state,
  ...picker
}: DateChoiceFieldProps) {
  // [2022, 4, 26] is shown as 2022/4/26, with no padding; an undefined value leaves the
  // placeholder. `value` and `onConfirm` follow the spread, so the state wins over props of the
  // same name.
  const [value, setValue] = state;
  return (
    <ChoiceField
      label={label}
      placeholder={placeholder}
      value={value?.join('/')}
      picker={
        <DatePicker
          {...picker}
          value={value}
          onConfirm={({ selectedValues }) => setValue(selectedValues)}
        />
      }
    />
  );
}
