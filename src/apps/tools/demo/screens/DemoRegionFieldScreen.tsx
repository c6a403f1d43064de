/*
 * Shows a region field controlled by local state.
 */
import { useState } from 'react';
import { RegionField } from '#components/form/RegionField.tsx';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoRegionFieldScreen({ title }: { title: string }) {
  // Starts as an empty list, meaning no region is chosen; the explicit type is needed because a
  // bare empty array would not infer string elements.
  const [region, setRegion] = useState<string[]>([]);
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <RegionField
          label="选择地区"
          placeholder="请选择所在地区"
          value={region}
          onChange={setRegion}
        />
      </DemoBlock>
    </DemoScreen>
  );
}
