import { cloneElement, type ReactElement, type Ref, useRef } from 'react';
import { Field, type FieldProps } from '#components/form/Field.tsx';

interface Picker {
  show(): void;
}

interface ChoiceFieldProps extends Pick<FieldProps, 'label' | 'placeholder' | 'value'> {
  picker: ReactElement<{ ref?: Ref<Picker> }>;
  /** Shows how to open a picker by its ref instead of the field's `popup`. */
  opensByRef?: boolean;
}

/** A field that shows a choice and opens a picker to change it. */
export function ChoiceField({ picker, opensByRef, ...field }: ChoiceFieldProps) {
  const ref = useRef<Picker>(null);
  if (!opensByRef) return <Field {...field} isLink readonly popup={picker} />;
  return (
    <>
      <Field {...field} isLink readonly onPress={() => ref.current!.show()} />
      {cloneElement(picker, { ref })}
    </>
  );
}
