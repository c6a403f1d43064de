import { type Ref, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArrowLink } from '#components/buttons/ArrowLink.tsx';
import { Image } from '#components/picture/Image.tsx';
import { QRCode } from '#components/picture/QRCode.tsx';
import { SlideUpPopup } from '#components/popups/SlideUpPopup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { noop } from '#shell/common/noop.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { AcquiredCustomers } from './AcquiredCustomers';
import { findCurrentCode, type GuideQrCode } from './home_data';

export type QrCodePopupRef = SubjectPopupRef<GuideQrCode>;

/** Shows one of the guide's QR codes, for a customer to scan. */
export function QrCodePopup({ ref }: { ref: Ref<QrCodePopupRef> }) {
  const [showsCustomers, setShowsCustomers] = useState(false);
  const [code, popup] = usePopupSubject(ref, () => setShowsCustomers(false));
  return (
    <SlideUpPopup ref={popup} title={showsCustomers ? '拓客数据' : code?.label} closeIcon>
      {code &&
        (showsCustomers ? (
          <AcquiredCustomers onBack={() => setShowsCustomers(false)} />
        ) : (
          <Code key={code.url} code={code} onCustomers={() => setShowsCustomers(true)} />
        ))}
    </SlideUpPopup>
  );
}

const SIZE = 180;

/** Milliseconds after which a short-lived code is loaded again. */
const RENEWAL = 10_000;

function Code({ code, onCustomers }: { code: GuideQrCode; onCustomers: () => void }) {
  const { contentHost } = useLaunch();
  const url = useCurrentCode(code);
  const { guider_name, guider_shop, nm_guide_qrcode_type } = code;
  const isPersonal = !!guider_name;
  const isPicture = isPersonal && nm_guide_qrcode_type === 'weapp';
  return (
    <View style={local.code}>
      {isPersonal && (
        <>
          <Text style={local.text}>专属顾问: {guider_name}</Text>
          <Text style={local.text}>服务门店: {guider_shop}</Text>
        </>
      )}
      <View style={local.picture}>
        {isPicture ? (
          <Image src={pictureAddress(url, contentHost)} fit="contain" style={local.size} />
        ) : (
          !!url && <QRCode value={url} size={SIZE} />
        )}
      </View>
      {isPersonal && <ArrowLink text="查看拓客数据" onPress={onCustomers} />}
    </View>
  );
}

/**
 * The text of a QR code, or the address of its picture. A code that is valid for seconds only is renewed as long as the
 * popup shows it.
 */
function useCurrentCode({ url, auto_refresh, refresh_url }: GuideQrCode): string {
  const [current, setCurrent] = useState(url);
  useEffect(() => {
    if (!auto_refresh || !refresh_url) return;
    // Requests are numbered, so that a late answer never replaces a newer code.
    let lastSent = 0;
    let lastShown = 0;
    const renew = async () => {
      const number = ++lastSent;
      const { url: next } = await findCurrentCode(refresh_url);
      if (number < lastShown || !next) return;
      lastShown = number;
      setCurrent(next);
    };
    // A failure needs no message: the timer tries again.
    const tryToRenew = () => void renew().catch(noop);
    // The first code may have expired before the popup opened.
    tryToRenew();
    const timer = setInterval(tryToRenew, RENEWAL);
    return () => clearInterval(timer);
  }, [auto_refresh, refresh_url]);
  return current;
}

const local = StyleSheet.create({
  code: { alignItems: 'center', paddingBottom: 20 },
  text: { paddingHorizontal: 16, fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  picture: { ...styles.layoutCenterCenter, marginVertical: 12 },
  size: { width: SIZE, height: SIZE },
});
