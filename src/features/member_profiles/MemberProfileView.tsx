/*
 * Draws a member's profile from one loaded record: two buttons, a summary, the tag groups, the
 * activity cards and the remark. `MemberProfileView` reads the groups out of `record.group_tags`
 * and hands each to `TagGroup`, while `Summary` passes the balances on to `Balance`. These
 * components keep no state, so the texts follow from the record, and the buttons only start a call
 * or open the edit scene. `BLUE` and `local` stand at the end, which works because the components
 * read them only when they are drawn.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Card } from '#components/layout/Card.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { readValue } from '#store/answer.ts';
import { MemberActivityCards } from './MemberActivityCards';
import { memberEditScene } from './MemberEditScreen';
import { MemberHeaderBackground } from './MemberHeaderBackground';
import { MemberTagIcons } from './MemberTagIcons';
import type { LoadedMember } from './member';
import { callMember } from './member_contact';
import { type MemberProfile, type MemberTagGroup, tagGroups } from './member_records';
import { RoundPicture } from './RoundPicture';

/**
 * The background comes first because later siblings are drawn over earlier ones. The buttons stand
 * outside the `ScrollView`, so they stay in place while the summary and the cards move. The whole
 * `member` is spread into `MemberActivityCards`, so the props of those cards have to match the
 * fields of `LoadedMember`.
 */
export function MemberProfileView(member: LoadedMember) {
  const { record } = member;
  const router = useRouter();
  // An empty list leaves out the whole card. The condition below compares with 0, because a bare
  // `groups.length` would put the number 0 itself among the children of the `ScrollView`.
  const groups = readValue(tagGroups, record.group_tags);
  return (
    <View style={styles.navBodyStyle}>
      <MemberHeaderBackground />
      <View style={local.buttons}>
        <PillButton icon="phone-in-talk" label="打电话" onPress={() => callMember(record)} />
        <PillButton
          icon="square-edit-outline"
          label="校正会员信息"
          onPress={() => router.open(memberEditScene)}
        />
      </View>
      <ScrollView contentContainerStyle={styles.safeAreaInsetBottom}>
        <Summary record={record} />
        {groups.length > 0 && (
          <Card title="会员标签" color={BLUE}>
            {groups.map((group, index) => (
              <TagGroup key={group.code} group={group} isFirst={index === 0} />
            ))}
          </Card>
        )}
        <MemberActivityCards {...member} />
        <Card title="备注" color={BLUE} bodyStyle={local.body}>
          <Text style={record.remark ? local.text : local.none}>{record.remark || '暂无备注'}</Text>
        </Card>
      </ScrollView>
    </View>
  );
}

interface PillButtonProps {
  icon: GlyphName;
  /**
   * For screen readers; on the screen the button shows just its icon.
   */
  label: string;
  onPress: () => void;
}

/**
 * The button is 30 high and `hitSlop` adds 7 on each side, so it takes presses over a height of
 * 44. That still fits in the row, which is 50 high.
 */
const PillButton = ({ icon, label, onPress }: PillButtonProps) => (
  <Touchable accessibilityLabel={label} hitSlop={7} onPress={onPress} style={local.button}>
    <Glyph name={icon} color={Theme.WHITE} />
  </Touchable>
);

/**
 * `Summary` turns `sex` into a string for the lookup, so the number 1 and the text "1" both give
 * 男. A value without an entry leaves the place after the caption blank.
 */
const genders: Record<string, string> = { 1: '男', 2: '女', 3: '备孕中' };

/**
 * The picture is placed absolutely and comes after the first panel, so it lies over that panel's
 * upper edge. It spans 20 to 96 from the left (70 plus a padding of 3 on both sides), and the
 * texts beside it start at about 102 (8 around the panels, 12 inside, 82 of margin). Another
 * picture size therefore needs new margins in `facts` and `besideAvatar` too.
 */
function Summary({ record }: { record: MemberProfile }) {
  // Keeps the date alone: "2024-05-01 08:00:00" becomes "2024-05-01". A missing or empty birthday
  // gives 无.
  const birthday = record.baby_birthday?.slice(0, 10) || '无';
  return (
    <View style={local.summary}>
      <View style={local.panel}>
        <View style={local.facts}>
          <View style={local.names}>
            <Text style={local.fact}>会员名: {record.name}</Text>
            <Text style={local.fact}>宝宝性别: {genders[String(record.sex)]}</Text>
          </View>
          <View style={local.divider} />
          <View style={local.state}>
            <Text style={local.fact}>{record.subscribe ? '已关注公众号' : '未关注公众号'}</Text>
            <Text style={local.fact}>{record.state === 'active' ? '已升级' : '未升级'}</Text>
          </View>
        </View>
        <Text style={[local.fact, local.besideAvatar]}>宝贝生日／预产期: {birthday}</Text>
      </View>
      <View style={local.avatar}>
        <RoundPicture avatar={record.avatar} size={70} />
      </View>
      <View style={[local.panel, local.balances]}>
        <Balance caption="优惠券" value={record.coupons_num} unit="张" />
        <View style={local.divider} />
        <Balance caption="积分" value={record.score} unit="分" />
        <View style={local.divider} />
        <Balance caption="红包" value={formatExactYuan(record.red_envelope)} unit="元" />
      </View>
    </View>
  );
}

