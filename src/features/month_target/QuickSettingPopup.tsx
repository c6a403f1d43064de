/*
 * Holds a draft of the quick setting in component state and hands it to `apply` on confirmation.
 * The draft starts from `defaultSetting`, is overlaid once with what AsyncStorage holds, and then
 * follows the inputs; both stored values and edits enter it through `change`. Confirming stores
 * the draft, applies it and hides the popup, while 关闭 only hides it. The parent opens and closes
 * the popup through `ref`, which is passed on from the inner `Popup`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { RadioButtonGroup } from '#components/form/RadioButtonGroup.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text, TextInput } from '#components/text/Text.tsx';
import { noop } from '#shell/common/noop.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLoad } from '#store/hooks.ts';
import type { QuickSetting } from './targets';

interface QuickSettingPopupProps {
  ref?: Ref<PopupRef>;
  /**
   * Gets the complete setting, with `offset` still a text, so the receiver has to convert it to a
   * number.
   */
  apply: (setting: QuickSetting) => void;
}

/**
 * The field names double as the storage keys: a field that is missing here would be written but
 * not read back, and a renamed one would lose the remembered choice.
 */
const defaultSetting: QuickSetting = { default_type: 'monthly', offset_type: 'more', offset: '0' };

/**
 * Asks for the quick setting, which sets the targets of all shops at once. The phone remembers the last choice, for all
 * users.
 */
export function QuickSettingPopup({ ref, apply }: QuickSettingPopupProps) {
  const sheet = useRef<PopupRef>(null);
  // The ref of a child is attached before the parent's handle is created, so `sheet.current` is
  // already set here.
  useImperativeHandle(ref, () => sheet.current!, []);
  const [setting, setSetting] = useState(defaultSetting);
  // Merges into the latest state instead of the one of this render, so stored values that arrive
  // late don't undo an edit of another field.
  const change = (part: Partial<QuickSetting>) => setSetting((old) => ({ ...old, ...part }));

  useLoad(() => {
    // A key that was never stored comes back as null and is filtered out, so its default stands.
    // With "yearly", null and "5" stored, the draft becomes yearly, more, 5. If reading fails, the
    // defaults stay.
    AsyncStorage.multiGet(Object.keys(defaultSetting)).then(
      (stored) => change(Object.fromEntries(stored.filter(([, value]) => value))),
      noop,
    );
  });

  // Storing isn't awaited and its failure is ignored, because remembering the choice is a
  // convenience: the setting is applied either way.
  const confirm = () => {
    AsyncStorage.multiSet(Object.entries(setting)).catch(noop);
    apply(setting);
    sheet.current?.hide();
  };
  return (
    <Popup ref={sheet} title="快速设置指标" round style={local.sheet}>
      <Text style={local.label}>参考值</Text>
      <RadioButtonGroup
        title="参考值"
        hideTitle
        options={[
          { label: '参考上月', value: 'monthly' },
          { label: '参考去年同月', value: 'yearly' },
        ]}
        value={setting.default_type}
        onSelect={(default_type) => change({ default_type })}
      />
      <Text style={local.label}>在参考值基础上</Text>
      <View style={local.offset}>
        <RadioButtonGroup
          title="在参考值基础上"
          hideTitle
          options={[
            { label: '增加', value: 'more' },
            { label: '减少', value: 'less' },
          ]}
          value={setting.offset_type}
          onSelect={(offset_type) => change({ offset_type })}
        />
        <TextInput
          accessibilityLabel="百分比"
          keyboardType="numeric"
          selectTextOnFocus
          value={setting.offset}
          onChangeText={(text) => change({ offset: Regex.formatNonnegativeFloat(text) })}
          style={local.input}
        />
        <Text style={local.percent}>%</Text>
      </View>
      <View style={[local.buttons, styles.safeAreaInsetBottom]}>
        <Button text="关闭" style={local.button} onPress={() => sheet.current?.hide()} />
        <Button
          text="确认"
          color={Theme.CORVAN_PRIMARY_COLOR}
          style={local.button}
          onPress={confirm}
        />
      </View>
    </Popup>
  );
}

const local = StyleSheet.create({
  sheet: { height: 'auto', padding: Theme.PADDING_LG, paddingTop: 0 },
  label: { marginTop: Theme.V_SPACING_SM, fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  offset: { flexDirection: 'row', alignItems: 'center' },
  input: {
    width: 80,
    height: 36,
    paddingHorizontal: Theme.PADDING_SM,
    borderWidth: 1,
    borderColor: Theme.BORDER_COLOR,
    borderRadius: 4,
    fontSize: Theme.BASE_FONT_SIZE,
    textAlign: 'right',
    color: Theme.TEXT_COLOR,
  },
  percent: { marginLeft: Theme.H_SPACING_SM, color: Theme.TEXT_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.H_SPACING_MD, marginTop: 20 },
  button: { flex: 1 },
});
