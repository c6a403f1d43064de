/*
 * Loads a single loan and shows it as a card with its outcome, amount and step history, followed
 * for one bank by a card of contract links. The scene at the end is what other screens open, and
 * its `params` go straight into the query of `loanDetail`. Once the loan has arrived,
 * `BorrowDetailsScreen` spreads it into `LoanCard` and hands only the contracts to
 * `ContractsCard`. Both cards are pure functions of that loan and keep no state of their own.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { Formatter } from '#shell/common/formatter.ts';
import { formatPlainMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { scene } from '#shell/router/router.ts';
import { Page } from '#shell/services/page.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { type BorrowDetail, type LoanContract, loanDetail } from '../store/loans';

/**
 * The ids sit inside a nested `params` object, so a caller opens the scene with `{ params: {
 * financial_account_id, csn } }`, as `FlowRow` does. Both names are sent as query fields next to
 * `org_code`, so renaming one here changes the request too.
 */
interface BorrowDetailsScreenProps {
  /** The ids of the credit account and the loan. */
  params: { financial_account_id: Id; csn: Id };
}

/** The code of the bank whose loans are shown with their contracts. */
const BANK_WITH_CONTRACTS = 'xib';

/** One loan with its progress and contracts. */
export const BorrowDetailsScreen = ({ params }: BorrowDetailsScreenProps) => (
  <LoadedView store={useLoaded(loanDetail, { org_code: useLaunch().staff.org.code, ...params })}>
    {(loan) => (
      <ScrollView style={styles.fullScreen} contentContainerStyle={local.content}>
        <LoanCard {...loan} />
        {loan.funder_code === BANK_WITH_CONTRACTS && !!loan.contracts && (
          <ContractsCard contracts={loan.contracts} />
        )}
      </ScrollView>
    )}
  </LoadedView>
);

/**
 * Accepts undefined because `flows.at(-1)` yields that for an empty list. Only the exact string
 * 'FAIL' counts as failed, so a step with another state, or with none, gets the success icon.
 */
const hasStepFailed = (step?: { after_state?: string }) => step?.after_state === 'FAIL';

const OutcomeIcon = ({ hasFailed, size }: { hasFailed: boolean; size: number }) => (
  <Glyph
    name={hasFailed ? 'close-circle' : 'check-circle'}
    size={size}
    color={hasFailed ? Theme.DANGER_COLOR : Theme.SUCCESS_COLOR}
  />
);

/**
 * The head and the rows judge failure separately. The head looks at the last step alone, while
 * each row looks at its own step. If only the second of three steps has the state 'FAIL', that row
 * gets the red icon, but the head still reads 借款成功.
 */
function LoanCard({ amount, borrower_name, bank_name, flows }: BorrowDetail) {
  // Relies on `flows` being ordered from oldest to newest, since the last element decides the
  // outcome of the whole loan.
  const hasFailed = hasStepFailed(flows.at(-1));
  return (
    <View style={local.card}>
      <View style={local.head}>
        <OutcomeIcon hasFailed={hasFailed} size={48} />
        <Text style={local.outcome}>{hasFailed ? '借款失败' : '借款成功'}</Text>
        <Text style={local.amount}>{formatPlainMoney(amount)}</Text>
      </View>
      <Line label="借款人" text={borrower_name} />
      <Line label="借款银行" text={bank_name} />
      <View style={local.steps}>
        {flows.map((step, index) => (
          <View key={index}>
            {index > 0 && <View style={local.connector} />}
            <View style={local.step}>
              <OutcomeIcon hasFailed={hasStepFailed(step)} size={18} />
              <Text style={[local.text, styles.fill]}>{step.content}</Text>
              <Text style={local.caption}>
                {Formatter.formatDateTime(step.created_at, 'MM-DD HH:mm')}
              </Text>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * `text` may be undefined, in which case the label stands alone and the row keeps its minimum
 * height. The value can shrink, so a long bank name wraps instead of pushing the label out of the
 * row.
 */
const Line = ({ label, text }: { label: string; text?: string }) => (
  <View style={local.line}>
    <Text style={local.caption}>{label}</Text>
    <Text style={[local.text, local.value]}>{text}</Text>
  </View>
);

/** The contracts that the card always lists. Until the back-end sends a contract, the card shows "暂无" for it. */
const expectedContracts: LoanContract[] = [
  { scene_type: 'loan', scene_type_cn: '人民币经营性贷款借款合同', url: '' },
  { scene_type: 'trust', scene_type_cn: '受托支付申请书', url: '' },
  { scene_type: 'purpose', scene_type_cn: '贷款用途声明', url: '' },
];

/**
 * Walks through `expectedContracts` rather than the loaded contracts, so the order and the number
 * of rows are fixed. A loaded contract whose `scene_type` is not in that list gets no row. To show
 * a new type, add it there.
 */
function ContractsCard({ contracts }: { contracts: LoanContract[] }) {
  return (
    <View style={local.card}>
      {expectedContracts.map((expected, index) => {
        // Of two contracts of the same type the later one counts.
        const { scene_type_cn, url } =
          contracts.findLast(({ scene_type }) => scene_type === expected.scene_type) ?? expected;
        // An empty `url` turns the row into plain text: no button role, no press, no chevron, and
        // 暂无 instead of 查看. This holds both for the placeholder entry and for a loaded contract
        // that has no address yet.
        return (
          <Touchable
            key={expected.scene_type}
            accessibilityRole={url ? 'button' : undefined}
            disabled={!url}
            onPress={() => url && Page.jump(url)}
            style={[local.line, index > 0 && styles.bt]}
          >
            <Text style={[local.text, styles.fill]}>{scene_type_cn}</Text>
            <Text style={url ? local.link : local.caption}>{url ? '查看' : '暂无'}</Text>
            {!!url && <Glyph name="chevron-right" size={18} color={Theme.GRAY_5} />}
          </Touchable>
        );
      })}
    </View>
  );
}

export const borrowDetailsScene = scene({
  key: 'borrowDetails',
  title: '借款详情',
  screen: BorrowDetailsScreen,
});

/**
 * The connector lines up with the step icons, which are 18 wide: a margin of 8.5 plus half of its
 * width of 1 puts its middle at 9, the middle of the icon. Change the margin together with the
 * icon size in `LoanCard`.
 */
const local = StyleSheet.create({
  content: { gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  card: { padding: Theme.PADDING_LG, borderRadius: 10, backgroundColor: Theme.WHITE },
  head: { alignItems: 'center', gap: 6, paddingBottom: Theme.PADDING_LG },
  outcome: { fontSize: 15, color: Theme.TEXT_COLOR },
  amount: { ...styles.number, fontSize: 30, lineHeight: 40, color: Theme.TEXT_COLOR },
  line: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM, minHeight: 44 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.TEXT_COLOR },
  value: { flexShrink: 1, textAlign: 'right' },
  caption: { fontSize: 13, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  link: { fontSize: 14, color: Theme.PRIMARY_COLOR },
  steps: { ...styles.bt, paddingTop: Theme.PADDING_MD },
  step: { ...styles.layoutRowStartCenter, gap: Theme.PADDING_SM, minHeight: 28 },
  connector: { width: 1, height: 12, marginLeft: 8.5, backgroundColor: Theme.GRAY_4 },
});
