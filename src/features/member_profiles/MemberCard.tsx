/*
 * Draws one member of a list as a card with the main facts and two buttons below. Pressing the
 * facts opens the member's detail scene with the member number as its parameter. The buttons open
 * the record of talks and contact the member, where the caller may replace the default call with
 * an action of its own. Empty facts are replaced by short texts, so the lines keep their places.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { memberScene } from './MemberDetailScreen';
import { MemberTags } from './MemberTags';
import { callMember, openCommunication, phoneOf } from './member_contact';
import type { MemberListRow } from './member_records';
import { RoundPicture } from './RoundPicture';

export interface MemberCardProps {
  member: MemberListRow;
  /** A short text in red beside the name. */
  mark?: string | false;
  /** A line of text with a deadline for the guide: "奖励截止时间: 2024-05-01". */
  deadline?: string | false;
  /** Runs when the user presses "联系Ta". By default, the member is called. */
  onContact?: () => void;
}

/** A member in a list. The buttons open the record of talks, and call the member. */
export function MemberCard({ member, mark, deadline, onContact }: MemberCardProps) {
  const router = useRouter();
  const { member_no: memberNo, avatar, tags } = member;
  // Keeps the date of a text that may go on with a time: "2024-05-01 08:00:00" becomes
  // "2024-05-01". An empty text stays empty and shows as 无 below. The field has to be a string, as
  // `slice` is called on it without a check.
  const birthday = member.baby_birthday.slice(0, 10);
  // Prefers the field with the time, and falls back to the date if that is empty.
  const lastShopping = member.last_shopping_time || member.last_shopping_date;
  // The detail scene looks a member up by number, so a card without one can't be pressed. The
  // buttons lie outside this `Touchable`, which keeps a press on them from opening the detail as
  // well. `!!` turns an empty `mark` or `deadline` into false, because React Native doesn't allow
  // a bare string inside a `View`.
  return (
    <View style={local.card}>
      <Touchable
        disabled={!memberNo}
        onPress={() => router.open(memberScene, { params: { memberNo } })}
      >
        <View style={local.stripe} />
        <View style={local.facts}>
          <RoundPicture avatar={avatar} />
          <View style={local.lines}>
            <View style={styles.layoutRowSpaceBetweenCenter}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={[local.line, local.name]}>
                会员名: {member.name || member.member_name}
              </Text>
              {!!mark && <Text style={[local.line, local.mark]}>{mark}</Text>}
            </View>
            <Text style={local.line}>宝贝生日/预产期: {birthday || '无'}</Text>
            <Text style={local.line}>最近购物时间: {lastShopping || '最近无购物'}</Text>
            {!!deadline && <Text style={local.line}>{deadline}</Text>}
            <Text style={local.line}>手机号: {phoneOf(member) || '暂无手机号'}</Text>
            <Text style={local.line}>会员号: {memberNo || '暂无会员号'}</Text>
          </View>
        </View>
        <MemberTags tags={tags} style={local.tags} />
      </Touchable>
      <View style={[styles.bt, local.buttons]}>
        <CardButton
          icon="eye-outline"
          text="沟通记录"
          onPress={() => openCommunication(memberNo)}
        />
        <View style={local.divider} />
        <CardButton icon="phone" text="联系Ta" onPress={onContact ?? (() => callMember(member))} />
      </View>
    </View>
  );
}

interface CardButtonProps {
  icon: GlyphName;
  text: string;
  onPress: () => void;
}

/**
 * Takes half of the row through `flex: 1` in its style, so the divider between the two buttons
 * stays in the middle.
 */
const CardButton = ({ icon, text, onPress }: CardButtonProps) => (
  <Touchable onPress={onPress} style={local.button}>
    <Glyph name={icon} size={20} color={Theme.DEPUTY_COLOR} />
    <Text style={local.buttonText}>{text}</Text>
  </Touchable>
);

/**
 * `overflow: 'hidden'` makes the rounded corners of the card clip the coloured stripe at its top
 * left. `flexShrink` on the name leaves room for the mark beside it.
 */
const local = StyleSheet.create({
  card: {
    marginTop: 8,
    marginHorizontal: 8,
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: Theme.WHITE,
  },
  stripe: { width: 40, height: 4, backgroundColor: Theme.DEPUTY_COLOR },
  facts: { flexDirection: 'row', gap: 12, padding: 12 },
  lines: { flex: 1 },
  line: { fontSize: 13, lineHeight: 21, color: Theme.TEXT_COLOR },
  name: { flexShrink: 1, fontSize: 14 },
  mark: { marginLeft: 8, color: Theme.DANGER_COLOR },
  tags: { paddingHorizontal: 12, paddingBottom: 10 },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  divider: { width: StyleSheet.hairlineWidth, height: 20, backgroundColor: Theme.BORDER_COLOR },
  button: { ...styles.layoutRowCenterCenter, flex: 1, height: 44, gap: 6 },
  buttonText: { fontSize: 14, color: Theme.TEXT_COLOR },
});
