/*
 * Shows the distributors in a popup and reports the one that is pressed. The parent opens the
 * popup through `ref` and keeps the current choice itself, passing it back as `currentPartnerCode`
 * to have it marked.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { NavBar } from '#components/bars/NavBar.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Cell } from '#components/layout/Cell.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { Partner } from '../product_records';

interface PartnerPickerProps {
  ref?: Ref<PopupRef>;
  partners: Partner[];
  currentPartnerCode?: string;
  onSelect: (partner: Partner) => void;
}

/** Picks the distributor whose goods are shown. */
export function PartnerPicker({ ref, partners, currentPartnerCode, onSelect }: PartnerPickerProps) {
  const popup = useRef<PopupRef>(null);
  const hide = () => popup.current?.hide();
  // Hands the inner popup's own handle to the parent. React attaches a child's ref before it runs
  // this hook, so `popup.current` is set by then.
  useImperativeHandle(ref, () => popup.current!, []);
  return (
    <Popup ref={popup} closeOnPressOverlay={false}>
      <NavBar title="选择经销商" backButton={false} right="取消" onRightPress={hide} />
      <ScrollView>
        {partners.map((partner) => {
          const isCurrent = partner.code === currentPartnerCode;
          return (
            <Cell
              key={partner.code}
              title={partner.real_name}
              titleTextStyle={isCurrent && { color: Theme.PRIMARY_COLOR }}
              rightIcon={
                isCurrent ? <SvgIcon.Check size={20} color={Theme.PRIMARY_COLOR} /> : undefined
              }
              onPress={() => {
                // The popup is closed before the parent hears of the choice. `onSelect` is also
                // called for the partner that is already current.
                hide();
                onSelect(partner);
              }}
            />
          );
        })}
      </ScrollView>
    </Popup>
  );
}
