import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';

interface DeviceRowProps {
  lines: [label: string, value?: string | null][];
  /** Undefined for a row without a button. */
  buttonText?: string;
  /** What the user confirms before the command is sent. */
  question: string;
  /** Sends the command. The button shows a spinner until the screen has answered. */
  send: () => Promise<unknown>;
}

/** One of the shop's smart screens. */
export function DeviceRow({ lines, buttonText, question, send }: DeviceRowProps) {
  const [start, isSending] = useAsyncAction(send);
  const press = async () => {
    if (await Notification.confirm({ message: question, okText: '确定' })) await start();
  };
  return (
    <View style={local.row}>
      <View style={styles.fill}>
        {lines.map(([label, value]) => (
          <Text key={label} style={local.line}>
            {`${label}:  ${value || '-'}`}
          </Text>
        ))}
      </View>
      {!!buttonText && (
        <Button
          round
          size="small"
          type="primary"
          text={buttonText}
          loading={isSending}
          onPress={press}
        />
      )}
    </View>
  );
}

const local = StyleSheet.create({
  row: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  line: { fontSize: Theme.BASE_FONT_SIZE, lineHeight: 24, color: Theme.PARAGRAPH_TEXT_COLOR },
});
