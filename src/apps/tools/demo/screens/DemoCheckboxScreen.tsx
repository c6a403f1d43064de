/*
 * Shows checkboxes in their states, colours and sizes, then as part of cells. The single
 * checkboxes share one state, so toggling one changes the others too, while the two cells keep a
 * state each.
 */
import { useState } from 'react';
import { Checkbox } from '#components/form/Checkbox.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { WhiteSpace } from '../widgets/WhiteSpace';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoCheckboxScreen({ title }: { title: string }) {
  // Starts checked, so that the disabled pair shows a checked box first and an unchecked one
  // second.
  const [checked, setChecked] = useState(true);
  const [isAChecked, setAChecked] = useState(false);
  const [isBChecked, setBChecked] = useState(false);
  // Spread first at each use, so that a later prop can replace one of these, as `value={!checked}`
  // does.
  const checkbox = { label: '复选框', value: checked, onChange: setChecked };
  // The checkbox is not touchable here and just mirrors the state: the whole cell takes the press
  // and passes on the opposite value.
  const checkboxCell = (name: string, value: boolean, onChange: (value: boolean) => void) => (
    <Cell
      title={name}
      center
      value={<Checkbox value={value} touchable={false} />}
      onPress={() => onChange(!value)}
    />
  );
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法" padding>
        <Checkbox {...checkbox} />
      </DemoBlock>
      <DemoBlock title="禁用状态" padding>
        <Checkbox {...checkbox} disabled />
        <WhiteSpace.VSpace size={8} />
        <Checkbox {...checkbox} disabled value={!checked} />
      </DemoBlock>
      <DemoBlock title="自定义颜色" padding>
        <Checkbox {...checkbox} checkedColor="#ee0a24" />
      </DemoBlock>
      <DemoBlock title="自定义大小" padding>
        <Checkbox {...checkbox} size="24rpx" />
      </DemoBlock>
      <DemoBlock title="搭配单元格组件使用">
        <CellGroup>
          {checkboxCell('复选框A', isAChecked, setAChecked)}
          {checkboxCell('复选框B', isBChecked, setBChecked)}
        </CellGroup>
      </DemoBlock>
    </DemoScreen>
  );
}
