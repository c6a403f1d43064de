/*
 * Shows the looks of a cell: with a description, in an inset card, in two sizes, with an icon,
 * with a value alone, with an arrow, in titled groups and centred. Cells are drawn both directly
 * in a block and inside a `CellGroup`. Nothing is stored; the two cells of the arrow block answer
 * a press with a toast.
 */
import { Cell, CellGroup, SvgIcon, Toast } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Where cells stand directly in a block, the last one turns its border off itself. Cells inside a
 * `CellGroup` leave the border at its default.
 */
export function DemoCellScreen({ title }: { title: string }) {
  // Shared by both cells of the arrow block; the other cells with `isLink` have no handler.
  const press = () => Toast.info('点击');
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <Cell title="单元格" value="内容" />
        <Cell title="单元格" value="内容" label="描述信息" border={false} />
      </DemoBlock>
      <DemoBlock title="卡片风格">
        <CellGroup inset>
          <Cell title="单元格" value="内容" />
          <Cell title="单元格" value="内容" label="描述信息" />
        </CellGroup>
      </DemoBlock>
      <DemoBlock title="单元格大小">
        <CellGroup>
          <Cell size="large" title="大号单元格" value="内容" isLink />
          <Cell size="large" title="大号单元格" value="内容" label="描述信息" />
          <Cell size="small" title="小号单元格" value="内容" isLink />
          <Cell size="small" title="小号单元格" value="内容" label="描述信息" />
        </CellGroup>
      </DemoBlock>
      <DemoBlock title="展示图标">
        <Cell title="单元格" value="内容" icon={<SvgIcon.Location />} border={false} />
      </DemoBlock>
      <DemoBlock title="只设置Value" desc="只设置 value 时，内容会靠左对齐">
        <Cell value="内容" border={false} />
      </DemoBlock>
      <DemoBlock title="展示箭头">
        <Cell title="单元格" isLink onPress={press} />
        <Cell title="单元格" value="内容" isLink border={false} onPress={press} />
      </DemoBlock>
      <DemoBlock title="分组标题">
        {['分组1', '分组2'].map((group) => (
          <CellGroup key={group} title={group}>
            <Cell title="单元格" isLink />
            <Cell title="单元格" value="内容" isLink />
          </CellGroup>
        ))}
      </DemoBlock>
      <DemoBlock title="垂直居中">
        <Cell center title="单元格" value="内容" label="描述信息" border={false} />
      </DemoBlock>
    </DemoScreen>
  );
}
