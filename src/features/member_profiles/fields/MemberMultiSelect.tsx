/*
 * Shows the chosen options as one line of text and opens a page of tags to change them. Presses on
 * the tags change only the draft in `chosen`; the caller's `value` stays as it is until 确认 passes
 * the draft to `onChange`. Cancelling just hides the page.
 */
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { TitleButton } from '#components/bars/TitledPage.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Notification } from '#shell/services/notification.ts';
import { ChoiceTag } from './ChoiceTag';
import { ChoiceText } from './ChoiceText';
import type { SelectOption } from './MemberSingleSelect';

export interface MemberMultiSelectProps {
  options: SelectOption<string>[];
  /** In the order in which they were chosen. */
  value?: string[] | null;
  placeholder?: string;
  /** The name of the field, for screen readers. */
  label?: string;
  /**
   * The limit applies to adding only, so a longer `value` is still shown and can be shortened.
   */
  maxCount?: number;
  onChange: (value: string[]) => void;
  textStyle?: StyleProp<TextStyle>;
}

/** Chooses several options on a separate page. */
export function MemberMultiSelect({
  options,
  value,
  placeholder = '请选择',
  label,
  maxCount = Number.POSITIVE_INFINITY,
  onChange,
  textStyle,
}: MemberMultiSelectProps) {
  const page = useRef<PopupRef>(null);
  // The draft, in the order of the presses. It is filled on each opening.
  const [chosen, setChosen] = useState<string[]>([]);
  const values = value ?? [];
  // A value that was chosen earlier may have no option any more.
  const choices = [...new Set([...options.map((option) => option.value), ...values])];
  const labelOf = (choice: string) =>
    options.find((option) => option.value === choice)?.label ?? choice;

  const open = () => {
    // Starts again from the caller's value, so changes from a cancelled visit don't come back.
    setChosen(values);
    page.current!.show();
  };
  const close = () => page.current!.hide();
  // A chosen tag can be switched off even when the list is full. A new one goes to the end, which
  // keeps the order of choosing, and beyond `maxCount` the draft stays unchanged and a message
  // appears.
  const toggle = (choice: string) => {
    if (chosen.includes(choice)) setChosen(chosen.filter((other) => other !== choice));
    else if (chosen.length < maxCount) setChosen([...chosen, choice]);
    else Notification.alert({ message: `最多只能选择${maxCount}项`, okText: '确定' });
  };
  return (
    <>
      <ChoiceText
        text={values.length > 0 ? values.map(labelOf).join(',') : placeholder}
        label={label}
        onPress={open}
        textStyle={textStyle}
      />
      <Popup ref={page} position="right" style={{ backgroundColor: Theme.PRIMARY_COLOR }}>
        <View style={styles.titleBarStyle}>
          <Text accessibilityRole="header" style={styles.titleBarLabelStyle}>
            请选择
          </Text>
          <TitleButton text="取消" onPress={close} />
          <TitleButton
            text="确认"
            onPress={() => {
              // Passes on the draft even if it is empty or unchanged.
              onChange(chosen);
              close();
            }}
          />
        </View>
        <ScrollView style={local.page} contentContainerStyle={local.tags}>
          {choices.map((choice) => (
            <ChoiceTag
              key={choice}
              text={labelOf(choice)}
              isChosen={chosen.includes(choice)}
              onPress={() => toggle(choice)}
            />
          ))}
        </ScrollView>
      </Popup>
    </>
  );
}

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16 },
});
