/*
 * Triggers an info, a loading, a success and a failure toast, each from its own cell.
 */
import { Cell, Toast } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * Passed as the second argument to the loading toast; the other toasts are given only their text.
 */
const LOADING_SECONDS = 2;

export function DemoToastScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <Cell title="文字提示" isLink onPress={() => Toast.info('提示内容')} />
        <Cell title="加载提示" isLink onPress={() => Toast.loading('加载中...', LOADING_SECONDS)} />
        <Cell title="成功提示" isLink onPress={() => Toast.success('成功文案')} />
        <Cell title="失败提示" isLink onPress={() => Toast.fail('失败文案')} />
      </DemoBlock>
    </DemoScreen>
  );
}
