/*
 * Shows a four-step order flow in several styles, each with a button that advances it. Every block
 * keeps its own active index, so blocks move independently, and passes its remaining props
 * straight to the steps component. Extra details appear under one particular step, and only while
 * that step is active.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Flex } from '#components/layout/Flex.tsx';
import { Step } from '#components/layout/Step.tsx';
import { Steps, type StepsProps } from '#components/layout/Steps.tsx';
import { Theme } from '#shell/common/index.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Also serve as React keys, so they must stay unique. Renaming "买家提货" here means changing the
 * comparison in StepsBlock too, or the details would no longer appear.
 */
const titles = ['买家下单', '商家接单', '买家提货', '交易完成'];

export function DemoStepsScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title} backgroundColor={Theme.WHITE}>
      <StepsBlock
        title="基础用法"
        desc="active 属性表示当前步骤的索引，从 0 起计。"
        initialStep={1}
      />
      <StepsBlock
        title="竖向步骤条"
        desc="可以通过设置 direction 属性来改变步骤条的显示方向。"
        initialStep={2}
        direction="vertical"
        stepDescription="2016-07-12 12:40"
      />
      <StepsBlock
        title="自定义样式"
        initialStep={2}
        direction="vertical"
        stepDescription="这里是一些描述"
        finishIcon={<SvgIcon.RoundCheckFill />}
        activeIcon={<SvgIcon.AlertCircleFill />}
      />
      <StepsBlock
        title="步骤详情"
        initialStep={2}
        direction="vertical"
        stepDescription="这里是一些描述"
        activeIcon={<SvgIcon.RoundCheckFill />}
        details={
          <Flex.Row align="start center" style={local.details}>
            <Button size="small" type="primary" text="确认收货" />
            <Button size="small" text="联系客服" />
          </Flex.Row>
        }
      />
    </DemoScreen>
  );
}

/**
 * Everything not declared here is forwarded to Steps, such as the direction and the icons.
 */
interface StepsBlockProps extends StepsProps {
  title: string;
  desc?: string;
  /** Index of the step that is active at first. */
  initialStep: number;
  /** Text below every step. */
  stepDescription?: string;
  /** Shown below "买家提货" while it is the active step. */
  details?: ReactNode;
}

function StepsBlock({
  title,
  desc,
  initialStep,
  stepDescription,
  details,
  ...props
}: StepsBlockProps) {
  // Read from the prop on the first render only. The button wraps around: from 2 it goes to (2 +
  // 1) % 4 = 3, and from 3 to (3 + 1) % 4 = 0, so the index stays within titles.
  const [active, setActive] = useState(initialStep);
  // The active index and the style come after the spread props and therefore win over values
  // passed by a caller. A block that starts at 2 shows its details at once, since index 2 is
  // "买家提货".
  return (
    <DemoBlock title={title} desc={desc}>
      <Steps {...props} active={active} style={local.steps}>
        {titles.map((step, index) => (
          <Step key={step} title={step} description={stepDescription}>
            {index === active && step === '买家提货' && details}
          </Step>
        ))}
      </Steps>
      <View style={local.next}>
        <Button
          size="small"
          text="下一步"
          onPress={() => setActive((last) => (last + 1) % titles.length)}
        />
      </View>
    </DemoBlock>
  );
}

const local = StyleSheet.create({
  steps: { width: '100%' },
  next: { paddingHorizontal: Theme.H_SPACING_LG, paddingVertical: Theme.V_SPACING_MD },
  details: { gap: Theme.H_SPACING_SM, marginTop: Theme.V_SPACING_SM },
});
