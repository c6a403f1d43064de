/*
 * Draws options as rows of equal height and reports the pressed one through `onChoose`. It stores
 * no choice itself: `isCurrent` decides at each render which rows are marked and where the list
 * opens, so the caller must update what `isCurrent` reads for a press to show. Text and reasons
 * for disabled rows also come from functions of the caller.
 */
import { type FlatListProps, StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';
import { Touchable } from '../buttons/Touchable';
import { Checkbox } from '../form/Checkbox';
import { Glyph } from '../icon/Glyph';
import { Text } from '../text/Text';
import { ListAtChosenRow } from './ListAtChosenRow';

/**
 * Of the usual list props only the footer and the content style can be passed on.
 */
export interface ChoiceListProps<Choice>
  extends Pick<FlatListProps<Choice>, 'ListFooterComponent' | 'contentContainerStyle'> {
  /**
   * May be undefined, for instance while the options are loading; the list is then empty.
   */
  choices?: readonly Choice[];
  /**
   * A missing or empty text is drawn as `-`, so that the row is still recognisable.
   */
  textOf: (choice: Choice) => string | null | undefined;
  /**
   * Should match one option. If several match, all are marked and the list opens at the first.
   */
  isCurrent: (choice: Choice) => boolean;
  /** Returns the reason why an option can't be chosen, or false. */
  disabledReason?: (choice: Choice) => string | false;
  /**
   * Also called when the current option is pressed again.
   */
  onChoose: (choice: Choice) => void;
  /** Colour of the current option. */
  color?: string;
  /** Draws a checkbox in each row. */
  withCheckboxes?: boolean;
}

/** A list to choose one of several options. It opens with the current one in view. */
export function ChoiceList<Choice extends { id?: unknown; code?: unknown }>({
  choices = [],
  textOf,
  isCurrent,
  disabledReason,
  onChoose,
  color = Theme.DEPUTY_COLOR,
  withCheckboxes = false,
  ...list
}: ChoiceListProps<Choice>) {
  // `list` is spread first, so it can't replace the props set here. `findIndex` gives -1 when
  // nothing is current.
  return (
    <ListAtChosenRow
      {...list}
      chosenIndex={choices.findIndex(isCurrent)}
      rowHeight={ROW_HEIGHT}
      data={choices}
      // Some choices have only an `id`, others only a `code`.
      keyExtractor={({ id, code }) => `${id} ${code}`}
      renderItem={({ item }) => {
        const chosen = isCurrent(item);
        // The reason is shown in the row and also disables it. False, an empty text or no function
        // at all leaves the row enabled.
        const reason = disabledReason?.(item);
        return (
          <Touchable
            accessibilityRole="radio"
            accessibilityState={{ checked: chosen, disabled: !!reason }}
            disabled={!!reason}
            onPress={() => onChoose(item)}
            style={[local.row, !!reason && local.disabledRow]}
            pressedStyle={local.pressed}
          >
            <Text numberOfLines={2} style={[local.name, chosen && { color }]}>
              {textOf(item) || '-'}
            </Text>
            {!!reason && <Text style={local.reason}>{reason}</Text>}
            {withCheckboxes ? (
              <Checkbox touchable={false} value={chosen} />
            ) : (
              chosen && <Glyph name="check" size={24} color={color} />
            )}
          </Touchable>
        );
      }}
    />
  );
}

/**
 * The height that the list is told and that the row style sets. A change must reach both, and two
 * lines of the name have to fit.
 */
const ROW_HEIGHT = 60;

const local = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingHorizontal: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#cdcdcd',
  },
  disabledRow: { backgroundColor: Theme.GRAY_1 },
  reason: { fontSize: Theme.FONT_SIZE_SM, color: Theme.DANGER_COLOR },
  pressed: { backgroundColor: Theme.GRAY_1 },
  name: { flex: 1, fontSize: Theme.BASE_FONT_SIZE, color: '#4d4d4d' },
});
