import { StyleSheet, View } from 'react-native';
import type { ArrowLinkProps } from '#components/buttons/ArrowLink.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { MemberTags } from '#features/member_profiles/MemberTags.tsx';
import { phoneOf } from '#features/member_profiles/member_contact.ts';
import { RoundPicture } from '#features/member_profiles/RoundPicture.tsx';
import { Theme } from '#shell/common/theme.ts';
import type { JourneyMember, JourneyMemberRow, JourneyPrize } from './journey_records';

export const ArrowButton = ({ style, ...button }: ArrowLinkProps & { plain?: boolean }) => (
  <Button
    round
    size="small"
    color={Theme.DEPUTY_COLOR}
    icon={<Glyph name="chevron-right" size={18} />}
    iconPosition="right"
    style={[local.button, style]}
    textStyle={local.buttonText}
    {...button}
  />
);

const sexLabels: Record<string, string> = { 1: '男', 2: '女' };

/** The member's `sex` and `birthday` are those of the baby. */
export function MemberFacts({ member }: { member: JourneyMemberRow | JourneyMember }) {
  const { avatar, name, sex, birthday, tags } = member;
  // The birthday may come with a time.
  const birthDate = birthday?.slice(0, 10) ?? '';
  return (
    <View style={local.member}>
      <RoundPicture avatar={avatar} />
      <View style={local.fill}>
        <Text style={journeyStyles.text}>{`姓名: ${name ?? ''}（${phoneOf(member) ?? ''})`}</Text>
        <Text style={journeyStyles.text}>
          {`宝贝: ${sexLabels[String(sex)] ?? '备孕中'} (${birthDate})`}
        </Text>
        <MemberTags tags={tags} style={local.tags} />
      </View>
    </View>
  );
}

/** Lists the prizes that a member gets at a station. The back-end names a prize in one of two fields. */
export const PrizeLines = ({ prizes }: { prizes: JourneyPrize[] }) =>
  prizes.map(({ name, prize_name }, index) => (
    <Text key={index} style={journeyStyles.value}>
      {name || prize_name}
    </Text>
  ));

export const journeyStyles = StyleSheet.create({
  body: { padding: 12 },
  text: { fontSize: 13, lineHeight: 21, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  none: { paddingVertical: 8, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  red: { color: Theme.DANGER_COLOR },
  /** For a label on one line with a value. */
  label: { fontSize: 12, lineHeight: 21, color: Theme.CAPTION_TEXT_COLOR },
  value: { fontSize: 13, lineHeight: 21, textAlign: 'right', color: Theme.TEXT_COLOR },
  pair: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  values: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  /** A box inside a card. */
  box: { padding: 10, borderRadius: 5, backgroundColor: Theme.GRAY_1 },
});

const local = StyleSheet.create({
  // Less on the right, because the icon has a margin.
  button: { paddingLeft: 16, paddingRight: 10 },
  buttonText: { marginRight: 2 },
  fill: { flex: 1 },
  member: { flexDirection: 'row', gap: 12 },
  tags: { marginTop: 4 },
});
