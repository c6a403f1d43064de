/*
 * Draws a popup that tells the user which legal person still has to act in the app, with a QR code
 * of the download link and a button that shares the same link to a WeChat chat. The parent holds a
 * ref and calls `show` with the person, which stores the person as state and then slides the popup
 * up. The handle's `hide` and the first button close it through the same inner ref. The person
 * stays in state after closing, until the next `show` replaces it.
 */
import { jsx as _jsx, jsxs as _jsxs } from "react/jsx-runtime";
import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { QRCode } from '#components/picture/QRCode.tsx';
import { SlideUpPopup } from '#components/popups/SlideUpPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Settings } from '#settings.ts';
import { Theme } from '#shell/common/theme.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
const UNSIGNED = '未做业务签约，请让法人下载velora完成金融合作签约后再付款';
/** Asks a legal person who isn't the user to sign on a phone of their own. */
export function DownloadAppPopup({ ref }) {
    // The handle of the inner `SlideUpPopup`. The caller's `ref` never reaches that popup
    // directly, but gets the object built below.
    const popup = useRef(null);
    const [items, setItems] = useState();
    const hide = () => popup.current?.hide();
    // The empty dependency list keeps one handle for the component's whole life. That is sound
    // because its methods touch just the state setter and the inner ref, which stay the same
    // between renders.
    useImperativeHandle(ref, () => ({
        show(next) {
            setItems(next);
            popup.current?.show();
        },
        hide,
    }), []);
    const [share] = useOnce(() => WeChatShare.share('session', {
        title: '点击下载最新版velora',
        url: Settings.staffHostDownload,
        thumb_image: THUMBNAIL,
    }), '分享失败');
    // `items` is undefined until the first `show`, hence the optional chaining. An empty `txt`
    // falls back to `UNSIGNED` just like a missing one, because of `||`.
    return (_jsx(SlideUpPopup, { ref: popup, title: "\u63D0\u793A", children: _jsxs(View, { style: local.content, children: [_jsxs(Text, { style: local.text, children: ["\u6CD5\u4EBA", _jsx(Text, { style: local.person, children: `${items?.nick_name}(${items?.phone})` }), items?.txt || UNSIGNED] }), _jsx(Text, { style: local.text, children: "\u5982\u679C\u6CD5\u4EBA\u672A\u4E0B\u8F7Dvelora\uFF0C\u8BF7\u5FAE\u4FE1\u626B\u4E00\u626B\u4E0B\u9762\u4E8C\u7EF4\u7801\u4E0B\u8F7D" }), _jsx(QRCode, { value: Settings.staffHostDownload, size: 120 }), _jsxs(View, { style: local.buttons, children: [_jsx(Button, { plain: true, type: "primary", text: "\u6211\u77E5\u9053\u4E86", style: local.button, onPress: hide }), _jsx(Button, { type: "primary", text: "\u5FAE\u4FE1\u5206\u4EAB", style: local.button, onPress: share })] })] }) }));
}
/** A PNG picture of 64 by 64: an arrow down. */
const THUMBNAIL = 'iVBORw0KGgoAAAANSUhEUgAAAEAAAABAAQMAAACQp+OdAAAABlBMVEULY3X///9NbTItAAAATUlEQVR42mNgGGjA/mBQMfj///8AEfj/HyLE/P//ATCD8f//Boii//+huur/QRn2f6AM+R9QBv8HdCuYD0AZjA3EB8///1DLiGHQHwAAJ3g2dunCUhAAAAAASUVORK5CYII=';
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
    buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, marginTop: Theme.PADDING_SM },
    button: { flex: 1, height: 40, paddingHorizontal: 0 },
});
