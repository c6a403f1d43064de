import type { Key } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { Text } from '../text/Text';

interface PlainTabsProps<Value> {
  options: readonly { label: string; value: Value }[];
  chosen: Value | undefined;
  onChoose: (value: Value) => void;
  /** Runs when the chosen option is pressed again. */
  onRepeat?: () => void;
  /** Style of the row around the options. Without it they are drawn straight into the caller's row. */
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  chosenStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  chosenTextStyle?: StyleProp<TextStyle>;
  /** Style of a mark that is drawn in the chosen option. */
  markStyle?: StyleProp<ViewStyle>;
  hitSlop?: TouchableProps['hitSlop'];
}

/** A few options side by side, one of them chosen. The component has no styles of its own. */
export function PlainTabs<Value extends Key>({
  options,
  chosen,
  onChoose,
  onRepeat,
  style,
  tabStyle,
  chosenStyle,
  textStyle,
  chosenTextStyle,
  markStyle,
  hitSlop,
}: PlainTabsProps<Value>) {
  const tabs = options.map(({ label, value }) => {
    const isChosen = value === chosen;
    return (
      <Touchable
        key={value}
        accessibilityRole="tab"
        accessibilityState={{ selected: isChosen }}
        disabled={isChosen && !onRepeat}
        hitSlop={hitSlop}
        onPress={() => (isChosen ? onRepeat?.() : onChoose(value))}
        style={[tabStyle, isChosen && chosenStyle]}
      >
        <Text numberOfLines={1} style={[textStyle, isChosen && chosenTextStyle]}>
          {label}
        </Text>
        {isChosen && markStyle && <View style={markStyle} />}
      </Touchable>
    );
  });
  if (!style) return tabs;
  return (
    <View accessibilityRole="tablist" style={style}>
      {tabs}
    </View>
  );
}
