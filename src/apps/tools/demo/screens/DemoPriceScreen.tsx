import { Theme } from '#shell/common/index.ts';
import { Price } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

const VALUE = 20.5;

export function DemoPriceScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title} backgroundColor={Theme.WHITE}>
      <DemoBlock title="基础用法" padding>
        <Price value={VALUE} />
      </DemoBlock>
      <DemoBlock title="自定义颜色" padding>
        <Price value={VALUE} color={Theme.PRICE_COLOR} />
      </DemoBlock>
      <DemoBlock title="不显示金额符号" padding>
        <Price value={VALUE} symbol={false} />
      </DemoBlock>
      <DemoBlock title="自定义样式" padding>
        <Price
          value={VALUE}
          color={Theme.PRIMARY_COLOR}
          style={{ fontSize: 32 }}
          integerStyle={{ fontSize: 48 }}
        />
      </DemoBlock>
    </DemoScreen>
  );
}
