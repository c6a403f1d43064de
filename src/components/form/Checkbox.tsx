import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Helper } from '#shell/common/helper.ts';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { SvgIcon } from '../icon/SvgIcon';
import { Text } from '../text/Text';

export interface CheckboxProps {
  value?: boolean;
  /** Set to false where the row around the box takes the press. */
  touchable?: boolean;
  disabled?: boolean;
  /** Diameter as a number in points or a text in rpx. */
  size?: number | string;
  checkedColor?: string;
  label?: string;
  /** Called before `onChange`, for callers that don't need the new value. */
  onPress?: () => void;
  /** Called with the new value. The box changes only when the caller sets it as `value`. */
  onChange?: (value: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** The smallest size that fingers hit reliably. */
const MIN_TOUCH_SIZE = 44;

export function Checkbox({
  value = false,
  touchable = true,
  disabled = false,
  size = Theme.CHECKBOX_SIZE,
  checkedColor = Theme.CHECKBOX_CHECKED_ICON_COLOR,
  label,
  onPress,
  onChange,
  style,
}: CheckboxProps) {
  const diameter = typeof size === 'string' ? Helper.rpx(size) : size;
  // Screen readers read this text with the row, if the row takes the press.
  const stateText = value ? '已选中' : '未选中';
  return (
    <Touchable
      accessible={touchable}
      accessibilityRole={touchable ? 'checkbox' : undefined}
      accessibilityState={{ checked: value, disabled }}
      accessibilityLabel={touchable ? label : stateText}
      pointerEvents={touchable ? 'auto' : 'none'}
      disabled={disabled}
      hitSlop={Math.max(0, (MIN_TOUCH_SIZE - diameter) / 2)}
      onPress={() => {
        onPress?.();
        onChange?.(!value);
      }}
      style={[local.row, style]}
      pressedStyle={local.pressed}
    >
      <View
        style={[
          local.box,
          { width: diameter, height: diameter, borderRadius: diameter / 2 },
          value && { borderWidth: 0, backgroundColor: checkedColor },
          disabled && local.disabled,
        ]}
      >
        {value && (
          <SvgIcon.Check
            size={Math.round(diameter * 0.8)}
            color={disabled ? Theme.GRAY_5 : Theme.WHITE}
          />
        )}
      </View>
      {!!label && <Text style={local.label}>{label}</Text>}
    </Touchable>
  );
}

const local = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.7 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Theme.CHECKBOX_BORDER_COLOR,
  },
  disabled: { borderWidth: 1, borderColor: Theme.GRAY_5, backgroundColor: Theme.BORDER_COLOR },
  label: { flexShrink: 1, marginLeft: '8rpx', fontSize: '16rpx', color: Theme.TEXT_COLOR },
});
