import type { Id } from '#store/answer.ts';

/** The props of every field. The form keeps the value. */
export interface FieldProps<Value> {
  label?: string;
  value?: Value | null;
  setValueFn?: (value: Value) => void;
  disabled?: boolean;
}

/** For fields that report how they are used. */
export interface OfTaskProps {
  /** The task's id. */
  id?: Id;
}

export const usageEvent = (name: string, id?: Id) => ({
  event: `share_task_management_${name}`,
  properties: { task_id: id },
});
