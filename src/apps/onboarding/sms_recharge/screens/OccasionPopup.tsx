/*
 * Offers a list of occasions in a sheet at the bottom, as radio buttons with the current one
 * ticked. The parent opens it through the ref and holds the chosen code; a press hides the sheet
 * and reports the new code through `onChoose`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';

/**
 * `code` identifies an occasion and is also the key of its row, so it must be unique in the list;
 * `name` is just displayed.
 */
interface Occasion {
  name: string;
  code: string;
}

interface OccasionPopupProps {
  /**
   * Exposes `show` alone. Hiding stays with the popup, which does it on the close button and on a
   * choice.
   */
  ref: Ref<{ show: () => void }>;
  occasions: Occasion[];
  /**
   * If no occasion has this code, no row is ticked and all can be pressed.
   */
  chosenCode: string;
  onChoose: (code: string) => void;
}

/** Chooses the occasion whose messages are listed. */
export function OccasionPopup({ ref, occasions, chosenCode, onChoose }: OccasionPopupProps) {
  const popup = useRef<LegacyPopupRef>(null);
  // `popup.current` is read when `show` is called, not when the handle is made, so it reaches the
  // popup mounted at that time and does nothing if there is none.
  useImperativeHandle(ref, () => ({ show: () => popup.current?.show() }));
  return (
    <LegacyPopup
      ref={popup}
      atBottom
      animatedViewStyle={local.area}
      popupStyle={local.sheet}
      renderHead={() => (
        <View style={local.head}>
          <Text style={local.title}>选择筛选条件</Text>
          <Touchable
            accessibilityLabel="关闭"
            hitSlop={12}
            onPress={() => popup.current?.hide()}
            style={local.close}
          >
            <Glyph name="close-circle" size={20} color={Theme.GRAY_5} />
          </Touchable>
        </View>
      )}
    >
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.fill}>
        {occasions.map((occasion, index) => {
          // The chosen row is also disabled, so `onChoose` is never called with the code that is
          // already chosen.
          const isChosen = occasion.code === chosenCode;
          return (
            <Touchable
              key={occasion.code}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen, disabled: isChosen }}
              disabled={isChosen}
              onPress={() => {
                // Hides the sheet before reporting the choice, so that the parent's update doesn't
                // happen behind an open sheet.
                popup.current?.hideWithoutAnimation();
                onChoose(occasion.code);
              }}
              style={[local.row, index > 0 && styles.bt]}
            >
              <Text style={[local.name, isChosen && local.chosen]}>{occasion.name}</Text>
              {isChosen && <Glyph name="check" size={20} color={Theme.CORVAN_DEPUTY_COLOR} />}
            </Touchable>
          );
        })}
      </ScrollView>
    </LegacyPopup>
  );
}

/**
 * `area` and `sheet` share the height of 500 and should change together. `close` is positioned
 * absolutely, so it takes no room in the head and the title stays centred.
 */
const local = StyleSheet.create({
  area: { height: 500 },
  sheet: { height: 500, padding: 0 },
  head: { ...styles.layoutCenterCenter, height: 52 },
  title: { fontSize: Theme.FONT_SIZE_LG, fontWeight: '500', color: Theme.TEXT_COLOR },
  close: { position: 'absolute', right: 16 },
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    minHeight: 48,
    marginHorizontal: Theme.PADDING_LG,
  },
  name: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.TEXT_COLOR },
  chosen: { color: Theme.CORVAN_DEPUTY_COLOR },
});
