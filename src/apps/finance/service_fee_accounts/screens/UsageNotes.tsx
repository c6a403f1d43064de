/*
 * Draws a panel of fixed text about the account. The part on available and locked money is the
 * same for both roles; the uses below it depend on the owner's role, where a partner gets
 * `PartnerUsageNotes` and anyone else the text for retailers.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useAccountOwner } from '../use_account_owner';

/** Explains the use of the account. */
export const UsageNotes = () => (
  <View style={local.panel}>
    <Text style={local.title}>平台账户使用说明：</Text>
    <Text style={local.text}>平台为您自动开通本账户，账户内资金分为可用与锁定两部分：</Text>
    <Item text="可用部分由您支配，盈余可随时提现，不足时可通过线上或线下方式充值；合作过程产生需要您支付的费用时，系统需要从该部分资金中扣除。" />
    <Item text="锁定部分是基于合作规则被暂时锁定的资金，在满足约定条件后会被解锁，随即成为可用资金。" />
    <Text style={local.title}>平台账户使用场景：</Text>
    {useAccountOwner().role === 'partner' ? <PartnerUsageNotes /> : <RetailerUsageNotes />}
  </View>
);

/**
 * A fragment rather than a view, so the items are direct children of the panel and get its gap.
 */
const RetailerUsageNotes = () => (
  <>
    <Item text="用于铺货服务费结算: 如铺货业务中约定服务费由您方承担,发起铺货时会从可用资金中扣除对应服务费。" />
    <Item text="用于暂存保证金：您缴纳的保证金会以锁定资金的形式存放在平台账户中。保证金到期或者业务合作结束时，保证金会解锁为可用资金（如果是使用额度缴纳的保证金，则会直接被用于该笔额度的还款）。" />
  </>
);

/**
 * The two modes are indented and have no dot because they explain the item above them. The second
 * mode allows an overdraft, the case in which the home screen suggests an amount to recharge.
 */
const PartnerUsageNotes = () => (
  <>
    <Item text="用于铺货服务费结算:如铺货业务中约定服务费由您方承担，根据业务模式不同，有两种情况" />
    <Text style={[local.text, local.indented]}>
      <Text style={local.term}>直收模式</Text>
      （货款直接付到收款方）发起铺货时会从可用资金中收取对应服务费；如果可用资金不足，则需要先充值到足够金额才可以发起铺货
    </Text>
    <Text style={[local.text, local.indented]}>
      <Text style={local.term}>代收模式</Text>
      （货款由第三方代收代付）发起铺货时会先从可用资金中收取对应服务费，并且允许进行透支；第三方代付时，如果您的平台账户已透支，则会扣除透支部分的货款充值到您的平台账户
    </Text>
    <Item text="用于暂存保证金：您缴纳的保证金会以锁定资金的形式存放在其中。门店还款时，会解锁对应的保证金到可用部分。" />
  </>
);

/**
 * The dot is a view beside the text, so wrapped lines start under the text and not under the dot.
 */
const Item = ({ text }: { text: string }) => (
  <View style={local.item}>
    <View style={local.dot} />
    <Text style={[local.text, local.itemText]}>{text}</Text>
  </View>
);

/**
 * The top margin of 8 plus half the dot's height puts its centre at 10, near the middle of a first
 * line that is 19 high.
 */
const local = StyleSheet.create({
  panel: { gap: 6, padding: Theme.PADDING_LG, borderRadius: 12, backgroundColor: Theme.WHITE },
  title: { fontSize: 14, fontWeight: '600', lineHeight: 22, color: Theme.TEXT_COLOR },
  text: { fontSize: 12, lineHeight: 19, color: Theme.CAPTION_TEXT_COLOR },
  item: { flexDirection: 'row', gap: 6 },
  itemText: { flex: 1 },
  indented: { paddingLeft: 20 },
  term: { fontWeight: '600' },
  dot: { width: 4, height: 4, marginTop: 8, borderRadius: 2, backgroundColor: Theme.GRAY_5 },
});
