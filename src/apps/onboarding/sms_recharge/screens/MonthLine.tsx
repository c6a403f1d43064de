import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Glyph } from '#components/icon/Glyph.tsx';
import {
  SimpleDatePicker,
  type SimpleDatePickerRef,
} from '#components/picker/SimpleDatePicker.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface MonthLineProps {
  /** "2024-05" */
  month: string;
  onChange: (month: string) => void;
}

/** The month of what stands below, and the way to another. */
export function MonthLine({ month, onChange }: MonthLineProps) {
  const picker = useRef<SimpleDatePickerRef>(null);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${month}，选择月份`}
        onPress={() => picker.current?.show()}
        style={({ pressed }) => [local.line, pressed && styles.pressed]}
      >
        <Text style={local.month}>{month}</Text>
        <Glyph name="calendar" size={18} color={Theme.CAPTION_TEXT_COLOR} />
      </Pressable>
      <SimpleDatePicker
        ref={picker}
        currentDate={month}
        setModalVisible={() => picker.current?.hide()}
        selectedDate={(year, chosen) => {
          picker.current?.hide();
          onChange(`${year}-${chosen}`);
        }}
      />
    </>
  );
}

const local = StyleSheet.create({
  line: {
    ...styles.layoutRowStartCenter,
    gap: Theme.PADDING_SM,
    height: 48,
    paddingHorizontal: Theme.PADDING_LG,
  },
  month: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '500', color: Theme.TEXT_COLOR },
});
