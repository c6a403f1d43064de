/*
 * Shows the four state indicators under each other: loading, empty, success and error. The last
 * three have a message and a button, whose press shows a toast in place of a real action.
 */
import { StyleSheet, View } from 'react-native';
import { Indicator } from '#components/loading/Indicator.tsx';
import { Theme } from '#shell/common/index.ts';
import { Toast } from '#shell/services/toast.ts';
import { DemoBlock, DemoScreen } from './DemoScreen';

/**
 * The empty and error indicators take `retryText` with `onRetry`, the success one `backText` with
 * `onBack`.
 */
export function DemoIndicatorScreen({ title }: { title: string }) {
  return (
    <DemoScreen title={title} backgroundColor={Theme.WHITE}>
      <DemoBlock title="基础用法">
        <View style={local.column}>
          <Indicator.Loading />
          <Indicator.Empty
            message="购物车空空如也~"
            retryText="去逛逛"
            onRetry={() => Toast.info('点击按钮')}
          />
          <Indicator.Success
            message="下单成功~"
            backText="完成"
            onBack={() => Toast.info('点击完成')}
          />
          <Indicator.Error
            message="账户余额不足~"
            retryText="去充值"
            onRetry={() => Toast.info('点击去充值')}
          />
        </View>
      </DemoBlock>
    </DemoScreen>
  );
}

/**
 * The gap keeps the indicators apart, as they share one column.
 */
const local = StyleSheet.create({
  column: { width: '100%', gap: 32, paddingVertical: Theme.PADDING_LG },
});
