/*
 * Lists every registered icon with its name in a wrapping grid. The names are read from the icon
 * registry at render time, so an icon added there shows up without a change here.
 */
import { Text } from '#components/text/Text.tsx';
import { EStyleSheet, Theme } from '#shell/common/index.ts';
import { Flex, SvgIcon } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoSvgIconScreen({ title }: { title: string }) {
  // Object.keys is typed as returning plain strings, so the cast restores the key type that the
  // icon's name prop needs.
  const names = Object.keys(SvgIcon.icons) as (keyof typeof SvgIcon.icons)[];
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <Flex.Row wrap style={local.grid}>
          {names.map((name) => (
            <Flex.Column key={name} align="start center" style={local.cell}>
              <SvgIcon name={name} size={32} color={Theme.TEXT_COLOR} style={local.icon} />
              <Text style={local.name}>{name}</Text>
            </Flex.Column>
          ))}
        </Flex.Row>
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * Cells take a quarter of the grid's width, which puts four icons on a row.
 */
const local = EStyleSheet.create({
  grid: { width: '360rpx', alignSelf: 'center' },
  cell: { width: '25%' },
  icon: { marginVertical: 16, borderWidth: 1, borderStyle: 'dashed', borderColor: Theme.GRAY_6 },
  // The longest name is a little wider than its cell.
  name: { marginHorizontal: -6, fontSize: 10, textAlign: 'center' },
});
