/*
 * Demonstrates text fields in titled blocks, one section for each group of variants. `useForm`
 * holds the texts in the calling component and returns a `bind` function, and each section passes
 * that function a key to connect a field. Typing calls `onChange`, which replaces the form object,
 * and the new text comes back through `value`. Sections that get the same `bind` and use the same
 * key show the same text.
 */
import { useState } from 'react';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { DemoBlock } from './DemoScreen';

/** Keeps the values of a form. Returns a function that connects a field: `<Field {...bind('text')} />`. */
export function useForm<Form extends object>(initial: Form) {
  // `initial` counts for the first render only. A key that it leaves out reads as undefined until
  // its field changes.
  const [form, setForm] = useState(initial);
  return <Name extends keyof Form>(name: Name) => ({
    value: form[name],
    // Builds on the latest form instead of `form`, so two fields that change before the next
    // render both keep their text.
    onChange: (value: Form[Name]) => setForm((latest) => ({ ...latest, [name]: value })),
  });
}

/**
 * The optional texts start empty. The two required ones belong to fields that can't be typed in,
 * so their text has to come from the initial values, as in `sampleTexts`.
 */
export interface TextForm {
  text?: string;
  multilineText?: string;
  tel?: string;
  digit?: string;
  number?: string;
  alignRightText?: string;
  readonlyText: string;
  disabledText: string;
}

export const sampleTexts = { readonlyText: '输入框只读', disabledText: '输入框已禁用' };

interface SectionProps {
  bind: <Name extends keyof TextForm>(
    name: Name,
  ) => { value: TextForm[Name]; onChange(value: string): void };
}

/** Several sections show this field. They share its text. */
const textField = { label: '文本', placeholder: '请输入文字', maxLength: 10 };

export function BasicSection({ bind, round }: SectionProps & { round?: boolean }) {
  return (
    <DemoBlock title="基础用法">
      <CellGroup round={round}>
        <Field {...textField} {...bind('text')} />
        <Field
          label="多行文本"
          type="textarea"
          rows={2}
          placeholder="可输入多行文字"
          maxLength={120}
          {...bind('multilineText')}
        />
      </CellGroup>
    </DemoBlock>
  );
}

/**
 * `formatNumber` reaches the number field alone. The other types get no formatter.
 */
export function TypesSection({
  bind,
  formatNumber,
}: SectionProps & { formatNumber?: (text: string) => string }) {
  return (
    <DemoBlock title="自定义类型">
      <CellGroup>
        <Field {...textField} {...bind('text')} />
        <Field
          label="手机号"
          type="tel"
          placeholder="请输入手机号"
          maxLength={11}
          {...bind('tel')}
        />
        <Field
          label="整数"
          type="digit"
          placeholder="请输入整数"
          maxLength={10}
          {...bind('digit')}
        />
        <Field
          label="数字"
          type="number"
          placeholder="请输入数字"
          maxLength={10}
          formatter={formatNumber}
          {...bind('number')}
        />
      </CellGroup>
    </DemoBlock>
  );
}

export function InactiveSection({ bind }: SectionProps) {
  return (
    <DemoBlock title="禁用输入框">
      <CellGroup>
        <Field label="文本" readonly {...bind('readonlyText')} />
        <Field label="文本" disabled {...bind('disabledText')} />
      </CellGroup>
    </DemoBlock>
  );
}

/** Despite the title, the field has no suffix. */
export function SuffixSection({ bind }: SectionProps) {
  return (
    <DemoBlock title="自定义后缀文字">
      <CellGroup>
        <Field {...textField} {...bind('text')} />
      </CellGroup>
    </DemoBlock>
  );
}

export function AlignSection({ bind }: SectionProps) {
  return (
    <DemoBlock title="输入框内容对齐">
      <CellGroup>
        <Field
          label="文本"
          placeholder="输入框内容右对齐"
          inputAlign="right"
          {...bind('alignRightText')}
        />
      </CellGroup>
    </DemoBlock>
  );
}
