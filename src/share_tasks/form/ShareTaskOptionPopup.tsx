/*
 * Shows options in a `ChoiceSheet`, each with its label and, if there is one, its tip. The owner
 * opens it through the ref. A press first closes the sheet and hands over the option in the
 * callback of `close`, so `selectFn` can open something else without the sheet in its way.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { LegacyPopupRef } from '../../components/LegacyPopup';
import { ScrollView } from '../../components/ScrollView';
import { ChoiceLine, ChoiceSheet } from './ChoiceSheet';

export interface OptionPopupRef {
  show(): void;
  hide(): void;
}

interface ShareTaskOptionPopupProps<Option> {
  ref?: Ref<OptionPopupRef>;
  /**
   * Labels serve as React keys, so no two options may share one.
   */
  data: readonly Option[];
  popTitle?: string;
  /** The most that the options take. */
  height?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** Called once the sheet has closed. */
  selectFn?: (option: Option) => void;
}

/** Options with an explanation each. */
export function ShareTaskOptionPopup<Option extends { label: string; tip?: string }>({
  ref,
  data,
  popTitle,
  height = 600,
  titleStyle,
  selectFn,
}: ShareTaskOptionPopupProps<Option>) {
  const sheet = useRef<LegacyPopupRef>(null);
  // Gives the owner just these two functions. They look up `sheet.current` when called, so they do
  // nothing while no popup is mounted.
  useImperativeHandle(ref, () => ({
    show: () => sheet.current?.show(),
    hide: () => sheet.current?.hide(),
  }));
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
            onPress={() => sheet.current?.close(() => selectFn?.(option))}
          />
        ))}
      </ScrollView>
    </ChoiceSheet>
  );
}
