import type { Ref } from 'react';
import { type FieldNames, findPath, formatPath, optionReader, toWheelOptions } from './options';
import { type PickerRef, PickerSheet, type PickerSheetProps } from './PickerSheet';
import type { WheelsState } from './use_wheels';

export type {
  PickerChoice,
  PickerRef,
  // The misspelt name is a fixed part of the kit.
  PickerSheetProps as MuitlPickerSharedProps,
} from './PickerSheet';

export interface MultiPickerProps<Value = unknown> extends PickerSheetProps<Value> {
  /** The options of each column. */
  columns?: object[][];
  fieldNames?: FieldNames;
}

const isFilled = (value: unknown) => value !== undefined && value !== null && value !== '';

/** A picker with independent wheels. */
export const MultiPicker = Object.assign(
  function MultiPicker<Value>({ columns = [], fieldNames, ...sheet }: MultiPickerProps<Value>) {
    const wheels = columns.map((options) => toWheelOptions<Value>(options, fieldNames));
    const wheelsFor = (values: Value[]) => ({
      columns: wheels,
      values: wheels.map((options, column) => {
        const wanted = [values[column], sheet.defaultValue?.[column]].find(isFilled);
        const option = options.find(({ value }) => value === wanted) ?? options[0];
        return option?.value as Value;
      }),
    });
    return <PickerSheet {...sheet} wheelsFor={wheelsFor} />;
  },
  {
    /** The texts of the chosen options. Values without an option are left out. */
    format(values: unknown[] = [], columns: object[][] = [], fieldNames?: FieldNames): string[] {
      const read = optionReader(fieldNames);
      return values.flatMap((wanted, column) => {
        const option = columns[column]?.map(read).find(({ value }) => value === wanted);
        return option ? [option.text] : [];
      });
    },
  },
);

export interface CascadePickerProps<Value = unknown> extends PickerSheetProps<Value> {
  /** The options as a tree. The children of a chosen option are the options of the next wheel. */
  columns?: object[];
  fieldNames?: FieldNames;
}

/** A picker in which each wheel shows the children of the option chosen before it. */
export const CascadePicker = Object.assign(
  function CascadePicker<Value>({ columns = [], fieldNames, ...sheet }: CascadePickerProps<Value>) {
    const read = optionReader<Value, object>(fieldNames);
    const wheelsFor = (values: Value[], turnedColumn?: number): WheelsState<Value> => {
      // The wheels to the right of the turned one start again at their first options.
      const keptValues = turnedColumn === undefined ? values : values.slice(0, turnedColumn + 1);
      const path = findPath(columns, keptValues, fieldNames);
      const wheels: WheelsState<Value> = { columns: [], values: [] };
      let level: object[] | undefined = columns;
      for (let column = 0; level?.length; column++) {
        const chosen = path[column] ?? level[0]!;
        const { value, children } = read(chosen);
        wheels.columns.push(toWheelOptions(level, fieldNames));
        wheels.values.push(value);
        level = children;
      }
      return wheels;
    };
    return <PickerSheet {...sheet} wheelsFor={wheelsFor} />;
  },
  { format: formatPath },
);

export interface PickerProps<Value = unknown> extends Pick<PickerSheetProps, 'title'> {
  ref?: Ref<PickerRef>;
  options?: { text: string; value: Value }[];
  value?: Value;
  /** Called with the chosen value. Return false to keep the picker open. */
  onConfirm?: (choice: { selectedValue: Value }) => unknown;
}

/** A picker with one wheel. */
export const Picker = Object.assign(
  function Picker<Value>({ options = [], value, onConfirm, ...sheet }: PickerProps<Value>) {
    return (
      <MultiPicker<Value>
        {...sheet}
        columns={[options]}
        value={[value!]}
        onConfirm={({ selectedValues }) => onConfirm?.({ selectedValue: selectedValues[0]! })}
      />
    );
  },
  {
    /** The text of the option with this value, or an empty text. */
    format: (value: unknown, options: { text: string; value: unknown }[] = []): string =>
      options.find((option) => option.value === value)?.text ?? '',
  },
);
