/*
 * Asks the user to confirm a new phone, after a search for the member card that already has it.
 * The parent opens the popup through its ref, and `show` keeps the phone and starts the search.
 * The search result decides the warning and, together with the guide's own card, the change that
 * `confirm` dispatches. The phone is kept here, so the one that is shown, searched again on a
 * retry and saved stays the same whatever the parent's field contains.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { ErrorIndicator } from '#components/loading/ErrorIndicator.tsx';
import { LoadingView } from '#components/loading/LoadingView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import type { MemberInfo } from '#features/member_profiles/card_changes.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useSlice } from '#store/hooks.ts';
import { GuideChangePhoneAction } from '../store/actions';
import { guide, newMember, oldMember } from '../store/guide_change_phone';
import { memberChange, mergeWarning } from '../store/member_change';

export interface GuidePhoneConfirmPopupRef {
  /** Asks the user to confirm the new phone. */
  show(newPhone: string): void;
  /**
   * Closes the popup without confirming anything.
   */
  hide(): void;
}

/**
 * `ref` arrives as an ordinary prop, so the component needs no `forwardRef`.
 */
interface GuidePhoneConfirmPopupProps {
  ref?: Ref<GuidePhoneConfirmPopupRef>;
  /**
   * Called with the phone that the popup shows, just before the change is dispatched.
   */
  onConfirm: (newPhone: string) => void;
}

/** Shows what the new phone changes, and starts the change. Only the buttons close the popup. */
export function GuidePhoneConfirmPopup({ ref, onConfirm }: GuidePhoneConfirmPopupProps) {
  const { result: ownGuide } = useSlice({ guide });
  const { result: ownMember, isChangingPhone } = useSlice({ oldMember });
  const memberSearch = useSlice({ newMember });
  const dispatch = useDispatch();
  const box = useRef<PopupRef>(null);
  const [newPhone, setNewPhone] = useState('');

  const search = (phone: string) => dispatch(GuideChangePhoneAction.searchNewMember(phone));
  const hide = () => box.current?.hide();
  // Each opening searches anew, because a result in the store may belong to a phone that was asked
  // about earlier.
  const show = (phone: string) => {
    setNewPhone(phone);
    search(phone);
    box.current?.show();
  };
  // Without a dependency list the handle is renewed after each render, so the parent gets the
  // current functions.
  useImperativeHandle(ref, () => ({ show, hide }));

  const warning = mergeWarning(memberSearch.result);
  // Tells the parent before dispatching, so that its field already counts as confirmed when the
  // change begins and can be shown empty during the save.
  const confirm = () => {
    hide();
    onConfirm(newPhone);
    // The popup only opens once the guide and their member card are loaded.
    const detail = memberChange(ownMember as MemberInfo, newPhone, memberSearch.result);
    // `detail` is built before the guide changes, so it still describes the card with the old
    // phone. Both go into one action, which lets the card's change follow the guide's without
    // asking the screen again.
    dispatch(GuideChangePhoneAction.changePhone({ id: ownGuide.id!, new_phone: newPhone }, detail));
  };
  // The margin lifts the box to the middle: a window height of 640 gives (640 - 240) / 2 = 200,
  // and 320 gives 40. Below 240 the result would be negative, so `Math.max` keeps it at 0. The
  // hook renders again when the window turns.
  const { height } = useWindowDimensions();
  return (
    <Popup
      ref={box}
      closeOnPressOverlay={false}
      style={[local.box, { marginBottom: Math.max(0, (height - HEIGHT) / 2) }]}
    >
      <ScrollView style={local.scroller} contentContainerStyle={local.content}>
        {!!memberSearch.error && (
          <ErrorIndicator message={memberSearch.error} onRetry={() => search(newPhone)} />
        )}
        {memberSearch.loading && <LoadingView />}
        {memberSearch.loaded && (
          <>
            <Glyph name="alert-circle" size={64} color={Theme.CORVAN_DEPUTY_COLOR} />
            <Text style={local.question}>确定更改手机号为：{newPhone}</Text>
            <Text style={local.note}>修改后的会员号为：{ownMember.member_no}</Text>
            {!!warning && <Text style={[local.note, local.warning]}>{warning}</Text>}
            <Text style={[local.note, local.warning]}>注意线下ERP会员手机号也需要同步修改</Text>
          </>
        )}
      </ScrollView>
      <View style={styles.layoutRow}>
        <Button link text="取消" style={local.button} textStyle={local.cancel} onPress={hide} />
        <Button
          link
          text="确认"
          disabled={!memberSearch.loaded || isChangingPhone}
          style={local.button}
          textStyle={local.confirm}
          onPress={confirm}
        />
      </View>
    </Popup>
  );
}

/** The usual height of the box, by which it is centred in the window. */
const HEIGHT = 240;

/**
 * `height: 'auto'` lets the box follow its text, while `minHeight` keeps it from collapsing when
 * only the loading view or an error shows.
 */
const local = StyleSheet.create({
  box: { alignSelf: 'center', width: 300, height: 'auto', borderRadius: 10 },
  // Lets the text scroll in landscape, so that the buttons stay visible.
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: {
    ...styles.layoutCenterCenter,
    minHeight: 190,
    padding: Theme.PADDING_MD,
    gap: Theme.V_SPACING_SM,
  },
  question: { fontSize: Theme.FONT_SIZE_LG, color: Theme.TEXT_COLOR },
  note: { fontSize: Theme.FONT_SIZE_SM, color: Theme.CAPTION_TEXT_COLOR },
  warning: { color: Theme.DANGER_COLOR },
  button: { flex: 1 },
  cancel: { color: Theme.CAPTION_TEXT_COLOR },
  confirm: { color: Theme.CORVAN_DEPUTY_COLOR },
});
