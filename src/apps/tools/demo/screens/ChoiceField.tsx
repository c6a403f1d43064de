import { cloneElement, type ReactElement, type Ref, useRef } from 'react';
import { Field, type FieldProps } from '#components/form/Field.tsx';

interface Picker {
  show(): void;
}

interface ChoiceFieldProps extends Pick<FieldProps, 'label' | 'placeholder' | 'value'> {
  picker: ReactElement<{ ref?: Ref<Picker> }>;
  /** Opens the picker by its ref. Otherwise the field opens the picker as its `popup`. */
  separate?: boolean;
}

/** A field that shows a choice and opens a picker to change it. */
export function ChoiceField({ picker, separate, ...field }: ChoiceFieldProps) {
  const ref = useRef<Picker>(null);
  if (!separate) return <Field {...field} isLink readonly popup={picker} />;
  return (
    <>
      <Field {...field} isLink readonly onPress={() => ref.current!.show()} />
      {cloneElement(picker, { ref })}
    </>
  );
}
