/*
 * Explains in a slide-up popup how much a guide earns per unit when a friend buys, when that
 * friend's friend buys, and when the guide starts a group purchase. The caller opens it through
 * its ref and hands over the three amounts, which fill the fixed text.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { SlideUpPopup } from '#components/popups/SlideUpPopup.tsx';
import { type SubjectPopupRef, usePopupSubject } from '#components/popups/use_popup_subject.ts';
import { Text } from '#components/text/Text.tsx';
import { formatExactYuan } from '#shell/common/money.ts';
import { Theme } from '#shell/common/theme.ts';

/** The guide's rewards for one sold unit, in yuan. */
interface Rewards {
  /** Bought by a customer. */
  one?: number;
  /** Bought by a friend of the customer. */
  two?: number;
  /** Bought by the guide. */
  self?: number;
}

export type DistributionRulesPopupRef = SubjectPopupRef<Rewards>;

/** Explains the guide's rewards for a product. */
export function DistributionRulesPopup({ ref }: { ref: Ref<DistributionRulesPopupRef> }) {
  // There is no subject before the first opening, hence the empty object as default. An amount
  // that is undefined reads as 0 yuan here, whereas the product card leaves its place blank.
  const [{ one = 0, two = 0, self = 0 } = {}, popup] = usePopupSubject(ref);
  // With `one` 3 and `two` 1, the headline shows both amounts joined by a plus sign, and the
  // paragraph below explains each of them separately.
  return (
    <SlideUpPopup ref={popup} title="分销奖励规则" closeIcon>
      <View style={local.body}>
        <Text
          style={[local.text, local.red]}
        >{`分享奖励金: ${formatExactYuan(one)} + ${formatExactYuan(two)}元`}</Text>
        <Text style={local.text}>
          商品分享给朋友A，朋友A下单后，每件商品可获得
          <Text style={local.red}>{formatExactYuan(one)}元</Text>
          奖励金；朋友A分享给朋友B，朋友B下单后您还可以获得
          <Text style={local.red}>{formatExactYuan(two)}元</Text>
          奖励金。
        </Text>
        <Text style={local.note}>注：分享朋友仅限普通会员时才有奖励金哦~</Text>
        <Text
          style={[local.text, local.red, local.secondRule]}
        >{`团主自购返: ${formatExactYuan(self)}元`}</Text>
        <Text style={local.text}>
          分销伙伴自己开团购买可得<Text style={local.red}>{formatExactYuan(self)}元</Text>返现。
        </Text>
        <Text style={local.note}>注：自己开团哦，加入别人团是没有哒~</Text>
      </View>
    </SlideUpPopup>
  );
}

/**
 * `red` holds only a colour, so it can be laid over `text` or nested in it without changing the
 * size.
 */
const local = StyleSheet.create({
  body: { paddingHorizontal: 16, paddingBottom: 20 },
  text: { fontSize: 14, lineHeight: 22, color: Theme.TEXT_COLOR },
  red: { color: Theme.DANGER_COLOR },
  note: { marginTop: 4, fontSize: 12, lineHeight: 18, color: Theme.CAPTION_TEXT_COLOR },
  secondRule: { marginTop: 14 },
});
