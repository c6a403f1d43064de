/*
 * Lists options in a sheet and reports the one that is pressed. The parent opens the sheet through
 * the ref, which leads directly to the inner `ChoiceSheet`. It remembers no choice itself; showing
 * the chosen option is left to the caller.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { ScrollView } from '#components/list/ScrollView.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { ChoiceLine, ChoiceSheet } from './ChoiceSheet';

interface ShareTaskOptionPopupProps<Option> {
  ref?: Ref<PopupRef>;
  /**
   * Labels must differ from each other, since they serve as the React keys.
   */
  data: readonly Option[];
  popTitle?: string;
  /** The sheet's largest height. */
  height?: number;
  /** Style of the options' labels. */
  titleStyle?: StyleProp<TextStyle>;
  selectFn?: (option: Option) => void;
}

/** Offers options in a sheet. Each option can have an explanation, its `tip`. */
export function ShareTaskOptionPopup<Option extends { label: string; tip?: string }>({
  ref,
  data,
  popTitle,
  height = 600,
  titleStyle,
  selectFn,
}: ShareTaskOptionPopupProps<Option>) {
  const sheet = useRef<PopupRef>(null);
  // The inner sheet's ref is attached before this handle is made, as React handles children first.
  // That is why `!` holds here.
  useImperativeHandle(ref, () => sheet.current!, []);
  return (
    <ChoiceSheet ref={sheet} title={popTitle} height={height}>
      <ScrollView>
        {data.map((option, index) => (
          <ChoiceLine
            key={option.label}
            title={option.label}
            text={option.tip}
            titleStyle={titleStyle}
            isLast={index === data.length - 1}
            onPress={() => {
              // The sheet is told to hide before `selectFn` runs, so that the callback may open
              // something else.
              sheet.current?.hide();
              selectFn?.(option);
            }}
          />
        ))}
      </ScrollView>
    </ChoiceSheet>
  );
}
