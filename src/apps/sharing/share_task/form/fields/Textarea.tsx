/*
 * Edits a longer text, with a counter below it and a button that opens a sheet of ready-made
 * texts. Typed and picked texts both go to the form through `setValueFn`, and the form's value
 * comes back as the content. The button also reports a usage event with the task's id.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TrackableTouchableOpacity } from '#components/buttons/TrackableTouchableOpacity.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import type { PopupRef } from '#components/popups/Popup.tsx';
import { WxText } from '#components/rich_text/WxText.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { CommonSpeechesPopup } from './CommonSpeechesPopup';
import { type FieldProps, type TrackedFieldProps, usageEvent } from './field';

/**
 * `disabled` is left out of the shared field properties because `editable` takes its part with the
 * opposite meaning.
 */
interface TextareaProps extends Omit<FieldProps<string>, 'disabled'>, TrackedFieldProps {
  placeholder?: string;
  /**
   * Counts as true when left out. With false, both the typing and the button for ready-made texts
   * are blocked.
   */
  editable?: boolean;
}

/** The text that staff paste when they share a task. The user types it or picks a ready-made text. */
export function Textarea({
  label,
  value,
  setValueFn,
  placeholder,
  editable = true,
  id,
}: TextareaProps) {
  // Opens the sheet of ready-made texts. A picked text replaces the whole value; it isn't added to
  // what was typed.
  const speeches = useRef<PopupRef>(null);
  return (
    <View style={local.box}>
      {!!label && <Text style={local.label}>{label}</Text>}
      <View style={local.text}>
        <WxText
          textContent={value}
          placeholder={placeholder}
          disabled={!editable}
          onChangeText={setValueFn}
        />
      </View>
      <Text style={local.count}>{value?.length ?? 0}/500</Text>
      <TrackableTouchableOpacity
        {...usageEvent('recommends', id)}
        disabled={!editable}
        hitSlop={8}
        style={[local.button, !editable && local.disabled]}
        onPress={() => speeches.current?.show()}
      >
        <Glyph name="plus" size={16} color={Theme.CORVAN_DEPUTY_COLOR} />
        <Text style={local.buttonText}>常用话术</Text>
      </TrackableTouchableOpacity>
      <CommonSpeechesPopup ref={speeches} selectFn={({ content }) => setValueFn?.(content)} />
    </View>
  );
}

/**
 * The text area has a fixed height of 130, so the counter and the button keep their places however
 * long the text grows.
 */
const local = StyleSheet.create({
  box: {
    padding: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  label: { marginBottom: Theme.PADDING_SM, fontSize: 14, color: Theme.TEXT_COLOR },
  text: { height: 130 },
  count: {
    alignSelf: 'flex-end',
    marginTop: Theme.PADDING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  button: {
    ...styles.layoutRowEndCenter,
    alignSelf: 'flex-end',
    marginTop: Theme.PADDING_SM,
    gap: 2,
  },
  disabled: { opacity: Theme.DISABLED_OPACITY },
  buttonText: { fontSize: Theme.BASE_FONT_SIZE, color: Theme.CORVAN_DEPUTY_COLOR },
});
