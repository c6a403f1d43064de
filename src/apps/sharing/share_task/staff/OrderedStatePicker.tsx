/*
 * Draws a popup with one radio button for each state it is given and reports the one that is
 * pressed. The choice lives in the parent, which passes it in as `selected`, takes the new one
 * through `selectFn` and opens the popup with `ref`.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

interface OrderedStatePickerProps<State> {
  ref: RefObject<PopupRef | null>;
  /** The states to choose from. */
  currentTab: readonly State[];
  /**
   * Has to be one of the objects in `currentTab` and not a copy, because the picker compares by
   * identity. With a copy no choice would be marked.
   */
  selected: State;
  selectFn: (state: State) => void;
}

/** Lets the user filter the visits by whether the customer has ordered. */
export function OrderedStatePicker<State extends { label: string }>({
  ref,
  currentTab: states,
  selected,
  selectFn,
}: OrderedStatePickerProps<State>) {
  return (
    <Popup ref={ref} round closeIcon safeAreaInsetBottom title="选择状态" style={local.sheet}>
      <View style={local.choices}>
        {states.map((state) => {
          const isSelected = state === selected;
          // The label is also the React key, so two states must not have the same label. The
          // selected choice is disabled, so `selectFn` is called only with a state other than the
          // current one.
          return (
            <Touchable
              key={state.label}
              accessibilityRole="radio"
              accessibilityState={{ checked: isSelected }}
              disabled={isSelected}
              onPress={() => {
                ref.current?.hide();
                selectFn(state);
              }}
              style={[local.choice, isSelected && local.selected]}
            >
              <Text style={[local.label, isSelected && local.selectedLabel]}>{state.label}</Text>
            </Touchable>
          );
        })}
      </View>
    </Popup>
  );
}

const local = StyleSheet.create({
  sheet: { height: 'auto' },
  choices: { flexDirection: 'row', gap: 12, padding: 16, paddingTop: 4, paddingBottom: 24 },
  choice: {
    ...styles.layoutCenterCenter,
    flex: 1,
    height: 40,
    borderRadius: 20,
    backgroundColor: Theme.GRAY_1,
  },
  selected: { backgroundColor: Theme.CORVAN_DEPUTY_COLOR },
  label: { fontSize: 14, color: Theme.TEXT_COLOR },
  selectedLabel: { color: Theme.WHITE },
});
