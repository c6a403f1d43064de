/*
 * Holds the pieces that journey screens are put together from: links and buttons that lead on, a
 * card's title row, a member's facts and the lines of prizes. They keep no state and dispatch
 * nothing; content and press handlers come in as props. `journeyStyles` is shared with other files
 * such as `OrderCard`, while `local` stays here.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { HelpButton } from '#components/layout/Card.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { MemberAvatar } from '../member_profiles/MemberAvatar';
import { phoneOf } from '../member_profiles/member_contact';
import type { JourneyMember, JourneyMemberRow, JourneyPrize } from './journey_records';

/**
 * In the link and the button `style` comes last in the array, so it wins over the piece's own
 * style.
 */
interface ArrowProps {
  text: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A text that leads on. */
export const ArrowLink = ({ text, onPress, style }: ArrowProps) => (
  <Press hitSlop={8} onPress={onPress} style={[local.link, style]}>
    <Text style={local.linkText}>{text}</Text>
    <Glyph name="chevron-right" size={18} color={Theme.DEPUTY_COLOR} />
  </Press>
);

/**
 * `style` is taken out of the rest on purpose: the rest is spread last, and a `style` in it would
 * replace the whole array, the button's own padding included. `text`, `onPress` and `plain` reach
 * `Button` through that spread.
 */
export const ArrowButton = ({ style, ...button }: ArrowProps & { plain?: boolean }) => (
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

interface CardHeadProps {
  title: string;
  /** Beside the title. */
  children?: ReactNode;
  /**
   * Shows only together with `onPress`; either of them alone draws no link.
   */
  link?: string;
  onPress?: () => void;
  /** Topic that a help icon explains. */
  topic?: string;
}

/** The title's row of a card that leads on. */
export const CardHead = ({ title, children, link, onPress, topic }: CardHeadProps) => (
  <View style={local.head}>
    <Text accessibilityRole="header" style={local.title}>
      {title}
    </Text>
    {children}
    <View style={local.fill} />
    {!!link && onPress && <ArrowLink text={link} onPress={onPress} style={local.headLink} />}
    {!!topic && <HelpButton topic={topic} />}
  </View>
);

/**
 * Keyed by text, because `sex` may come as 1 or "1" and `String` makes both find "男". Any other
 * value, or none, reads "备孕中".
 */
const babies: Record<string, string> = { 1: '男', 2: '女' };

/** Who a member is. */
export function MemberFacts({ member }: { member: JourneyMemberRow | JourneyMember }) {
  // The phone is not taken out here: `phoneOf` is given the whole record, whose type has `phone`
  // as well as `member_mobile`.
  const { avatar, name, sex, birthday, tags } = member;
  // The birthday is cut to its first ten characters: "2023-05-01 00:00:00" shows as "2023-05-01",
  // and a missing one leaves the brackets empty. Tags without a label are skipped.
  return (
    <View style={local.member}>
      <MemberAvatar avatar={avatar} />
      <View style={local.fill}>
        <Text style={journeyStyles.text}>{`姓名: ${name ?? ''}（${phoneOf(member) ?? ''})`}</Text>
        <Text style={journeyStyles.text}>
          {`宝贝: ${babies[String(sex)] ?? '备孕中'} (${(birthday ?? '').slice(0, 10)})`}
        </Text>
        <View style={local.tags}>
          {tags?.map(
            ({ label }, index) =>
              !!label && (
                <Text key={index} style={local.tag}>
                  {label}
                </Text>
              ),
          )}
        </View>
      </View>
    </View>
  );
}

/** What a member gets at a station, line by line. */
export const PrizeLines = ({ prizes }: { prizes: JourneyPrize[] }) =>
  prizes.map(({ name, prize_name }, index) => (
    <Text key={index} style={journeyStyles.value}>
      {name || prize_name}
    </Text>
  ));

/**
 * `values` takes the width that its neighbours in a `pair` leave, so a long text breaks within it.
 * Children with `button` in a row of `buttons` get equal widths.
 */
export const journeyStyles = StyleSheet.create({
  body: { padding: 12 },
  text: { fontSize: 13, lineHeight: 21, color: Theme.TEXT_COLOR },
  caption: { fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  none: { paddingVertical: 8, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  red: { color: Theme.DANGER_COLOR },
  /** On one line with a value. */
  label: { fontSize: 12, lineHeight: 21, color: Theme.CAPTION_TEXT_COLOR },
  value: { fontSize: 13, lineHeight: 21, textAlign: 'right', color: Theme.TEXT_COLOR },
  pair: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  values: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  /** Inside a card. */
  box: { padding: 10, borderRadius: 5, backgroundColor: Theme.GRAY_1 },
});

/**
 * `fill` takes up spare width: in `CardHead` it pushes the link and the help icon to the right
 * end, in `MemberFacts` it gives the text the room beside the avatar. A one-line tag is 14 + 2 + 2
 * = 18 high, so its radius of 9 makes round ends; `overflow` is needed for iOS to clip a text's
 * background to them.
 */
const local = StyleSheet.create({
  // The icon has some room of its own.
  button: { paddingLeft: 16, paddingRight: 10 },
  buttonText: { marginRight: 2 },
  link: { flexDirection: 'row', alignItems: 'center' },
  linkText: { fontSize: 13, color: Theme.DEPUTY_COLOR },
  fill: { flex: 1 },
  head: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 10 },
  title: { fontSize: 16, color: '#636363' },
  headLink: { marginRight: 8 },
  member: { flexDirection: 'row', gap: 12 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
  tag: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 9,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 14,
    color: Theme.WHITE,
    backgroundColor: Theme.DEPUTY_COLOR,
  },
});
