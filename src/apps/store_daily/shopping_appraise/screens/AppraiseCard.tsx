/*
 * Draws one appraisal as a card: the member with a call button, the shop and guide, star ratings,
 * text, labels and the shop's reply, followed by whatever children the caller adds. Data flows in
 * through the props, and the card keeps no state of its own. The link to the order opens the
 * detail scene with the appraisal's id. Details that are absent are left out or replaced by a
 * placeholder, so a sparse appraisal still gives a complete card.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CallButton } from '#components/buttons/CallButton.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Stars } from '#components/layout/Stars.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { pictureAddress } from '#shell/services/content.ts';
import type { ShoppingAppraisal } from '../store/appraisals';
import { orderDetailScene } from './AppraiseOrderScreen';

interface AppraiseCardProps {
  appraisal: ShoppingAppraisal;
  /** Shown below the appraisal. */
  children?: ReactNode;
}

/** A member's appraisal of one order, with the shop's reply. */
export function AppraiseCard({ appraisal, children }: AppraiseCardProps) {
  // The content host comes with the launch data and is handed to pictureAddress together with the
  // avatar to get the picture's address.
  const { contentHost } = useLaunch();
  const router = useRouter();
  const { id, member, shop, guide, order_sales_date, content, labels, reply } = appraisal;
  // Renamed because these comments are scores, each with a target and a maximum. What the member
  // wrote is in content.
  const { comments: ratings } = appraisal;
  // An appraisal without a member leaves all three undefined instead of throwing. The card then
  // shows a plain grey circle in place of the picture.
  const { name, phone, avatar } = member ?? {};
  // Ratings without a target are skipped, as they have no title to show. Text and reply are tested
  // with !! because an empty string would otherwise be placed directly in a View, where React
  // Native allows no bare text; comparing the labels' length with 0 avoids the same for a number.
  // The line 顾客没有填写评价内容 needs both text and labels to be empty, so it can stand below star
  // ratings.
  return (
    <View style={local.card}>
      <View style={local.head}>
        <View style={local.strip} />
        {avatar ? (
          <Image source={{ uri: pictureAddress(avatar, contentHost) }} style={local.avatar} />
        ) : (
          <View style={[local.avatar, local.noAvatar]} />
        )}
        <View style={local.member}>
          <Text numberOfLines={1} style={local.name}>
            会员: {name}
          </Text>
          <CallButton label="联系他" phone={phone} />
        </View>
        <Text style={local.date}>{Formatter.formatDay(order_sales_date)}</Text>
      </View>
      <View style={local.body}>
        <View style={local.order}>
          <View style={local.places}>
            <Fact label="购物门店" value={shop?.name} />
            <Fact label="服务导购" value={guide?.name} />
          </View>
          <Touchable hitSlop={12} onPress={() => router.open(orderDetailScene, { appraiseId: id })}>
            <Text style={local.link}>查看订单详情</Text>
          </Touchable>
        </View>
        {ratings.map(
          ({ target, score, max_score }, index) =>
            target && (
              <View key={index} style={local.rating}>
                <Text numberOfLines={1} style={[local.label, local.ratingTitle]}>
                  {target.title}
                </Text>
                <Stars score={score} of={max_score} />
              </View>
            ),
        )}
        {!!content && <Text style={local.text}>{content}</Text>}
        {labels.length > 0 && (
          <View style={local.labels}>
            <Glyph name="tag" size={16} color={Theme.GRAY_5} />
            {labels.map((label, index) => (
              <Text key={index} style={local.chip}>
                {label}
              </Text>
            ))}
          </View>
        )}
        {!content && !labels.length && <Text style={local.nothing}>顾客没有填写评价内容</Text>}
        {!!reply && (
          <Text style={local.reply}>
            {reply.by?.name}
            <Text style={local.replyLabel}>回复: </Text>
            {reply.context}
          </Text>
        )}
        {children}
      </View>
    </View>
  );
}

/**
 * Shows a label with its value in one paragraph of at most two lines. The || also catches an empty
 * name, which ?? would let through, so a shop without a name reads "购物门店  -".
 */
function Fact({ label, value }: { label: string; value?: string }) {
  return (
    <Text numberOfLines={2} style={local.text}>
      <Text style={local.label}>{label}</Text>
      {'  '}
      {value || '-'}
    </Text>
  );
}

/**
 * The avatar's radius of 22 is half its size of 44, which makes it a circle; noAvatar adds only a
 * colour to it, so the head keeps its layout without a picture. The head has no padding on the
 * left, so the coloured strip touches the card's edge. ratingTitle may shrink, so a long title is
 * cut off before it pushes the stars out of the row. places takes the free width and keeps the
 * order link at the right.
 */
const local = StyleSheet.create({
  card: { marginTop: Theme.PADDING_SM, backgroundColor: Theme.WHITE },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.PADDING_SM,
    paddingRight: Theme.PADDING_MD,
    paddingVertical: Theme.PADDING_SM,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Theme.BORDER_COLOR,
  },
  strip: { width: 4, height: 20, backgroundColor: '#FF5C8C' },
  avatar: { width: 44, height: 44, borderRadius: 22 },
  noAvatar: { backgroundColor: Theme.GRAY_2 },
  member: { flex: 1, alignItems: 'flex-start', gap: 4 },
  name: { fontSize: 15, color: Theme.TEXT_COLOR },
  date: { fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  body: { padding: Theme.PADDING_MD, gap: Theme.V_SPACING_SM },
  order: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_SM },
  places: { flex: 1, gap: 4 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  label: { fontSize: 14, fontWeight: '600', color: Theme.TEXT_COLOR },
  link: { fontSize: 14, color: Theme.DEPUTY_COLOR },
  rating: { flexDirection: 'row', alignItems: 'center', gap: Theme.PADDING_MD },
  ratingTitle: { flexShrink: 1 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  chip: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 3,
    fontSize: 12,
    color: Theme.PARAGRAPH_TEXT_COLOR,
    backgroundColor: Theme.GRAY_2,
  },
  nothing: { fontSize: 14, color: Theme.CAPTION_TEXT_COLOR },
  reply: {
    padding: Theme.PADDING_SM,
    borderRadius: 4,
    fontSize: 14,
    lineHeight: 20,
    color: Theme.TEXT_COLOR,
    backgroundColor: Theme.GRAY_1,
  },
  replyLabel: { color: Theme.DEPUTY_COLOR },
});
