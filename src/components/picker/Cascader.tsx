/*
 * Lets the user walk down a tree of options in a popup, one tab for each level, until an option
 * without children ends the path. The state is only the list of chosen values and the opened tab;
 * the path of options and the levels to draw are derived from them at each render. A press on a
 * row goes to `select`, which cuts the path at that level, appends the option and either leads on
 * to the next level or reports the choice and closes. Each `show` starts again from the `value`
 * prop.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Tab, Tabs } from '../bars/Tabs';
import { Touchable } from '../buttons/Touchable';
import { SvgIcon } from '../icon/SvgIcon';
import { Popup, type PopupProps, type PopupRef } from '../popups/Popup';
import { Text } from '../text/Text';
import { ListAtChosenRow } from './ListAtChosenRow';
import { type FieldNames, findPath, formatPath, optionReader } from './options';

/**
 * For 浙江, 杭州, 西湖 the choice has `value` `xh`, `selectedValues` `zj`, `hz`, `xh` and `tabIndex` 2.
 */
export interface CascaderChoice<Option, Value> {
  /** Value of the last chosen option. */
  value: Value;
  /** Values of the whole path, top level first. */
  selectedValues: Value[];
  /**
   * The options themselves, in the same order as `selectedValues`.
   */
  selectedOptions: Option[];
  /** Level of the last chosen option, starting with 0. */
  tabIndex: number;
}

export interface CascaderProps<Option extends object = object, Value = unknown>
  extends Pick<PopupProps, 'title' | 'closeIcon'> {
  /**
   * Receives `show` and `hide`. The popup has no prop that opens it.
   */
  ref?: Ref<PopupRef>;
  /** The options as a tree. An option may also have `disabled` and `color`. */
  options?: Option[];
  /** The values with which each opening starts, top level first. Anything but a list counts as no choice. */
  value?: Value[] | string | number | null;
  /**
   * Goes to both `optionReader` and `findPath`, so that the path is searched in the same fields
   * that the rows are drawn from.
   */
  fieldNames?: FieldNames;
  /** Title of a tab without a choice. */
  placeholder?: string;
  /**
   * Used for the tabs and for the text of a chosen row without a `color` of its own. The check
   * mark keeps the primary colour.
   */
  activeColor?: string;
  /** Called when an option without children is chosen. Return false to keep the popup open. */
  onConfirm?: (choice: CascaderChoice<Option, Value>) => unknown;
}

/**
 * `value` is only a starting point: a change while the popup is open has no effect until the next
 * `show`.
 */
