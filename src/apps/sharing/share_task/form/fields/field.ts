import type { Id } from '#store/answer.ts';

/** The properties of every field. The form holds the value. */
export interface FieldProps<Value> {
  label?: string;
  value?: Value | null;
  setValueFn?: (value: Value) => void;
  disabled?: boolean;
}

/** The further properties of fields that report usage events. */
export interface TrackedFieldProps {
  /** The task's id. */
  id?: Id;
}

export const usageEvent = (name: string, id?: Id) => ({
  event: `share_task_management_${name}`,
  properties: { task_id: id },
});
