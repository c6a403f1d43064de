/*
 * Shows the chosen state as a pressable bar and offers the others in a popup. The choice itself
 * belongs to the parent: it comes in as `selected` and goes out through `onSelect`, and the only
 * thing kept here is the ref that opens and closes the popup.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

export interface StateChoice {
  /**
   * Also serves as the React key of its button, so no two choices in one list may share a label.
   */
  label: string;
  /** Undefined for all states. */
  value?: string;
}

interface StatePickerProps {
  choices: StateChoice[];
  selected: StateChoice;
  onSelect: (choice: StateChoice) => void;
}

/** Filters the ongoing orders by state. */
export function DistributionStatePicker({ choices, selected, onSelect }: StatePickerProps) {
  const popup = useRef<PopupRef>(null);
  // Choosing closes the popup itself, so the parent only has to store the choice and pass it back
  // as `selected`.
  const select = (choice: StateChoice) => {
    popup.current?.hide();
    onSelect(choice);
  };
  return (
    <>
      <Touchable onPress={() => popup.current?.show()} style={local.bar}>
        <Text numberOfLines={1} style={local.shown}>
          {selected.label}
        </Text>
        <Glyph name="filter-outline" size={18} color={Theme.CAPTION_TEXT_COLOR} />
      </Touchable>
      <Popup ref={popup} title="选择状态" closeIcon closeOnPressOverlay={false} safeAreaInsetTop>
        <ScrollView>
          <View style={local.choices}>
            {choices.map((choice) => {
              // Compares values and not objects, because the selected choice may have been created
              // apart from the list. Two choices without a value match as well, so "all states" is
              // marked even if the list has its own object for it. The marked button is disabled,
              // so the state in use can't be chosen again.
              const isSelected = choice.value === selected.value;
              return (
                <View key={choice.label} style={local.cell}>
                  <Button
                    round
                    text={choice.label}
                    color={isSelected ? Theme.CORVAN_DEPUTY_COLOR : Theme.GRAY_1}
                    textColor={isSelected ? Theme.WHITE : Theme.TEXT_COLOR}
                    disabled={isSelected}
                    style={[local.choice, isSelected && local.selected]}
                    textStyle={local.label}
                    onPress={() => select(choice)}
                  />
                </View>
              );
            })}
          </View>
        </ScrollView>
      </Popup>
    </>
  );
}

/**
 * A cell takes a third of the width, and the row wraps, so seven choices fill rows of three, three
 * and one. The gaps come from the padding of the cells, because margins would add to the 33.33%
 * and push the third cell into the next row.
 */
const local = StyleSheet.create({
  bar: { ...styles.layoutRowCenterCenter, flex: 1, gap: 4, height: 44, paddingHorizontal: 8 },
  shown: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  choices: { flexDirection: 'row', flexWrap: 'wrap', padding: Theme.PADDING_SM },
  cell: { width: '33.33%', padding: Theme.PADDING_XS },
  choice: { height: 36, paddingHorizontal: 0 },
  // The selected state is a disabled button, which would be dimmed.
  selected: { opacity: 1 },
  label: { fontSize: 13 },
});
