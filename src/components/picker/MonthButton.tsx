import { type ReactNode, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Press } from '../buttons/Press';
import { SimpleDatePicker, type SimpleDatePickerRef } from './SimpleDatePicker';

interface MonthButtonProps {
  /** "2024-05" */
  month: string;
  onChange: (month: string) => void;
  style?: StyleProp<ViewStyle>;
  /** What shows the month. */
  children: ReactNode;
}

/** A month, which a press lets change to any up to the present one. */
export function MonthButton({ month, onChange, style, children }: MonthButtonProps) {
  const picker = useRef<SimpleDatePickerRef>(null);
  const hide = () => picker.current?.hide();
  return (
    <>
      <Press
        accessibilityLabel={`${month}，选择月份`}
        hitSlop={{ top: 8, bottom: 8 }}
        onPress={() => picker.current?.show()}
        style={style}
      >
        {children}
      </Press>
      <SimpleDatePicker
        // Its wheels stand at the shown month, however it was chosen.
        key={month}
        ref={picker}
        currentDate={month}
        setModalVisible={hide}
        selectedDate={(year, chosen) => {
          hide();
          onChange(`${year}-${chosen}`);
        }}
      />
    </>
  );
}
