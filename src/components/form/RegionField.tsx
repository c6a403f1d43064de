import { useEffect, useState } from 'react';
import { Cascader } from '../picker/Cascader';
import { Field, type FieldProps } from './Field';
import type { Region } from './regions';

export interface RegionFieldProps extends Omit<FieldProps, 'value' | 'onChange'> {
  /** Codes of the chosen regions, starting with the province. */
  value?: string[];
  /** The regions to choose from. All regions of China by default. */
  options?: Region[];
  onChange: (value: string[]) => void;
}

/** A region has its name in the field `label`. */
const fieldNames = { text: 'label' };

/** Returns the regions of China, or an empty list until they are loaded. They are loaded only if `isNeeded`. */
export function useRegions(isNeeded = true): Region[] {
  const [regions, setRegions] = useState<Region[]>([]);
  useEffect(() => {
    // The table is large, so it isn't loaded at the start of a mini app.
    if (isNeeded) import('./regions').then((china) => setRegions(china.regions));
  }, [isNeeded]);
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

/** A form row to choose a region of China. A `CellGroup` recognises its cells by `isCell`. */
export const RegionField = Object.assign(RegionFieldRow, { isCell: true });
