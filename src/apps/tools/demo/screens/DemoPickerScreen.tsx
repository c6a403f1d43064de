/*
 * Demonstrates a single-column, a multi-column and a cascading picker, each once empty and once
 * with a preset value. Every field keeps its own confirmed value in state, formats it into display
 * text and hands both the text and the picker element to a shared choice field. State changes only
 * on confirm, so the shown text follows confirmed choices.
 */
import { useState } from 'react';
import { CascadePicker, MultiPicker, Picker } from '#components/picker/Picker.tsx';
import { ChoiceField } from './ChoiceField';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoPickerScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <OptionField />
        <OptionField initial="3" opensByRef />
      </DemoBlock>
      <DemoBlock title="多列选择">
        <TimeField />
        <TimeField initial={['Fri', 'pm']} />
      </DemoBlock>
      <DemoBlock title="级联选择">
        <AreaField />
        <AreaField initial={['fj', 'fz', 'tjq']} />
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * Values are strings, not numbers, so a preset has to be written as "3" to match the entry with
 * the text Option3.
 */
const options = Array.from({ length: 10 }, (_, i) => ({ text: `Option${i}`, value: String(i) }));

function OptionField({ initial, opensByRef }: { initial?: string; opensByRef?: boolean }) {
  // The initial prop is read on the first render only; without it the value starts undefined and
  // nothing is chosen.
  const [value, setValue] = useState(initial);
  return (
    <ChoiceField
      label="选择"
      placeholder="请选择"
      opensByRef={opensByRef}
      value={Picker.format(value, options)}
      picker={
        <Picker
          title="请选择"
          options={options}
          value={value}
          onConfirm={({ selectedValue }) => setValue(selectedValue)}
        />
      }
    />
  );
}

/**
 * Turns each text-to-value map into a list of options, so the second becomes 上午/am and 下午/pm. The
 * options keep the order in which the keys are written.
 */
const timeColumns = [
  { 周一: 'Mon', 周二: 'Tues', 周三: 'Wed', 周四: 'Thur', 周五: 'Fri', 周六: 'Sat', 周日: 'Sun' },
  { 上午: 'am', 下午: 'pm' },
].map((column) => Object.entries(column).map(([text, value]) => ({ text, value })));

function TimeField({ initial }: { initial?: string[] }) {
  // Holds one value per column, in column order: ['Fri', 'pm'] stands for 周五 and 下午. While it is
  // undefined, the picker also gets ['Wed', 'pm'] as its default.
  const [value, setValue] = useState(initial);
  return (
    <ChoiceField
      label="时间"
      placeholder="请选择时间"
      opensByRef
      value={MultiPicker.format(value, timeColumns).join(' ')}
      picker={
        <MultiPicker
          title="选择时间"
          columns={timeColumns}
          value={value}
          defaultValue={['Wed', 'pm']}
          onConfirm={({ selectedValues }) => setValue(selectedValues)}
        />
      }
    />
  );
}

/**
 * Builds one node of the area tree. A leaf gets no children key at all, rather than an empty list.
 * It must be declared before areas, which calls it while the module loads.
 */
const area = (text: string, value: string, ...children: object[]) =>
  children.length > 0 ? { text, value, children } : { text, value };

const areas = [
  area(
    '浙江',
    'zj',
    area('杭州', 'hz', area('西湖区', 'xhq'), area('余杭区', 'yhq')),
    area('温州', 'wz', area('鹿城区', 'lcq'), area('瓯海区', 'ohq')),
  ),
  area(
    '福建',
    'fj',
    area('福州', 'fz', area('鼓楼区', 'glq'), area('台江区', 'tjq')),
    area('厦门', 'xm', area('思明区', 'smq'), area('海沧区', 'hcq')),
  ),
];

function AreaField({ initial }: { initial?: string[] }) {
  // Holds the path from the outermost level inwards, so ['fj', 'fz', 'tjq'] names 福建, 福州 and 台江区.
  // The formatted parts are joined with slashes.
  const [value, setValue] = useState(initial);
  return (
    <ChoiceField
      label="地区"
      placeholder="请选择所在地区"
      opensByRef
      value={CascadePicker.format(value, areas).join('/')}
      picker={
        <CascadePicker
          title="选择"
          columns={areas}
          value={value}
          onConfirm={({ selectedValues }) => setValue(selectedValues)}
        />
      }
    />
  );
}
