/*
 * Shows a popup with a table of the accounts that clash with the one being saved. The list isn't a
 * prop: the owner passes it to show on the ref, and usePopupSubject hands it to the render along
 * with the ref of the inner popup, through which the button closes it.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Table } from '#components/list/Table.tsx';
import { LegacyPopup, type LegacyPopupRef } from '#components/popups/LegacyPopup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { StaffAccount } from '../store/accounts';

export type StaffConflictRef = SubjectPopupRef<StaffAccount[]>;

/**
 * The table gets this width less the padding on both sides, the same padding that the box has. Its
 * columns take 56 + 64 + 88 = 208.
 */
const WIDTH = 290;

/** Lists the other accounts that already have the entered staff number or phone. */
export function StaffConflictDialog({ ref }: { ref: Ref<StaffConflictRef> }) {
  // There is no subject before the first show, so the empty default gives the table a list to
  // draw.
  const [staff = [], popup] = usePopupSubject<StaffAccount[], LegacyPopupRef>(ref);
  return (
    <LegacyPopup ref={popup} popupStyle={local.box}>
      <Text style={local.text}>与下面员工的工号/手机号冲突，请联系后台人员</Text>
      <Table width={WIDTH - 2 * Theme.PADDING_LG} data={staff}>
        <Table.Column
          title="姓名"
          width={56}
          renderText={({ nick_name }: StaffAccount) => nick_name}
        />
        <Table.Column title="工号" width={64} renderText={({ no }: StaffAccount) => no} />
        <Table.Column title="手机号" width={88} renderText={({ phone }: StaffAccount) => phone} />
      </Table>
      <Button type="primary" text="我知道了" onPress={() => popup.current?.hide()} />
    </LegacyPopup>
  );
}

const local = StyleSheet.create({
  box: { width: WIDTH, gap: Theme.PADDING_MD, padding: Theme.PADDING_LG },
  text: { fontSize: 15, lineHeight: 22, color: Theme.TEXT_COLOR },
});
