import type { ReactElement } from 'react';
import type { ShareTask, TaskState } from '#features/share_tasks/records.ts';
import type { Id } from '#store/answer.ts';
import type { FieldProps } from './fields/field';

/** What the form is opened with. Without an `id` it creates a new task. */
export interface FormOpening {
  id?: Id;
  action?: 'view' | 'edit' | 'copy';
  /** The list that the task comes from. */
  tabType?: TaskState;
  shared_staffs_num?: number;
}

interface Form {
  task: ShareTask;
  change: (place: string, value: unknown) => void;
  opening: FormOpening;
  hostVersion?: string;
}

export interface Rules {
  shown?: (task: ShareTask) => boolean | undefined;
  disabled?: (opening: FormOpening) => boolean;
}

/** The value at a place such as "reward_config.amount". */
type At<Source, Place extends string> = Place extends `${infer Name}.${infer Rest}`
  ? At<NonNullable<Source[Name & keyof Source]>, Rest>
  : Source[Place & keyof Source];

type Fields = Record<string, unknown>;

const valueAt = (source: unknown, place: string): unknown =>
  place.split('.').reduce((value, name) => (value as Fields | undefined)?.[name], source);

export function withValueAt<Source>(source: Source, place: string, value: unknown): Source {
  const [name = '', ...rest] = place.split('.');
  const inner = valueAt(source, name);
  return { ...source, [name]: rest.length ? withValueAt(inner, rest.join('.'), value) : value };
}

/** Declares a field of the form: its label, the path that it writes, its control, and when it is shown or disabled. */
export const row = <const Place extends string>(
  label: string,
  writes: Place,
  control: (field: FieldProps<At<ShareTask, Place>>, form: Form) => ReactElement,
  { shown = () => true, disabled }: Rules = {},
) => ({
  writes,
  shown,
  draw: (form: Form) =>
    control(
      {
        label,
        value: valueAt(form.task, writes) as At<ShareTask, Place>,
        disabled: form.opening.action === 'view' || !!disabled?.(form.opening),
        setValueFn: (value) => form.change(writes, value),
      },
      form,
    ),
});
