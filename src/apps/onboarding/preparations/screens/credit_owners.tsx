/*
 * Adapts the shared scene of credit owners to the preparation of a retailer by giving it its own
 * props. An owner is authorized in one of two ways: the main legal person goes on to the credit
 * pages in this app, anyone else gets a link through WeChat. The popup for a newly created owner
 * uses the same `invite` as the list, so a missing link is handled alike in both. It also shows
 * the link as a QR code.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { QRCode } from '#components/picture/QRCode.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import type { CreatedOwnerPopup } from '#features/credit_owners/CreditOwnerForm.tsx';
import {
  type CreditOwnerListProps,
  creditOwnersScene as sharedScene,
} from '#features/credit_owners/CreditOwnerList.tsx';
import type { CreatedOwner, CreditOwner } from '#features/credit_owners/credit_owners.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import type { Scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import { Toast } from '#shell/services/toast.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';

async function invite({ share_link_params: link }: CreatedOwner) {
  // An owner may come without a link. Then the user gets a notice and WeChat isn't opened.
  if (!link) return Toast.info('暂无授信链接');
  await WeChatShare.share('session', link);
}

/** Opens the bank's page for the main legal person, and sends the others a link in WeChat. */
function authorize(owner: CreditOwner, orgCode: string) {
  // Past this line the owner is the main legal person.
  if (!owner.main_corporate) return invite(owner);
  // With a `funder_code` other than "dwm" and an `id_card_state` that is set, `skipsHome` is true:
  // the path is '/credit' and `owner_id` is undefined. With "dwm", or with an empty
  // `id_card_state`, the path is '/home' and `owner_id` is the owner's `id`.
  const { id, user_id, funder_code, id_card_state } = owner;
  // The bank "dwm" always starts at the home page, other banks only until the identity card is recorded.
  const skipsHome = funder_code !== 'dwm' && !!id_card_state;
  const page = urlAppend(skipsHome ? '/credit' : '/home', {
    code: orgCode,
    user_id,
    // Only the home page takes the owner's id.
    owner_id: skipsHome ? undefined : id,
    showNavBar: true,
    banCrossWalk: true,
    type: 'retailer',
  });
  Page.jump(`/h5-vue-redirect/credit_management.html#${page}`);
}

/** Offers to share the link of a person who was just created. */
const CreditOwnerSharePopup: CreatedOwnerPopup = ({ owner, onClosed }) => {
  const popup = useRef<PopupRef>(null);
  // The popup is opened through its ref, which is filled only after the first render, hence the
  // effect. The empty list of dependencies makes it run on mounting, not on later renders.
  useEffect(() => popup.current?.show(), []);
  const [share] = useAsyncAction(() => invite(owner), '分享失败');
  return (
    <Popup ref={popup} position="center" round style={local.box} onClosed={onClosed}>
      <View style={local.content}>
        <QRCode value={owner.share_link_params?.url ?? ''} size={150} />
        <Text style={local.title}>创建授信人完成</Text>
        <Text style={local.text}>请分享链接给授信人进行授信流程</Text>
        <View style={local.buttons}>
          <Button
            plain
            round
            color={Theme.CORVAN_DEPUTY_COLOR}
            text="返回授信人列表"
            textStyle={local.buttonText}
            style={local.button}
            onPress={() => popup.current?.hide()}
          />
          <Button
            round
            color={Theme.CORVAN_DEPUTY_COLOR}
            text="微信分享"
            textStyle={local.buttonText}
            style={local.button}
            onPress={share}
          />
        </View>
      </View>
    </Popup>
  );
};

/**
 * `props` replaces the whole `props` object of the shared scene, as a spread doesn't merge nested
 * objects. A shared prop that is still needed has to be repeated here.
 */
export const creditOwnersScene: Scene<Partial<CreditOwnerListProps>> = {
  ...sharedScene,
  props: {
    // Uses the same field as `authorize`, so the owner marked as main is also the one who is sent
    // to the credit pages.
    isMain: ({ main_corporate }) => !!main_corporate,
    authorize,
    CreatedPopup: CreditOwnerSharePopup,
  },
};

const local = StyleSheet.create({
  box: { width: 300, height: 'auto', alignSelf: 'center' },
  content: { alignItems: 'center', padding: Theme.PADDING_LG },
  title: {
    marginTop: Theme.PADDING_MD,
    fontSize: Theme.FONT_SIZE_LG,
    fontWeight: '500',
    color: Theme.TEXT_COLOR,
  },
  text: {
    marginTop: Theme.V_SPACING_XS,
    fontSize: Theme.FONT_SIZE_SM,
    color: Theme.CAPTION_TEXT_COLOR,
  },
  buttons: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: Theme.PADDING_SM,
    marginTop: Theme.PADDING_LG,
  },
  button: { flex: 1, height: 40, paddingHorizontal: 0 },
  buttonText: { fontSize: Theme.BASE_FONT_SIZE },
});
