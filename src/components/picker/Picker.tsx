import type { Ref } from 'react';
import type { Untyped } from '#shell/common/untyped.ts';
import {
  type FieldNames,
  findPath,
  formatPath,
  type Option,
  toWheel,
  withDefaults,
} from './options';
import { type PickerRef, PickerSheet, type PickerSheetProps } from './PickerSheet';
import type { Choice } from './use_wheels';
import type { WheelOption } from './wheel_motion';

export type {
  PickerChoice,
  PickerRef,
  PickerSheetProps as MuitlPickerSharedProps,
} from './PickerSheet';

export interface MultiPickerProps extends PickerSheetProps {
  /** The options of each column. */
  columns?: Option[][];
  fieldNames?: FieldNames;
}

const isGiven = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Several independent wheels. */
export const MultiPicker = Object.assign(
  function MultiPicker({ columns = [], fieldNames, ...sheet }: MultiPickerProps) {
    const wheels = columns.map((options) => toWheel(options, fieldNames));
    const valueFrom = (options: WheelOption[], ...wanted: unknown[]) => {
      const value = wanted.find(isGiven);
      return (options.find((option) => option.value === value) ?? options[0])?.value;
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
    format(values: unknown[] = [], columns: Option[][] = [], fieldNames?: FieldNames): string[] {
      const { text, value } = withDefaults(fieldNames);
      return values.flatMap((wanted, column) => {
        const option = columns[column]?.find((candidate) => candidate[value] === wanted);
        return option ? [option[text]] : [];
      });
    },
  },
);

export interface CascadePickerProps extends PickerSheetProps {
  /** A tree: the options of the first wheel, each with those of the next as its children. */
  columns?: Option[];
  fieldNames?: FieldNames;
}

/** Wheels of which each lists the children of what the one before it shows. */
export const CascadePicker = Object.assign(
  function CascadePicker({ columns = [], fieldNames, ...sheet }: CascadePickerProps) {
    const names = withDefaults(fieldNames);
    const choiceOf = (values: unknown[], turned = values.length): Choice => {
      // What stood to the right of a turned wheel belongs to its old value.
      const path = findPath(columns, values.slice(0, turned + 1), names);
      const choice: Choice = { columns: [], values: [] };
      let level: Option[] | undefined = columns;
      while (level?.length) {
        const chosen: Option = path[choice.columns.length] ?? level[0]!;
        choice.columns.push(toWheel(level, names));
        choice.values.push(chosen[names.value]);
        level = chosen[names.children];
      }
      return choice;
    };
    return <PickerSheet {...sheet} choiceOf={choiceOf} />;
  },
  { format: formatPath },
);

export interface PickerProps extends Pick<PickerSheetProps, 'title'> {
  ref?: Ref<PickerRef>;
  options?: { text: string; value: unknown }[];
  value?: unknown;
  /** False keeps the picker open. */
  onConfirm?: (choice: { selectedValue: Untyped }) => unknown;
}

/** One wheel. */
export const Picker = Object.assign(
  function Picker({ options = [], value, onConfirm, ...sheet }: PickerProps) {
    return (
      <MultiPicker
        {...sheet}
        columns={[options]}
        value={[value]}
        onConfirm={({ selectedValues }) => onConfirm?.({ selectedValue: selectedValues[0] })}
      />
    );
  },
  {
    /** The text of the option with the value, empty when there is none. */
    format: (value: unknown, options: { text: string; value: unknown }[] = []): string =>
      options.find((option) => option.value === value)?.text ?? '',
  },
);