interface BalanceProps {
  caption: string;
  /**
   * A number, or a text that is already formatted. 0 is shown as 0, while a missing value leaves
   * just the unit.
   */
  value?: number | string;
  unit: string;
}

/**
 * The balances share the row equally through `flex: 1`, so a long amount gets a smaller font to
 * stay on its one line.
 */
const Balance = ({ caption, value, unit }: BalanceProps) => (
  <View style={local.balance}>
    <Text numberOfLines={1} adjustsFontSizeToFit style={local.amount}>
      {value}
      {unit}
    </Text>
    <Text style={local.caption}>{caption}</Text>
  </View>
);

/**
 * Has to be defined before `groupIcons`, which reads it while the module loads.
 */
const star = <MemberTagIcons.Star size={18} color="#FF5C8C" />;
/** The icons of tag groups, by the group's code. The back-end uses both RFM and FRM. */
const groupIcons: Record<string, ReactNode> = {
  RFM: star,
  FRM: star,
  GWPL: <MemberTagIcons.Cart size={18} color="#65BAFF" />,
  ZDPP: <MemberTagIcons.Crown size={18} color="#747AFC" />,
};

/**
 * A code without an entry in `groupIcons` simply gets no icon. Tags with an empty label are
 * skipped, and the index serves as the key because two tags may have the same label. An empty or
 * missing `color` falls back to `BLUE`. Each group but the first also gets `styles.bt`.
 */
function TagGroup({ group, isFirst }: { group: MemberTagGroup; isFirst: boolean }) {
  const { code, name, color, items } = group;
  return (
    <View style={[local.body, !isFirst && styles.bt]}>
      <View style={local.groupName}>
        {groupIcons[code]}
        <Text style={local.text}>{name}</Text>
      </View>
      {items.length === 0 ? (
        <Text style={local.none}>暂无标签</Text>
      ) : (
        <View style={local.tags}>
          {items.map(
            ({ label }, index) =>
              !!label && (
                <View key={index} style={[local.tag, { backgroundColor: color || BLUE }]}>
                  <Text numberOfLines={1} style={local.tagText}>
                    {label}
                  </Text>
                </View>
              ),
          )}
        </View>
      )}
    </View>
  );
}

const BLUE = '#517EFF';

/**
 * The radius of `avatar` is 38, half of the 76 that the picture and its padding take up, which
 * keeps the white rim round. Where shared styles are spread in, they come first, so that the
 * values after them win.
 */
const local = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    gap: 16,
    paddingHorizontal: 16,
  },
  button: {
    ...styles.layoutCenterCenter,
    flex: 1,
    height: 30,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 15,
    borderColor: Theme.WHITE,
  },
  summary: { paddingTop: 46, paddingHorizontal: 8 },
  panel: {
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 5,
    borderColor: '#dadada',
    padding: 12,
    backgroundColor: Theme.WHITE,
  },
  avatar: {
    position: 'absolute',
    top: 10,
    left: 20,
    padding: 3,
    borderRadius: 38,
    backgroundColor: Theme.WHITE,
  },
  fact: { fontSize: 13, lineHeight: 22, color: Theme.TEXT_COLOR },
  besideAvatar: { marginLeft: 82 },
  facts: { flexDirection: 'row', alignItems: 'center', marginLeft: 82 },
  names: { flex: 1 },
  state: { width: 82 },
  divider: {
    alignSelf: 'stretch',
    width: StyleSheet.hairlineWidth,
    marginHorizontal: 8,
    backgroundColor: '#dadada',
  },
  balances: { flexDirection: 'row', height: 72, marginTop: 8, paddingHorizontal: 0 },
  balance: { ...styles.layoutCenterCenter, flex: 1, gap: 4, paddingHorizontal: 4 },
  amount: { ...styles.number, fontSize: 16, color: Theme.DEPUTY_COLOR },
  caption: { fontSize: 12, color: Theme.CAPTION_TEXT_COLOR },
  body: { padding: 12 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  none: { fontSize: 14, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  groupName: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 8 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: { width: 100, paddingVertical: 5, paddingHorizontal: 4, borderRadius: 12 },
  tagText: { fontSize: 12, textAlign: 'center', color: Theme.WHITE },
});
