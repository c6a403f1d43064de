import type { ReactElement } from 'react';
import type { ShareTask, TaskState } from '#features/share_tasks/records.ts';
import type { Id } from '#store/answer.ts';
import type { FieldProps } from './fields/field';

/** How the form was opened. */
export interface FormOpening {
  /** The task to view, edit or copy. Missing for a new task. */
  id?: Id;
  action?: 'view' | 'edit' | 'copy';
  /** The list that the task comes from. */
  tabType?: TaskState;
  shared_staffs_num?: number;
}

interface Form {
  task: ShareTask;
  change: (path: string, value: unknown) => void;
  opening: FormOpening;
  hostVersion?: string;
}

export interface Rules {
  shown?: (task: ShareTask) => boolean | undefined;
  disabled?: (opening: FormOpening) => boolean;
}

/** The type of the value at a path such as "reward_config.amount". */
type ValueAt<Source, Path extends string> = Path extends `${infer Name}.${infer Rest}`
  ? ValueAt<NonNullable<Source[Name & keyof Source]>, Rest>
  : Source[Path & keyof Source];

type Fields = Record<string, unknown>;

const valueAt = (source: unknown, path: string): unknown =>
  path.split('.').reduce((value, name) => (value as Fields | undefined)?.[name], source);

/** Returns the task with `value` at `path`, which has one or two names: "name" or "reward_config.amount". */
export function withValueAt(task: ShareTask, path: string, value: unknown): ShareTask {
  const [name = '', innerName] = path.split('.');
  if (!innerName) return { ...task, [name]: value };
  return { ...task, [name]: { ...(valueAt(task, name) as Fields), [innerName]: value } };
}

/**
 * Declares a row of the form: its label, the path of its value in the task, its control, and when it is shown or
 * disabled.
 */
export const row = <const Path extends string>(
  label: string,
  path: Path,
  control: (field: FieldProps<ValueAt<ShareTask, Path>>, form: Form) => ReactElement,
  { shown = () => true, disabled }: Rules = {},
) => ({
  path,
  shown,
  draw: (form: Form) =>
    control(
      {
        label,
        value: valueAt(form.task, path) as ValueAt<ShareTask, Path>,
        disabled: form.opening.action === 'view' || !!disabled?.(form.opening),
        setValueFn: (value) => form.change(path, value),
      },
      form,
    ),
});
