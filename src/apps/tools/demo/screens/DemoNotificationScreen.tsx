/*
 * Opens an alert and a confirmation dialog from two cells, and reports the answer to the second as
 * a toast.
 */
import { Notification } from '#shell/services/index.ts';
import { Cell, Toast } from '../widgets/ui_kit';
import { DemoBlock, DemoScreen } from './DemoScreen';

export function DemoNotificationScreen({ title }: { title: string }) {
  const confirm = async () => {
    // Execution waits here until the dialog is answered; a truthy result is reported as confirmed,
    // a falsy one as cancelled.
    const agreed = await Notification.confirm('用于确认消息，包含取消和确认按钮。');
    Toast.info(agreed ? '点击了确认' : '点击了取消');
  };
  return (
    <DemoScreen title={title}>
      <DemoBlock title="基础用法">
        <Cell
          title="提示弹框"
          isLink
          onPress={() => Notification.alert('用于提示一些消息，只包含一个确认按钮')}
        />
        <Cell title="确认弹框" isLink onPress={confirm} />
      </DemoBlock>
    </DemoScreen>
  );
}
