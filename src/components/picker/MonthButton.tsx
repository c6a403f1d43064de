import { type ReactNode, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { SimpleDatePicker, type SimpleDatePickerRef } from './SimpleDatePicker';

interface MonthButtonProps {
  /** The month, such as "2024-05". */
  month: string;
  onChange: (month: string) => void;
  style?: StyleProp<ViewStyle>;
  /** The content of the button. */
  children: ReactNode;
}

/** A button that opens a picker for a month. Future months can't be chosen. */
export function MonthButton({ month, onChange, style, children }: MonthButtonProps) {
  const picker = useRef<SimpleDatePickerRef>(null);
  const hide = () => picker.current?.hide();
  return (
    <>
      <Touchable
        accessibilityLabel={`${month}，选择月份`}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => picker.current?.show()}
        style={style}
      >
        {children}
      </Touchable>
      <SimpleDatePicker
        // `SimpleDatePicker` reads `currentDate` only when it is mounted.
        key={month}
        ref={picker}
        currentDate={month}
        setModalVisible={hide}
        selectedDate={(chosenYear, chosenMonth) => {
          hide();
          onChange(`${chosenYear}-${chosenMonth}`);
        }}
      />
    </>
  );
}
