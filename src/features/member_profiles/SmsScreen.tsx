/*
 * Lets the user type a message and hands it to the phone's messaging app. The text lives only in
 * this screen's state, so it is gone once the screen closes. Sending closes the screen after the
 * other app has been asked to open, while cancelling just goes back.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { TitleButton } from '#components/bars/TitledPage.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { StatusBarColor } from '#components/layout/StatusBarColor.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { fromBelow, scene } from '#shell/router/router.ts';
import { writeSms } from '#shell/services/dialler.ts';

const BLUE = '#517EFF';

/** Writes a text message, and opens the message in the phone's own app for sending. */
function SmsScreen() {
  const router = useRouter();
  // The count under the input is `text.length`, which counts UTF-16 units: a Chinese character is
  // 1, but most emoji are 2 or more.
  const [text, setText] = useState('');
  const cancel = () => {
    Keyboard.dismiss();
    router.back();
  };
  // The order matters: if `writeSms` fails, the lines after it don't run, so the screen stays open
  // with the typed text and the user can try again.
  const [send] = useAsyncAction(async () => {
    await writeSms({ text });
    Keyboard.dismiss();
    router.close();
  }, '无法打开短信，请重试');
  return (
    <View style={styles.fullScreen}>
      <StatusBarColor color={BLUE} />
      <View style={[styles.titleBarStyle, local.bar]}>
        <Text accessibilityRole="header" style={styles.titleBarLabelStyle}>
          发短信
        </Text>
        <TitleButton text="取消" onPress={cancel} />
        <TitleButton text="发送" onPress={send} />
      </View>
      <View style={local.box}>
        <TextInput
          autoFocus
          multiline
          numberOfLines={4}
          placeholder="请输入短信内容"
          placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
          value={text}
          onChangeText={setText}
          style={local.input}
        />
        <Text style={local.count}>当前字数: {text.length}</Text>
      </View>
    </View>
  );
}

/**
 * `fromBelow` is spread last, so its settings would win over earlier ones of the same name.
 */
export const smsScene = scene({ key: 'sms', title: '发短信', screen: SmsScreen, ...fromBelow });

const local = StyleSheet.create({
  bar: { backgroundColor: BLUE },
  box: {
    height: 168,
    margin: 6,
    padding: 10,
    borderWidth: 1,
    borderColor: '#26C6DA',
    borderRadius: 6,
    backgroundColor: Theme.WHITE,
  },
  input: { flex: 1, fontSize: 14, textAlignVertical: 'top' },
  count: { fontSize: 12, textAlign: 'right', color: Theme.CAPTION_TEXT_COLOR },
});
