/*
 * Renders one price four times to compare the default look with a custom colour, a hidden currency
 * symbol and separate font sizes for the whole and for its integer part.
 */
import { Theme } from '#shell/common/index.ts';
import { Price } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Spread into every sample, so that they differ only in their styling props.
 */
const amount = { value: 20.5, digits: 1 };

export function DemoPriceScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title} backgroundColor={Theme.WHITE}>
      <DemoBlock title="基础用法" padding>
        <Price {...amount} />
      </DemoBlock>
      <DemoBlock title="自定义颜色" padding>
        <Price {...amount} color={Theme.PRICE_COLOR} />
      </DemoBlock>
      <DemoBlock title="不显示金额符号" padding>
        <Price {...amount} symbol={false} />
      </DemoBlock>
      <DemoBlock title="自定义样式" padding>
        <Price
          {...amount}
          color={Theme.PRIMARY_COLOR}
          style={{ fontSize: 32 }}
          integerStyle={{ fontSize: 48 }}
        />
      </DemoBlock>
    </DemoScreen>
  );
}
