/*
 * Shows two password fields and a save button, and holds both texts in local state until a press.
 * The press runs `brokenRule` first: a broken rule shows its message through `showFault`, and
 * nothing is sent. Otherwise `savePassword` sends the new password alone, as the confirmation is
 * only compared here. After a success a notice shows, and dismissing it leaves the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { TextInput } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { useSaving } from '#store/use_saving.ts';
import { savePassword, showFault } from '../store/change_password';

/** Four characters are enough, although the messages ask for more than four. */
const MIN_LENGTH = 4;

export function ChangePasswordScreen() {
  const [newPassword, setNewPassword] = useState('');
  const [surePassword, setSurePassword] = useState('');
  const router = useRouter();

  // `then` waits for the user to dismiss the notice, so the screen isn't left while the message is
  // still being read.
  const alertAndLeave = () => Notification.alert('密码修改成功').then(router.back);
  // `stay` goes with `onSaved`: the screen remains under the notice, and `alertAndLeave` does the
  // leaving.
  const [send, isSaving] = useSaving(savePassword, { stay: true, onSaved: alertAndLeave });
  const save = () => {
    const message = brokenRule(newPassword, surePassword);
    if (message) showFault(message);
    else void send({ newPassword });
  };
  // Both fields count: "abcd" with "abc" gives lengths 4 and 3, so the button stays disabled.
  const isComplete = newPassword.length >= MIN_LENGTH && surePassword.length >= MIN_LENGTH;
  return (
    <ScrollView contentContainerStyle={local.page}>
      <View style={local.fields}>
        <PasswordInput placeholder="新密码" value={newPassword} onChange={setNewPassword} />
        <View style={local.line} />
        <PasswordInput placeholder="确认密码" value={surePassword} onChange={setSurePassword} />
      </View>
      <Button
        type="primary"
        size="large"
        block
        disabled={!isComplete || isSaving}
        text={isSaving ? '保存中' : '保存'}
        onPress={save}
      />
    </ScrollView>
  );
}

/**
 * The message for the first rule that the passwords break. The rules about the length are a second check, as short
 * passwords already disable the button.
 */
function brokenRule(newPassword: string, surePassword: string): string | undefined {
  // Emptiness is tested before length, because an empty text is also too short and would otherwise
  // get the message about the length.
  if (!newPassword) return '请输入新密码!';
  if (newPassword.length < MIN_LENGTH) return '新密码必须大于4位!';
  if (!surePassword) return '请输入确认密码!';
  if (surePassword.length < MIN_LENGTH) return '确认密码必须大于4位!';
  if (newPassword !== surePassword) return '您输入的“新密码”和“确认密码”不符!';
  // Comparing one field is enough, as both are equal once the rule above has passed.
  if (newPassword === Settings.initialPassword) {
    return `新密码不能为初始化密码${Settings.initialPassword}!`;
  }
  return undefined;
}

/**
 * `placeholder` also names the field and its clear button for accessibility: "新密码" gives "清空新密码".
 * The two fields therefore need different placeholders.
 */
interface PasswordInputProps {
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
}

/**
 * The text belongs to the parent, and only the focus is kept here. The clear button shows while
 * the field has both focus and text, and it empties the field through the same `onChange` as
 * typing does. `!!value` turns the text into a boolean, so that an empty string isn't rendered as
 * a child of the `View`.
 */
function PasswordInput({ placeholder, value, onChange }: PasswordInputProps) {
  const [isEditing, setEditing] = useState(false);
  return (
    <View style={styles.layoutRowStartCenter}>
      <TextInput
        secureTextEntry
        autoCapitalize="none"
        autoCorrect={false}
        value={value}
        onChangeText={onChange}
        onFocus={() => setEditing(true)}
        onBlur={() => setEditing(false)}
        placeholder={placeholder}
        placeholderTextColor={Theme.CAPTION_TEXT_COLOR}
        accessibilityLabel={placeholder}
        style={local.input}
      />
      {isEditing && !!value && (
        <Touchable
          accessibilityLabel={`清空${placeholder}`}
          onPress={() => onChange('')}
          style={local.clear}
        >
          <Glyph name="close-circle" size={18} color={Theme.GRAY_5} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * `clear` gives the 18 point icon a press area of 44 by 44, which still fits into the 52 point
 * height of the input. `line` starts at the same inset as the text of the fields.
 */
const local = StyleSheet.create({
  page: { padding: Theme.PADDING_LG, gap: Theme.PADDING_LG },
  fields: { borderRadius: 8, backgroundColor: Theme.WHITE },
  input: {
    flex: 1,
    height: 52,
    paddingHorizontal: Theme.PADDING_LG,
    fontSize: Theme.FONT_SIZE_LG,
    color: Theme.TEXT_COLOR,
  },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  line: {
    height: StyleSheet.hairlineWidth,
    marginLeft: Theme.PADDING_LG,
    backgroundColor: Theme.BORDER_COLOR,
  },
});
