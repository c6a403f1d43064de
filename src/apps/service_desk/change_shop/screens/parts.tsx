/*
 * Holds the small pieces from which the application screens build their cards, and the styles they
 * share. One table maps a state to its label and colour; `stateLabel` and `StateLine` both read
 * it, so a state looks the same wherever they are used. The other pieces are plain views of their
 * props, and two of them react to a press: the shops line if it is given a handler, and the phone
 * line unless the number is empty.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Image } from '#components/picture/Image.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { callUp } from '#shell/services/dialler.ts';
import type { Application, ApplicationItem } from '../store/applications';

/**
 * The keys are the state strings of the back-end. The type accepts any string as a key, so a state
 * without an entry here isn't reported when compiling; the lookups below use `?.` for that reason.
 */
const states: Record<string, { label: string; color: string }> = {
  pending: { label: '未处理', color: Theme.WARNING_COLOR },
  executing: { label: '系统执行中', color: Theme.WARNING_COLOR },
  failed: { label: '换店失败', color: Theme.DANGER_COLOR },
  rejected: { label: '已驳回', color: Theme.TEXT_COLOR },
  finished: { label: '换店成功', color: Theme.SUCCESS_COLOR },
  canceled: { label: '已取消', color: Theme.CAPTION_TEXT_COLOR },
};

/**
 * "failed" gives "换店失败", and a state that isn't in the table gives an empty text instead of an
 * error.
 */
export const stateLabel = (state: string) => states[state]?.label ?? '';

/** The state of an application. `color` replaces the state's own colour. */
export const StateLine = ({
  state,
  color = states[state]?.color,
}: {
  state: string;
  /**
   * The default applies when the prop is undefined. The pending list relies on this: it passes the
   * plain text colour for "pending" and undefined for the rest, which keeps "failed" in the danger
   * colour.
   */
  color?: string;
}) => <Text style={[applicationStyles.state, { color }]}>状态：{stateLabel(state)}</Text>;

/** The shop of the order, and the shop where the member wants to pick it up. */
export const ShopsLine = ({
  source_shop_name,
  target_shop_name,
  onPress,
}: Application & { onPress?: () => void }) => (
  <View style={applicationStyles.shops}>
    <Glyph name="store" size={18} color={Theme.PRIMARY_COLOR} />
    <Text accessibilityRole={onPress && 'link'} onPress={onPress} style={applicationStyles.shop}>
      {source_shop_name} {'>'} {target_shop_name}
    </Text>
  </View>
);

/**
 * Shows the first picture only. Without pictures `src` is undefined, and the image keeps its place
 * of 64 by 64.
 */
export const ItemPicture = ({ product_imgs }: ApplicationItem) => (
  <Image src={product_imgs[0]?.content_id} style={applicationStyles.picture} />
);

/**
 * React draws nothing for an undefined value, so the label and its colon remain, as in "审批人：".
 */
export const Fact = ({ label, value }: { label: string; value?: string }) => (
  <Text style={applicationStyles.fact}>
    {label}：{value}
  </Text>
);

/** The phone number of the member. A press calls the number. */
export const PhoneFact = ({ phone }: { phone: string }) => (
  <Touchable
    accessibilityLabel={`拨打${phone}`}
    disabled={!phone}
    hitSlop={12}
    onPress={() => callUp(phone)}
    style={applicationStyles.phone}
  >
    <Fact label="会员手机号" value={phone} />
    <Glyph name="phone" size={16} color={Theme.DEPUTY_COLOR} />
  </Touchable>
);

/** Styles that the screens of applications share. */
export const applicationStyles = StyleSheet.create({
  card: { padding: Theme.PADDING_MD, gap: Theme.PADDING_SM, backgroundColor: Theme.WHITE },
  state: { fontSize: 14, lineHeight: 20, fontWeight: '600' },
  shops: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_XS },
  shop: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: Theme.TEXT_COLOR },
  picture: { width: 64, height: 64, borderRadius: Theme.RADIUS_SM, overflow: 'hidden' },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  caption: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  fact: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  phone: { ...styles.layoutRowStartCenter, alignSelf: 'flex-start', gap: Theme.PADDING_SM },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: Theme.PADDING_SM },
});
