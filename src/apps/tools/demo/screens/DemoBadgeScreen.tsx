/*
 * Shows badges on plain grey squares: first with numbers and a text as content, then with numbers
 * above their `max`. Both rows are mapped from literal arrays, so a new case is one more array
 * entry.
 */
import { View } from 'react-native';
import { EStyleSheet, Theme } from '#shell/common/index.ts';
import { Badge, Flex } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * The contents of the first row and the `max` values of the second serve as React keys, so they
 * must stay unique within their row.
 */
export function DemoBadgeScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title} backgroundColor={Theme.WHITE}>
      <DemoBlock title="基础用法">
        <Flex.Row>
          {[5, 10, 'Hot'].map((content) => (
            <View key={content} style={local.place}>
              <Badge content={content}>
                <View style={local.square} />
              </Badge>
            </View>
          ))}
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="最大值">
        <Flex.Row>
          {[
            { content: 20, max: 9 },
            { content: 50, max: 20 },
            { content: 200, max: 99 },
          ].map((badge) => (
            <View key={badge.max} style={local.place}>
              <Badge {...badge}>
                <View style={local.square} />
              </Badge>
            </View>
          ))}
        </Flex.Row>
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * The `rpx` sizes need `EStyleSheet`, as the plain `StyleSheet` of React Native doesn't know this
 * unit.
 */
const local = EStyleSheet.create({
  place: { marginTop: Theme.V_SPACING_SM, marginLeft: Theme.H_SPACING_MD },
  square: { width: '40rpx', height: '40rpx', borderRadius: '4rpx', backgroundColor: '#f2f3f5' },
});
