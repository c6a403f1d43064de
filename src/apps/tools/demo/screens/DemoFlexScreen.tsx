/*
 * Shows how `Flex` rows and columns place their children, using small labelled boxes. The first
 * blocks show a plain row, a plain column and a wrapping row; the last one switches between row
 * and column alignments by tabs. Boxes differ in size by their index, because boxes of equal size
 * would make the alignments look alike.
 */
import { useState } from 'react';
import { type DimensionValue, StyleSheet } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/index.ts';
import { Flex, Tab, Tabs, WhiteSpace } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * A box is sized by `width`, by `flex`, or by both.
 */
interface DemoFlexBoxProps {
  width?: DimensionValue;
  height?: number;
  flex?: boolean;
  label?: string;
}

/**
 * The height is applied as a minimum, so a label that needs more room makes the box grow.
 */
function DemoFlexBox({ width, height = 30, flex, label = 'Block' }: DemoFlexBoxProps) {
  return (
    <Flex.Column
      align="center center"
      flex={flex}
      style={[local.box, { width, minHeight: height }]}
    >
      <Text style={local.text}>{label}</Text>
    </Flex.Column>
  );
}

/**
 * Indexes of the boxes in the alignment demos; sizes and labels are worked out from them.
 */
const boxes = [0, 1, 2];

/**
 * The first two rows vary the height: 30, 26 and 22 for the indexes 0, 1 and 2. The third varies
 * the width instead, 200, 180 and 160, and keeps the default height.
 */
function RowDemo() {
  return (
    <Flex.Column gap={10} style={local.full}>
      {(['start start', 'start center'] as const).map((align) => (
        <Flex.Row key={align} align={align} style={local.full}>
          {boxes.map((i) => (
            <DemoFlexBox key={i} flex height={30 - 4 * i} label={`Block ${i}`} />
          ))}
        </Flex.Row>
      ))}
      <Flex.Row align="start end" style={local.full}>
        {boxes.map((i) => (
          <DemoFlexBox key={i} flex width={200 - 20 * i} label={`Block ${i}`} />
        ))}
      </Flex.Row>
    </Flex.Column>
  );
}

/**
 * Three columns side by side, one per alignment. Their boxes get narrower downwards, 120, 100 and
 * 80, which makes the edge they line up on visible.
 */
function ColumnDemo() {
  return (
    <Flex.Row align="between start" style={local.full}>
      {(['start start', 'start center', 'start end'] as const).map((align) => (
        <Flex.Column key={align} align={align} style={local.column}>
          {boxes.map((i) => (
            <DemoFlexBox key={i} flex width={120 - 20 * i} label={`Block ${i}`} />
          ))}
        </Flex.Column>
      ))}
    </Flex.Row>
  );
}

export function DemoFlexScreen({ title }: { title: string }) {
  // Holds the `value` of the open tab, so it must start as one of the two tab values.
  const [direction, setDirection] = useState('row');
  // The five boxes of the wrap block are 100 to 180 wide, 700 in total before margins, so on a
  // phone they take several lines.
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法" padding>
        <Flex.Row style={local.full}>
          {[0, 1, 2, 3].map((i) => (
            <DemoFlexBox key={i} flex />
          ))}
        </Flex.Row>
        <WhiteSpace.VSpace size={10} />
        <Flex.Column align="start start" style={local.full}>
          {[0, 1, 2, 3].map((i) => (
            <DemoFlexBox key={i} width={100 + 20 * i} />
          ))}
        </Flex.Column>
      </DemoBlock>
      <DemoBlock title="Wrap" padding>
        <Flex.Row wrap style={local.full}>
          {[0, 1, 2, 3, 4].map((i) => (
            <DemoFlexBox key={i} width={100 + 20 * i} />
          ))}
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="Align">
        <Tabs value={direction} onChange={({ value }) => setDirection(value)} style={local.full}>
          <Tab title="Row" value="row">
            <RowDemo />
          </Tab>
          <Tab title="Column" value="column">
            <ColumnDemo />
          </Tab>
        </Tabs>
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * `maxWidth` keeps a wide box within its parent. The columns ask for 120 each, 360 together, and
 * `flexShrink` lets them give way on a narrower screen.
 */
const local = StyleSheet.create({
  full: { width: '100%' },
  column: { width: 120, flexShrink: 1 },
  box: {
    maxWidth: '100%',
    marginRight: 4,
    marginBottom: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Theme.GRAY_5,
    backgroundColor: Theme.GRAY_2,
  },
  text: { fontSize: Theme.FONT_SIZE_SM, lineHeight: 18 },
});
