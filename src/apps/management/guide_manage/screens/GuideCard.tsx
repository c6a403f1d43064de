/*
 * Draws one guide as a card and leads on to the screens that act on that guide. The card changes
 * nothing itself: each button opens a scene with ids, not with the guide's record. A change of
 * shop and a departure share one scene and differ only in `kind`.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { SvgIcon } from '#components/icon/SvgIcon.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { pictureAddress } from '#shell/services/content.ts';
import type { ManagedGuide } from '../store/guides';
import { guideDetailScene } from './GuideDetailScreen';
import { leaveShopScene } from './LeaveShopScreen';

/** A guide in the list, with buttons for details, a change of shop and leaving. */
export function GuideCard({ item: guide }: { item: ManagedGuide }) {
  const router = useRouter();
  const { contentHost } = useLaunch();
  const { id, shop_id, name, user_name, user_no, phone, avatar } = guide;
  // The keys are the captions on the card as well as the React keys of the lines, so they must
  // differ. The lines appear in the order written here.
  const fields = { 姓名: name, 登录名: user_name, 工号: user_no, 手机号: phone };
  // The leave scene gets the guide's present shop along with the guide.
  const params = { guideId: id, shopId: shop_id };
  const actions = [
    {
      label: '详情',
      Icon: SvgIcon.Eye,
      // The details need only the id, since that screen loads the guide by it.
      open: () => router.open(guideDetailScene, { guideId: id }),
    },
    {
      label: '换店',
      Icon: SvgIcon.Exchange,
      open: () => router.open(leaveShopScene, { ...params, kind: 'changeShop' }),
    },
    {
      label: '离职',
      Icon: SvgIcon.DeleteUser,
      open: () => router.open(leaveShopScene, { ...params, kind: 'turnover' }),
    },
  ];
  // An empty `avatar` skips `pictureAddress`, so no address is built from nothing. The name is
  // part of each button's accessibility label because the same three buttons repeat on each card,
  // as in "离职：G2".
  return (
    <View style={local.card}>
      <View style={local.body}>
        <Image round src={avatar && pictureAddress(avatar, contentHost)} style={local.avatar} />
        <View style={styles.fill}>
          {Object.entries(fields).map(([label, value]) => (
            <View key={label} style={local.line}>
              <Text style={local.label}>{label}</Text>
              <Text style={local.value}>{value}</Text>
            </View>
          ))}
        </View>
      </View>
      <View style={local.actions}>
        {actions.map(({ label, Icon, open }) => (
          <Touchable
            key={label}
            accessibilityLabel={`${label}：${name}`}
            onPress={open}
            style={local.action}
          >
            <Icon size={16} color={Theme.DEPUTY_COLOR} />
            <Text style={local.actionText}>{label}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * The fixed label width lines up the values, and `flex: 1` lets a long value wrap beside its
 * label. In `action` it gives the three buttons equal widths.
 */
const local = StyleSheet.create({
  card: {
    marginTop: Theme.PADDING_SM,
    marginHorizontal: Theme.PADDING_MD,
    borderRadius: Theme.RADIUS_SM,
    backgroundColor: Theme.WHITE,
  },
  body: { flexDirection: 'row', gap: Theme.PADDING_LG, padding: Theme.PADDING_LG },
  avatar: { width: 50, height: 50, borderRadius: 25, backgroundColor: Theme.GRAY_2 },
  line: { flexDirection: 'row' },
  label: { width: 64, fontSize: 14, lineHeight: 24, color: Theme.CAPTION_TEXT_COLOR },
  value: { flex: 1, fontSize: 14, lineHeight: 24, color: Theme.TEXT_COLOR },
  actions: { flexDirection: 'row', ...styles.bt },
  action: { ...styles.layoutRowCenterCenter, flex: 1, gap: 6, height: 44 },
  actionText: { fontSize: 14, color: Theme.DEPUTY_COLOR },
});
