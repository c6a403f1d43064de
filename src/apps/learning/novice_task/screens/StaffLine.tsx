/*
 * Renders one staff row: the nickname in bold, the number in brackets behind it if there is one,
 * and the caller's note on a line below. It holds no state and loads nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import type { StaffListRow } from '#features/staff_records/staff_records.ts';
import { Theme } from '#shell/common/theme.ts';

/** A staff member's name and number, with a second line. */
export const StaffLine = ({ staff, note }: { staff: StaffListRow; note?: string }) => (
  <View style={local.row}>
    <Text style={local.name}>
      {staff.nick_name}
      {!!staff.no && <Text style={local.note}> ({staff.no})</Text>}
    </Text>
    <Text style={local.note}>{note}</Text>
  </View>
);

/**
 * `note` styles both the second line and the number inside the name, so it states its own weight:
 * nested text would otherwise take over the '600' around it.
 */
const local = StyleSheet.create({
  row: {
    paddingVertical: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
    backgroundColor: Theme.WHITE,
  },
  name: { fontSize: 14, lineHeight: 22, fontWeight: '600', color: Theme.TEXT_COLOR },
  note: { fontSize: 13, lineHeight: 20, fontWeight: '400', color: Theme.CAPTION_TEXT_COLOR },
});
