/*
 * Lays out the variants of the button by type, size, shape, icon, state and colour, one block per
 * aspect. Most buttons are there to be looked at and have no handler; the first four types show
 * their text in a toast, and the last block counts presses to make throttling visible.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/index.ts';
import { Button, Flex, SvgIcon, Toast } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Type and label pairs, drawn once as filled buttons and once as plain ones. `as const` keeps the
 * types as literals; without it they would widen to `string` and no longer fit the button's `type`
 * prop.
 */
const types = [
  ['default', '默认按钮'],
  ['primary', '主要按钮'],
  ['success', '成功按钮'],
  ['danger', '危险按钮'],
] as const;

/**
 * One distance for the gaps within rows and for the margin between a wide button and the row under
 * it.
 */
const GAP = Theme.H_SPACING_MD;

/**
 * Buttons that show just an icon carry an `accessibilityLabel`, since they have no text to be
 * named by.
 */
export function DemoButtonScreen({ title }: { title: string }) {
  // Counts the presses that pass the throttle of the last button. With `throttle={1000}`, three
  // quick presses within one second move the count from 0 to 1, and a press after that second
  // moves it to 2. The handler adds to the count of its own render, so the button must be drawn
  // again between two counted presses.
  const [pressCount, setPressCount] = useState(0);
  return (
    <DemoScreen title={title}>
      <DemoBlock title="按钮类型" padding>
        <Flex.Row wrap gap={GAP}>
          {types.map(([type, text]) => (
            <Button key={type} type={type} text={text} onPress={() => Toast.info(text)} />
          ))}
          <Button type="mild" text="柔和按钮" />
          <Button type="white" text="白色按钮" />
          <Button type="ghost" text="透明按钮" />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="朴素按钮" padding>
        <Flex.Row wrap gap={GAP}>
          {types.map(([type, text]) => (
            <Button key={type} type={type} plain text={text} />
          ))}
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="幽灵按钮与文字按钮" padding>
        <Flex.Row wrap gap={GAP}>
          <Button type="primary" ghost text="幽灵按钮" />
          <Button.Link type="primary" text="文字按钮" />
          <Button.Link type="danger" text="删除" icon="Trashbin" />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="按钮尺寸" padding>
        <Button type="primary" size="large" text="大号按钮" style={local.aboveRow} />
        <Flex.Row align="start center" wrap gap={GAP}>
          <Button type="primary" text="普通按钮" />
          <Button type="primary" size="small" text="小型按钮" />
          <Button type="primary" size="mini" text="迷你按钮" />
          <Button type="primary" size="tiny" text="超小按钮" />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="按钮形状" padding>
        <Button type="primary" block round text="圆角通栏按钮" style={local.aboveRow} />
        <Flex.Row align="start center" gap={GAP}>
          <Button type="primary" circle icon="Search" accessibilityLabel="搜索" />
          <Button circle plain type="primary" icon="Add" accessibilityLabel="添加" />
          <Button size="small" circle icon="Close" accessibilityLabel="关闭" />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="图标按钮" padding>
        <Flex.Row wrap gap={GAP}>
          <Button type="primary" icon="AddToCart" text="加入购物车" />
          <Button icon={<SvgIcon.ArrowRight />} iconPosition="right" text="下一步" />
          <Button
            type="primary"
            plain
            icon={<SvgIcon.Wechat color={Theme.SUCCESS_COLOR} />}
            text="微信分享"
          />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="按钮状态" padding>
        <Flex.Row wrap gap={GAP}>
          <Button type="primary" disabled text="禁用状态" />
          <Button type="primary" loading text="加载状态" />
          <Button loading loadingText="提交中..." text="提交" />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="自定义颜色" padding>
        <Flex.Row wrap gap={GAP}>
          <Button color="#7232dd" text="单色按钮" />
          <Button color="#7232dd" plain text="朴素按钮" />
          <Button color="#7232dd" ghost text="幽灵按钮" />
          <Button color="#ffe1e1" textColor="#ad0000" text="文字颜色" />
        </Flex.Row>
      </DemoBlock>
      <DemoBlock title="防重复点击" desc="一秒内的连续点击只生效一次。" padding>
        <Button
          type="primary"
          throttle={1000}
          text={`已点击 ${pressCount} 次`}
          onPress={() => setPressCount(pressCount + 1)}
        />
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * For the large and the block button, which stand above a `Flex.Row`: the row's own `gap` doesn't
 * reach outside it.
 */
const local = StyleSheet.create({ aboveRow: { marginBottom: GAP } });
