/*
 * Puts the report together from a given text, the lines added by the user and a suffix. While the
 * item is open and there is a role, the added lines are a text field: each change is written to
 * the store, and a separate action saves the text once the field loses the focus or is removed.
 * Copying and sharing therefore end the editing first, then log the action, and then hand the
 * joined text to the clipboard or to WeChat. A `guide` gets a notice instead of the card.
 */
import { useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { Text, TextInput } from '#components/text/Text.tsx';
import { TaskAction } from '#features/routine_tasks/task_actions.ts';
import { dailyReport } from '#features/routine_tasks/task_record.ts';
import { noop } from '#shell/common/noop.ts';
import { Theme } from '#shell/common/theme.ts';
import { Clipboard } from '#shell/services/device.ts';
import { Toast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { readValue } from '#store/answer.ts';
import type { StateOf } from '#store/load_types.ts';
import type { task as openTask } from '../tasks';
import { ItemButton, ItemCard, type TaskItemProps } from './ItemCard';

/** The daily report. The shop keeper adds a text, and copies the report or sends it to a chat. */
export function DailyReport(props: TaskItemProps<'daily_report'>) {
  const { item, task, role } = props;
  const dispatch = useDispatch();
  const { report, custom, suffix } = readValue(dailyReport, item.detail);
  // The line break goes with the added text, so that an empty one leaves no blank line. Parts A, B
  // and C give three lines; with an empty B, C follows directly below A.
  const customLine = custom && `${custom}\n`;
  const contents = `${report}\n${customLine}${suffix}`;
  /** Takes the focus from the text field, which then saves its text. */
  const endEditing = () => Keyboard.dismiss();
  const log = (action: 'copy_clipboard' | 'wechat_share') =>
    dispatch(TaskAction.toolReportLog({ shopId: task.shop.id, action }));

  const copy = async () => {
    endEditing();
    // Logged before the outcome is known, so failed attempts are in the log as well.
    log('copy_clipboard');
    // Both outcomes are turned into a message, so the `await` doesn't throw and the toast also
    // reports a failure.
    const message = await Clipboard.copy(contents).then(
      () => '已成功复制到剪切板',
      () => '复制失败',
    );
    Toast.info(message, 1);
  };
  const share = () => {
    endEditing();
    log('wechat_share');
    // WeChat itself shows the outcome.
    WeChatShare.share('session', { text: contents }, 'Text').catch(noop);
  };

  // This return depends on a prop, so hooks have to stay above it. Without `ItemCard` a guide also
  // gets no buttons to finish or skip the item.
  if (role === 'guide') {
    return <Text style={local.notice}>代班人员不支持上报日报，请联系店长执行日报上报工作事项</Text>;
  }
  // The field needs an open item and a role. The copy and share buttons need only the role, so
  // they remain after the item is settled, while a preview without a role shows plain text alone.
  return (
    <ItemCard {...props}>
      {item.state === 'init' && role ? (
        <>
          <Text style={local.report}>{report}</Text>
          <CustomLines {...props} />
          {!!suffix && <Text style={local.report}>{suffix}</Text>}
        </>
      ) : (
        <Text style={local.report}>{[report, custom, suffix].filter(Boolean).join('\n')}</Text>
      )}
      {!!role && (
        <View style={local.buttons}>
          <ItemButton
            style={local.button}
            icon="clipboard-text-outline"
            text="拷贝文字"
            onPress={copy}
          />
          <ItemButton style={local.button} icon="wechat" text="发送文字到微信" onPress={share} />
        </View>
      )}
    </ItemCard>
  );
}

/** The lines that the shop keeper adds. They are saved when the field is left. */
function CustomLines({ item, task }: TaskItemProps<'daily_report'>) {
  // Takes the store itself instead of a selector: `save` needs the state at the moment it runs,
  // and `getState` gives that without waiting for a render.
  const { dispatch, getState } = useStore<{ task: StateOf<typeof openTask> }>();
  // The cleanup below has empty dependencies and would otherwise keep the props of the first
  // render. An effect event sees the latest `task` and `item`.
  const save = useEffectEvent(() => {
    // Read from the store: phones may report the last letters and the lost focus before the next render.
    const custom = getState().task.written[item.id];
    // `undefined` means that nothing was written for this item, so merely visiting the field sends
    // nothing. An empty string does pass, so that clearing the text is saved too.
    if (custom === undefined) return;
    const report = { taskId: task.id, stepItemId: item.id, detail: { custom } };
    dispatch(TaskAction.updateCustomReportContent(report));
  });
  // A press on "next step" removes the field without a blur event.
  useEffect(() => () => save(), []);

  // The field is controlled and shows only what arrives in `item`. A typed letter goes to the
  // store first and has to come back as `item.detail.custom`, or it would vanish from the field.
  return (
    <TextInput
      multiline
      value={item.detail?.custom ?? ''}
      onChangeText={(custom) =>
        dispatch(TaskAction.writeCustomReportContent({ stepItemId: item.id, detail: { custom } }))
      }
      onBlur={save}
      placeholder="请输入自定义日报信息, 建议200字以内..."
      placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
      accessibilityLabel="自定义日报信息"
      submitBehavior="newline"
      clearButtonMode="while-editing"
      underlineColorAndroid={Theme.TRANSPARENT}
      textAlignVertical="top"
      style={local.field}
    />
  );
}

const local = StyleSheet.create({
  notice: {
    marginVertical: 8,
    padding: Theme.PADDING_LG,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: Theme.PARAGRAPH_TEXT_COLOR,
    backgroundColor: Theme.WHITE,
  },
  report: {
    padding: Theme.PADDING_SM,
    borderRadius: 4,
    fontSize: 14,
    lineHeight: 22,
    color: '#4D4D4D',
    backgroundColor: '#f4f4f4',
  },
  field: {
    minHeight: 88,
    padding: Theme.PADDING_SM,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Theme.GRAY_4,
    fontSize: 15,
    lineHeight: 22,
    color: Theme.TEXT_COLOR,
  },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD },
  button: { flex: 1, paddingHorizontal: 4 },
});