function PathChooser<Option extends object, Value>({
  ref,
  options = [],
  value,
  fieldNames,
  title,
  placeholder = '请选择',
  activeColor = Theme.PRIMARY_COLOR,
  closeIcon = true,
  onConfirm,
}: CascaderProps<Option, Value>) {
  const popup = useRef<PopupRef>(null);
  const read = optionReader<Value, Option>(fieldNames);
  // Values are kept instead of options, so the path is looked up afresh when `options` changes.
  const [chosenValues, setChosenValues] = useState<Value[]>([]);
  /** Index of the tab that the user has opened. Undefined shows the last tab. */
  const [openTab, setOpenTab] = useState<number>();
  /** Scroll position of each level, for when its tab is opened again. */
  const [offsets] = useState(() => new Map<Option[], number>());
  // Has no dependency list, so the handle is renewed at each render and `show` sees the current
  // `value`.
  useImperativeHandle(ref, () => ({
    show() {
      // With the old positions gone, the lists open at their chosen rows again. Positions are kept
      // by the array of a level, so another branch never takes over the position of this one.
      offsets.clear();
      // A text such as `zj` would have to be given as `['zj']`; alone it starts without a choice.
      setChosenValues(Array.isArray(value) ? value : []);
      setOpenTab(undefined);
      popup.current!.show();
    },
    hide: () => popup.current!.hide(),
  }));

  // Can be shorter than `chosenValues`, for instance empty when the first value isn't among the
  // options.
  const path = findPath(options, chosenValues, fieldNames);
  // An option without children gives an empty level, which is dropped below. Only the last option
  // of a path can lack children, so `levels[i]` still belongs to `path[i]`.
  const levelsBelow = path.map((option) => read(option).children ?? []);
  // With `zj`, `hz` chosen there are three levels for a path of two, so the third tab shows the
  // placeholder. Adding `xh`, which has no children, keeps it at three.
  const levels = [options, ...levelsBelow.filter((level) => level.length > 0)];

  const select = (option: Option, tabIndex: number) => {
    // Drops the choices on this level and below. With `zj`, `hz`, `xh` chosen, 北京 on level 0 keeps
    // `slice(0, 0)`, so only `bj` remains.
    const selectedOptions = [...path.slice(0, tabIndex), option];
    const selectedValues = selectedOptions.map((selected) => read(selected).value);
    setChosenValues(selectedValues);
    // Back to showing the last tab: the new level if the option has children, otherwise the level
    // it was chosen on.
    setOpenTab(undefined);
    const { value: lastValue, children } = read(option);
    // Zero and undefined both let the code go on, so an empty list ends the path just like a
    // missing one.
    if (children?.length) return;
    const choice = { value: lastValue, selectedValues, selectedOptions, tabIndex };
    // Only an exact false keeps the popup open. A handler that returns nothing, or a promise, lets
    // it close at once.
    if (onConfirm?.(choice) !== false) popup.current!.hide();
  };
  return (
    <Popup
      ref={popup}
      title={title}
      round
      closeIcon={closeIcon}
      style={local.popup}
      titleStyle={local.title}
      titleTextStyle={local.titleText}
      closeIconStyle={local.closeIcon}
    >
      <Tabs
        value={openTab ?? levels.length - 1}
        onChange={(tab) => setOpenTab(tab.value)}
        color={activeColor}
        shrink
        style={local.tabs}
      >
        {levels.map((level, tabIndex) => {
          // Undefined on a last level where nothing is chosen yet; the tab then shows the
          // placeholder and the list gets -1 as its chosen row.
          const selected = path[tabIndex];
          return (
            <Tab
              key={tabIndex}
              value={tabIndex}
              title={(selected && read(selected).text) ?? placeholder}
            >
              <ListAtChosenRow
                data={level}
                chosenIndex={selected ? level.indexOf(selected) : -1}
                rowHeight={ROW_HEIGHT}
                startOffset={offsets.get(level)}
                onOffsetChange={(offset) => offsets.set(level, offset)}
                keyExtractor={(_, index) => String(index)}
                contentContainerStyle={[local.options, styles.safeAreaInsetBottom]}
                renderItem={({ item }) => {
                  // An option's own colour wins over the active colour, even while it is chosen.
                  const { text, color, disabled } = read(item);
                  return (
                    <Row
                      text={text}
                      color={color ?? (item === selected ? activeColor : Theme.TEXT_COLOR)}
                      disabled={disabled}
                      selected={item === selected}
                      onPress={() => select(item, tabIndex)}
                    />
                  );
                }}
              />
            </Tab>
          );
        })}
      </Tabs>
    </Popup>
  );
}

interface RowProps {
  text: string;
  color: string;
  disabled?: boolean;
  selected: boolean;
  onPress: () => void;
}

/**
 * The text is held to one line, because each row must have exactly the height that the list is
 * told.
 */
function Row({ text, color, disabled, selected, onPress }: RowProps) {
  return (
    <Touchable
      accessibilityState={{ selected, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[local.row, disabled && local.disabled]}
      pressedStyle={local.pressed}
    >
      <Text numberOfLines={1} style={[local.rowText, { color }]}>
        {text}
      </Text>
      {selected && <SvgIcon.Check size={18} color={Theme.PRIMARY_COLOR} />}
    </Touchable>
  );
}

/** Chooses a path through a tree of options, with a tab for each level. */
export const Cascader = Object.assign(PathChooser, { format: formatPath });

/**
 * Used both for the style of a row and for `rowHeight` of the list, which must agree for the
 * chosen row to come into view. It has to stand above `local`, which reads it while the module
 * loads.
 */
const ROW_HEIGHT = Theme.CELL_LINE_HEIGHT + 2 * Theme.CELL_SMALL_VERTICAL_PADDING;

/**
 * The popup has a fixed height, so it doesn't jump between short and long levels; the tabs fill
 * what the title leaves.
 */
const local = StyleSheet.create({
  popup: { height: 500 },
  title: { height: Theme.CASCADER_TITLE_HEIGHT, paddingLeft: Theme.PADDING_MD },
  titleText: { fontSize: Theme.CASCADER_TITLE_FONT_SIZE, textAlign: 'left' },
  closeIcon: {
    top: Theme.CASCADER_CLOSE_ICON_MARGIN,
    right: Theme.CASCADER_CLOSE_ICON_MARGIN,
    width: Theme.CASCADER_CLOSE_ICON_SIZE,
    height: Theme.CASCADER_CLOSE_ICON_SIZE,
  },
  tabs: { flex: 1 },
  options: { paddingTop: Theme.V_SPACING_SM },
  row: {
    ...styles.layoutRowSpaceBetweenCenter,
    height: ROW_HEIGHT,
    paddingHorizontal: Theme.PADDING_MD,
  },
  rowText: { flex: 1, fontSize: Theme.CELL_SMALL_FONT_SIZE },
  pressed: { backgroundColor: Theme.GRAY_1 },
  disabled: { opacity: Theme.DISABLED_OPACITY },
});
