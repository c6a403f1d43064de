/*
 * Shows cascading region pickers behind fields, with a short literal tree and with the full region
 * data. `AreaField` holds the chosen values, formats them for the field and takes new ones when
 * the picker confirms.
 */
import { useState } from 'react';
import { useRegions } from '#components/form/RegionField.tsx';
import { Cascader, type CascaderProps } from '#components/picker/Cascader.tsx';
import { ChoiceField } from './ChoiceField';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Two levels, linked by `children`. The values are strings, and a choice is the path of them from
 * province to city.
 */
const provinces = [
  { text: '浙江省', value: '330000', children: [{ text: '杭州市', value: '330100' }] },
  { text: '江苏省', value: '320000', children: [{ text: '南京市', value: '320100' }] },
];

export function DemoCascaderScreen({ title }: { title: string }) {
  // These options keep their text under `label`, hence the `fieldNames` given below.
  const regions = useRegions();
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <AreaField options={provinces} />
        <AreaField options={provinces} initial={['320000', '320100']} />
      </DemoBlock>
      <DemoBlock title="自定义字段名">
        <AreaField options={regions} fieldNames={{ text: 'label' }} />
      </DemoBlock>
    </DemoScreen>
  );
}

interface AreaFieldProps extends Pick<CascaderProps, 'fieldNames'> {
  options: object[];
  /**
   * The path chosen at the start, such as ['320000', '320100'] for 江苏省 and 南京市.
   */
  initial?: string[];
}

function AreaField({ options, fieldNames, initial }: AreaFieldProps) {
  // `initial` is read on the first render alone. Without it the value stays undefined until a
  // choice is confirmed.
  const [value, setValue] = useState(initial);
  return (
    <ChoiceField
      label="地区"
      placeholder="请选择所在地区"
      opensByRef
      value={Cascader.format(value, options, fieldNames).join('/')}
      picker={
        <Cascader
          title="请选择所在地区"
          options={options}
          fieldNames={fieldNames}
          value={value}
          onConfirm={({ selectedValues }) => setValue(selectedValues)}
        />
      }
    />
  );
}
