import { useEffect, useState } from 'react';
import { Cascader } from '../picker/Cascader';
import { Field, type FieldProps } from './Field';
import type { Region } from './regions';

export interface RegionFieldProps extends Omit<FieldProps, 'value' | 'onChange'> {
  /** Codes of the chosen regions, the province first. */
  value?: string[];
  /** In place of all regions of China. */
  options?: Region[];
  onChange: (value: string[]) => void;
}

const fieldNames = { text: 'label' };

/** The regions of China, once they are there: a large table, which most screens do without. */
export function useRegions(wanted = true): Region[] {
  const [regions, setRegions] = useState<Region[]>([]);
  useEffect(() => {
    if (wanted) import('./regions').then((china) => setRegions(china.regions));
  }, [wanted]);
  return regions;
}

function RegionFieldRow({
  value = [],
  options,
  label = '选择地区',
  onChange,
  ...field
}: RegionFieldProps) {
  const china = useRegions(!options);
  const regions = options ?? china;
  return (
    <Field
      {...field}
      label={label}
      isLink
      readonly
      value={Cascader.format(value, regions, fieldNames).join('/')}
      popup={
        <Cascader
          title="请选择所在地区"
          value={value}
          options={regions}
          fieldNames={fieldNames}
          onConfirm={({ selectedValues }) => onChange(selectedValues)}
        />
      }
    />
  );
}

/** A row of a form that shows a region of China and lets choose another. */
export const RegionField = Object.assign(RegionFieldRow, { isCell: true });
