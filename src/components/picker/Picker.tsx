import type { Ref } from 'react';
import { type FieldNames, findPath, formatPath, optionReader, toWheel } from './options';
import { type PickerRef, PickerSheet, type PickerSheetProps } from './PickerSheet';
import type { Choice } from './use_wheels';
import type { WheelOption } from './wheel_motion';

export type {
  PickerChoice,
  PickerRef,
  PickerSheetProps as MuitlPickerSharedProps,
} from './PickerSheet';

export interface MultiPickerProps<Value = unknown> extends PickerSheetProps<Value> {
  /** The options of each column. */
  columns?: object[][];
  fieldNames?: FieldNames;
}

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Several independent wheels. */
export const MultiPicker = Object.assign(
  function MultiPicker<Value>({ columns = [], fieldNames, ...sheet }: MultiPickerProps<Value>) {
    const wheels = columns.map((options) => toWheel<Value>(options, fieldNames));
    const valueFrom = (options: WheelOption<Value>[], ...wanted: unknown[]) => {
      const value = wanted.find(isGiven);
      return (options.find((option) => option.value === value) ?? options[0]!)?.value;
    };
    return (
      <PickerSheet
        {...sheet}
        choiceOf={(values) => ({
          columns: wheels,
          values: wheels.map((options, column) =>
            valueFrom(options, values[column], sheet.defaultValue?.[column]),
          ),
        })}
      />
    );
  },
  {
    /** The texts of the chosen options; a value that its column doesn't have is left out. */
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
  /** A tree: the options of the first wheel, each with those of the next as its children. */
  columns?: object[];
  fieldNames?: FieldNames;
}

/** Wheels of which each lists the children of what the one before it shows. */
export const CascadePicker = Object.assign(
  function CascadePicker<Value>({ columns = [], fieldNames, ...sheet }: CascadePickerProps<Value>) {
    const read = optionReader<Value, object>(fieldNames);
    const choiceOf = (values: Value[], turned = values.length): Choice<Value> => {
      // What stood to the right of a turned wheel belongs to its old value.
      const path = findPath(columns, values.slice(0, turned + 1), fieldNames);
      const choice: Choice<Value> = { columns: [], values: [] };
      let level: object[] | undefined = columns;
      while (level?.length) {
        const { value, children } = read(path[choice.columns.length] ?? level[0]!);
        choice.columns.push(toWheel(level, fieldNames));
        choice.values.push(value);
        level = children;
      }
      return choice;
    };
    return <PickerSheet {...sheet} choiceOf={choiceOf} />;
  },
  { format: formatPath },
);

export interface PickerProps<Value = unknown> extends Pick<PickerSheetProps, 'title'> {
  ref?: Ref<PickerRef>;
  options?: { text: string; value: Value }[];
  value?: Value;
  /** False keeps the picker open. */
  onConfirm?: (choice: { selectedValue: Value }) => unknown;
}

/** One wheel. */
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
    /** The text of the option with the value, empty when there is none. */
    format: (value: unknown, options: { text: string; value: unknown }[] = []): string =>
      options.find((option) => option.value === value)?.text ?? '',
  },
);
