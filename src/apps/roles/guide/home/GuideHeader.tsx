/*
 * Draws the header of the guide's home and decides what a press on the QR button does. The name
 * and shop come from `guide`, while the codes are read from the store's `qrcodes` slice, which
 * this component does not load itself. A press opens a sheet with one action per code, and the
 * chosen action hands its code to the popup. When there is nothing to show, the press gives a
 * message and reloads the figures instead.
 */
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ActionSheet, type ActionSheetRef } from '#components/popups/ActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import type { Figures } from '#features/data_screens/figures.tsx';
import { RoundPicture } from '#features/member_profiles/RoundPicture.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { Notification } from '#shell/services/notification.ts';
import { useSlice } from '#store/hooks.ts';
import { type GuideSummary, qrcodes } from './home_data';
import { QrCodePopup, type QrCodePopupRef } from './QrCodePopup';

interface GuideHeaderProps {
  guide: { data: GuideSummary };
  /** The guide's figures. The QR codes are loaded after them. */
  dashboard: Figures;
}

/** The guide's name and shop, with a button for the QR codes that customers scan. */
export const GuideHeader = memo(function GuideHeader({ guide, dashboard }: GuideHeaderProps) {
  const { staff } = useLaunch();
  // Until the summary has loaded, `data` is an empty record, so these fields are undefined. The
  // name then falls back to the launch's `staff.name`, the number is left out and the shop line is
  // empty.
  const { avatar, guider_name, guider_no, org_name, guider_shop } = guide.data;
  const codes = useSlice(qrcodes);
  const sheet = useRef<ActionSheetRef>(null);
  const popup = useRef<QrCodePopupRef>(null);
  const openCodes = () => {
    const hasCodes = codes.records.length > 0;
    // A reload of the codes keeps the earlier records, so it does not block the button: with 3
    // codes held and `codes.loading` true, the sheet still opens. While the figures load, a press
    // does nothing.
    const isLoading = dashboard.loading || (codes.loading && !hasCodes);
    if (isLoading) return;
    if (dashboard.loaded && hasCodes) return sheet.current?.show();
    // The codes come after the figures, so when the figures have not loaded, their error is the
    // one that explains the absence of codes.
    const error = dashboard.loaded ? codes.error : dashboard.error;
    Notification.alert(error || '暂无二维码');
    // The codes are loaded again after the figures, so that the next press may find them.
    dashboard.reload();
  };
  // Each action carries its whole code, so `onSelect` needs no lookup by label, and two codes with
  // the same label stay distinct.
  return (
    <View style={local.header}>
      <View style={local.face}>
        <RoundPicture avatar={avatar} size={52} />
      </View>
      <View style={local.facts}>
        <Text numberOfLines={1} style={local.name}>
          {guider_name || staff.name}
          {!!guider_no && <Text style={local.number}>{`   (工号:${guider_no})`}</Text>}
        </Text>
        <Text numberOfLines={2} style={local.shop}>
          {[org_name, guider_shop].filter(Boolean).join('.')}
        </Text>
      </View>
      <Touchable accessibilityLabel="二维码" onPress={openCodes} style={local.codes}>
        <Glyph name="qrcode-scan" size={36} color={Theme.WHITE} />
      </Touchable>
      <ActionSheet
        ref={sheet}
        actions={codes.records.map((code) => ({ name: code.label, code }))}
        cancelText="取消"
        closeOnPressAction
        onSelect={({ code }) => popup.current?.show(code)}
      />
      <QrCodePopup ref={popup} />
    </View>
  );
});

/**
 * The white ring around the picture is the padding of `face`: 52 plus 2 on both sides makes 56,
 * and a radius of 28 is half of that, which gives a circle.
 */
const local = StyleSheet.create({
  header: {
    ...styles.layoutRowStartCenter,
    minHeight: 76,
    paddingLeft: 12,
    paddingBottom: 8,
    backgroundColor: Theme.CORVAN_PRIMARY_COLOR,
  },
  face: { padding: 2, borderRadius: 28, backgroundColor: Theme.WHITE },
  facts: { flex: 1, marginLeft: 12 },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '600', color: Theme.WHITE },
  number: { fontSize: 13, fontWeight: 'normal', color: Theme.WHITE },
  shop: { fontSize: 13, lineHeight: 18, color: Theme.WHITE },
  codes: { ...styles.layoutCenterCenter, width: 64, height: 64 },
});
