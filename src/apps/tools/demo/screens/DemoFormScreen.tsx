/*
 * Shows the shared field sections within one form, together with a switch and a date field.
 * `useForm` keeps the values, and `bind` turns a key of the form into the value and change handler
 * of a control.
 */
import { DateField } from '#components/form/DateField.tsx';
import { Field } from '#components/form/Field.tsx';
import { Switch } from '#components/form/Switch.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Theme } from '#shell/common/index.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';
import {
  AlignSection,
  BasicSection,
  InactiveSection,
  sampleTexts,
  type TextForm,
  TypesSection,
  useForm,
} from './field_sections';

/**
 * Adds the two controls of the last block to the texts that the shared sections bind to.
 */
interface Form extends TextForm {
  switchValue: boolean;
  date: string;
}

export function DemoFormScreen({ title }: { title: string }) {
  // The date has a year and a month, like the columns of the date field.
  const bind = useForm<Form>({ ...sampleTexts, switchValue: true, date: '2022-05' });
  // Bound by hand, because the switch reports changes through `onValueChange` and can't take the
  // result of `bind` by spreading, as the date field does.
  const switchField = bind('switchValue');
  return (
    <DemoScreen title={title}>
      <BasicSection bind={bind} />
      <TypesSection bind={bind} />
      <InactiveSection bind={bind} />
      <AlignSection bind={bind} />
      <DemoBlock title="表单项类型">
        <CellGroup>
          <Field
            label="开关"
            inputAlign="right"
            input={
              <Switch
                accessibilityLabel="开关"
                value={switchField.value}
                onValueChange={switchField.onChange}
                trackColor={{ true: Theme.PRIMARY_COLOR }}
              />
            }
          />
          <DateField
            label="日期"
            placeholder="请选择年月"
            columnsType={['year', 'month']}
            inputAlign="right"
            {...bind('date')}
          />
        </CellGroup>
      </DemoBlock>
    </DemoScreen>
  );
}
