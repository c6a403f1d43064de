import { StyleSheet } from 'react-native';
import { Theme } from '#shell/common/theme.ts';

/** Styles for the popups of `SpeakerBindWizard`. */
export const popupStyles = StyleSheet.create({
  box: { width: 300 },
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_SM },
  row: { flexDirection: 'row', gap: Theme.PADDING_SM },
  half: { flex: 1, alignItems: 'center', gap: Theme.PADDING_SM },
  picture: { alignItems: 'center' },
  text: { fontSize: 13, lineHeight: 20, color: Theme.TEXT_COLOR },
  centred: { textAlign: 'center' },
  button: { flex: 1 },
});
