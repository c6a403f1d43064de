/*
 * Draws a list of entries inside a `Popup`, with an optional cancel entry below it. The owner
 * opens the sheet through the ref, which leads straight to the popup, so no open state is held
 * here. A press on an entry runs that entry's own `callback` and then the `onSelect` of the sheet,
 * while the cancel entry has a path of its own. Both kinds of entry are drawn by the same item
 * component, which is also offered as `ActionSheet.Item`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { noop } from '#shell/common/noop.ts';
import { EStyleSheet } from '#shell/common/style_sheet.ts';
import { Theme } from '#shell/common/theme.ts';
import { Button, type ButtonProps } from '../buttons/Button';
import { Flex } from '../layout/Flex';
import { ScrollView } from '../list/ScrollView';
import { Text } from '../text/Text';
import { Popup, type PopupRef } from './Popup';

export interface ActionSheetItemProps
  extends Pick<ButtonProps, 'disabled' | 'loading' | 'loadingText'> {
  name: string;
  /** A second line. */
  subname?: string;
  /** Colour of the name. */
  color?: string;
}

/**
 * `disabled`, `loading` and `loadingText` go on to the button unchanged. A disabled entry is grey
 * even if it has a `color`, whereas a loading one keeps its colour.
 */
export function ActionSheetItem({
  name,
  subname,
  color = Theme.TEXT_COLOR,
  onPress,
  ...state
}: ActionSheetItemProps & { onPress?: () => void }) {
  return (
    <Button {...state} block link style={local.item} onPress={onPress}>
      <Flex.Column align="center center">
        <Text style={[local.name, { color: state.disabled ? Theme.DISABLED_TEXT_COLOR : color }]}>
          {name}
        </Text>
        {!!subname && <Text style={local.subname}>{subname}</Text>}
      </Flex.Column>
    </Button>
  );
}

export interface Action extends ActionSheetItemProps {
  /** Called when the entry is pressed, before `onSelect`. */
  callback?: () => void;
}

/**
 * `Entry` keeps the owner's own fields: with actions like `{ name: '二', id: 2 }`, `onSelect` can
 * read `id` without a cast.
 */
export interface ActionSheetProps<Entry extends Action = Action> {
  ref?: Ref<ActionSheetRef>;
  title?: string;
  /**
   * Entries are keyed by their place in the list, so two may have the same name.
   */
  actions?: Entry[];
  /** Label of the last entry, which hides the sheet. */
  cancelText?: string;
  /** Hides the sheet when an entry is pressed. Otherwise the owner has to hide it. */
  closeOnPressAction?: boolean;
  onSelect?: (action: Entry) => void;
  /** Called when the cancel entry is pressed. */
  onCancel?: () => void;
}

export type ActionSheetRef = PopupRef;

function Sheet<Entry extends Action>({
  ref,
  title,
  actions = [],
  cancelText,
  closeOnPressAction = false,
  onSelect = noop,
  onCancel = noop,
}: ActionSheetProps<Entry>) {
  const popup = useRef<PopupRef>(null);
  // Hands out the popup's own handle, so `show` and `hide` of the owner act on the popup directly.
  useImperativeHandle(ref, () => popup.current!);
  const select = (action: Entry) => {
    // Hiding comes first, so the sheet is told to close even if `callback` or `onSelect` throws.
    // An error in `callback` also keeps `onSelect` from being called.
    if (closeOnPressAction) popup.current!.hide();
    action.callback?.();
    onSelect(action);
  };
  // Hides the sheet whatever `closeOnPressAction` says, and doesn't call `onSelect`.
  const cancel = () => {
    popup.current!.hide();
    onCancel();
  };
  return (
    <Popup
      ref={popup}
      title={title}
      titleTextStyle={local.title}
      round
      safeAreaInsetBottom
      style={local.sheet}
    >
      <ScrollView style={local.actions}>
        {actions.map((action, index) => (
          <ActionSheetItem
            key={index}
            name={action.name}
            subname={action.subname}
            color={action.color}
            disabled={action.disabled}
            loading={action.loading}
            loadingText={action.loadingText}
            onPress={() => select(action)}
          />
        ))}
      </ScrollView>
      {!!cancelText && (
        <>
          <View style={local.gap} />
          <ActionSheetItem name={cancelText} onPress={cancel} />
        </>
      )}
    </Popup>
  );
}

/** A list of actions that slides up from the bottom. */
export const ActionSheet = Object.assign(Sheet, { Item: ActionSheetItem });

/**
 * The list is as tall as its entries, but may shrink and scroll when room is short. The cancel
 * entry stands outside the scrolled part, so it stays in place.
 */
const local = EStyleSheet.create({
  sheet: { height: 'auto' },
  title: { fontSize: Theme.BASE_FONT_SIZE, fontWeight: '400', color: Theme.CAPTION_TEXT_COLOR },
  actions: { flexGrow: 0, flexShrink: 1 },
  item: {
    height: 'auto',
    paddingVertical: '14rpx',
    paddingHorizontal: '16rpx',
    // A disabled entry has a grey name in place of the button's usual opacity.
    opacity: 1,
  },
  name: { fontSize: '16rpx', lineHeight: '22rpx', textAlign: 'center' },
  subname: {
    marginTop: Theme.V_SPACING_XS,
    fontSize: '12rpx',
    lineHeight: '18rpx',
    textAlign: 'center',
    color: Theme.GRAY_6,
  },
  gap: { width: '100%', height: '8rpx', backgroundColor: Theme.GRAY_1 },
});
