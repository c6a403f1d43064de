/*
 * Renders a gallery of tags from a table of sections, so a new sample needs only a new entry. Each
 * section becomes a titled block, and each of its entries a cell with the tag as its value.
 */
import { StyleSheet } from 'react-native';
import type { TagProps } from '#components/layout/Tag.tsx';
import { Cell, CellGroup, Tag } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Section titles and tag names double as React keys, so titles must be unique in the list and
 * names within their section. An empty props object, as for 中号标签, shows the tag with its defaults.
 */
const sections: { title: string; tags: Record<string, TagProps> }[] = [
  {
    title: '基础用法',
    tags: {
      primary类型: { type: 'primary' },
      success类型: { type: 'success' },
      danger类型: { type: 'danger' },
      warning类型: { type: 'warning' },
    },
  },
  {
    title: '样式风格',
    tags: { 空心样式: { plain: true }, 圆角样式: { round: true } },
  },
  {
    title: '标签大小',
    tags: { 小号标签: { size: 'small' }, 中号标签: {}, 大号标签: { size: 'large' } },
  },
  {
    title: '自定义颜色',
    tags: {
      背景颜色: { color: '#7232dd' },
      文字颜色: { color: '#ffe1e1', textColor: '#ad0000' },
      空心颜色: { color: '#7232dd', plain: true },
    },
  },
];

export function DemoTagScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title}>
      {sections.map((section) => (
        <DemoBlock key={section.title} title={section.title}>
          <CellGroup>
            {Object.entries(section.tags).map(([name, tag]) => (
              <Cell
                key={name}
                title={name}
                value={
                  <Tag {...tag} style={local.tag}>
                    标签
                  </Tag>
                }
              />
            ))}
          </CellGroup>
        </DemoBlock>
      ))}
    </DemoScreen>
  );
}

/**
 * Keeps the tag at its own height, centred, instead of letting it stretch in a row layout.
 */
const local = StyleSheet.create({ tag: { alignSelf: 'center' } });
