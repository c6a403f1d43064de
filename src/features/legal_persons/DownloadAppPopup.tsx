/*
 * Draws a popup that names a legal person, says what that person must do in the app, and offers
 * the download link as a QR code and as a WeChat share. `usePopupSubject` ties the caller's ref to
 * both the person and the popup, so a parent opens it by calling `show` with a person and needs no
 * props for the text. The QR code and the share read the same setting, so they lead to the same
 * address.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { QRCode } from '#components/picture/QRCode.tsx';
import { SlideUpPopup } from '#components/popups/SlideUpPopup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { Theme } from '#shell/common/theme.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';

/**
 * What the caller passes to `show`. Name and phone are drawn as "name(phone)", so both are
 * required.
 */
interface LegalPerson {
  nick_name: string;
  phone: string;
  /** The text after the person's name. By default it asks for the signature of the finance agreement. */
  txt?: string;
}

export type DownloadAppPopupRef = SubjectPopupRef<LegalPerson>;

/**
 * Follows directly after the name and phone in the same sentence, so a replacement in `txt` must
 * also read on from there, as in 法人李梅(13900000000)的额度需要年审.
 */
const SIGN_FIRST = '未做业务签约，请让法人下载velora完成金融合作签约后再付款';

/** Says what a legal person other than the user has to do in the app, and shares the link for downloading it. */
export function DownloadAppPopup({ ref }: { ref?: Ref<DownloadAppPopupRef> }) {
  // `person` may be undefined while nothing has been shown yet, so the drawing below reads it with
  // `?.`.
  const [person, popup] = usePopupSubject(ref);
  const hide = () => popup.current?.hide();
  // `THUMBNAIL` is declared further down the module. This works because the callback reads it on a
  // press, long after the module has been evaluated.
  const [share] = useAsyncAction(
    () =>
      WeChatShare.share('session', {
        title: '点击下载最新版velora',
        url: Settings.staffHostDownload,
        thumb_image: THUMBNAIL,
      }),
    '分享失败',
  );
  return (
    <SlideUpPopup ref={popup} title="提示">
      <View style={local.content}>
        <Text style={local.text}>
          法人
          <Text style={local.person}>{`${person?.nick_name}(${person?.phone})`}</Text>
          {person?.txt || SIGN_FIRST}
        </Text>
        <Text style={local.text}>如果法人未下载velora，请微信扫一扫下面二维码下载</Text>
        <QRCode value={Settings.staffHostDownload} size={120} />
        <View style={local.buttons}>
          <Button plain type="primary" text="我知道了" style={local.button} onPress={hide} />
          <Button type="primary" text="微信分享" style={local.button} onPress={share} />
        </View>
      </View>
    </SlideUpPopup>
  );
}

/** An arrow down, as a PNG of 64 by 64 pixels in base64. */
const THUMBNAIL =
  'iVBORw0KGgoAAAANSUhEUgAAAEAAAABAAQMAAACQp+OdAAAABlBMVEULY3X///9NbTItAAAATUlEQVR42mNgGGjA/mBQMfj///8AEfj/HyLE/P//ATCD8f//Boii//+huur/QRn2f6AM+R9QBv8HdCuYD0AZjA3EB8///1DLiGHQHwAAJ3g2dunCUhAAAAAASUVORK5CYII=';

/**
 * `content` centres its children, which would shrink them to their own width. The texts and the
 * button row therefore stretch themselves, and `flex: 1` then gives the two buttons equal halves
 * of the row.
 */
const local = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: Theme.PADDING_MD,
    paddingHorizontal: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_LG,
  },
  text: {
    alignSelf: 'stretch',
    fontSize: Theme.BASE_FONT_SIZE,
    lineHeight: Theme.LINE_HEIGHT_MD,
    color: Theme.TEXT_COLOR,
  },
  person: { color: Theme.PRIMARY_COLOR },
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: Theme.PADDING_MD,
    marginTop: Theme.PADDING_SM,
  },
  button: { flex: 1, height: 40, paddingHorizontal: 0 },
});
