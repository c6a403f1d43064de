import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { QuotaManagementAccount } from '#apps/finance/quotas.ts';
import { TotalBand } from '#apps/finance/TotalBand.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { Glyph, type GlyphName } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { JumpPopup, type JumpPopupRef } from '#components/popups/JumpPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatMoney } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneReturn } from '#shell/router/hooks.tsx';
import { useLoaded } from '#store/hooks.ts';
import { home, manage } from '../store/credit_lines';
import { accountDetailsScene } from './AccountDetailsScreen';
import { amountUsedScene } from './AmountUsedScreen';
import { creditHelpScene } from './CreditHelpScreen';
import { creditManageScene } from './CreditManageScreen';
import { depositPaidScene } from './DepositPaidScreen';

/** Who hasn't applied has nothing to show yet. */
const hasCredit = ({ apply_state }: QuotaManagementAccount) => apply_state !== '0';

/** The credit of the retailer, and of each legal person. */
export function CreditHomeScreen() {
  const asked = { org_code: useLaunch().staff.org.code };
  const summary = useLoaded(home, asked);
  const accounts = useLoaded(manage, asked);
  // Arrears are paid in another mini app.
  useSceneReturn(() => {
    summary.refresh();
    accounts.refresh();
  });
  return (
    <LoadedView store={summary}>
      {({ available_amount, total_amount, arrears_amount }) => (
        <ScrollView style={styles.fullScreen} refreshControl={drawRefresh(summary, accounts)}>
          <TotalBand sums={{ '可用额度(元)': available_amount, '总额度(元)': total_amount }} />
          <Explanations arrears={arrears_amount} reload={summary.refresh} />
          <Entries />
          <LoadedView store={accounts} isEmpty={!accounts.result.length} style={local.waiting}>
            {(all) =>
              all
                .filter(hasCredit)
                .map((account, index) => (
                  <PersonCard
                    key={account.business_credit_account_id ?? `row ${index}`}
                    account={account}
                  />
                ))
            }
          </LoadedView>
        </ScrollView>
      )}
    </LoadedView>
  );
}

function Explanations({ arrears, reload }: { arrears?: number; reload: () => void }) {
  const recovery = useRef<JumpPopupRef>(null);
  const owing = useRef<JumpPopupRef>(null);
  return (
    <View style={local.words}>
      <Word text="额度将要恢复" onPress={() => recovery.current?.show()} />
      {arrears === undefined && (
        <Word text="平台账户余额加载失败，点此重试" isWarning onPress={reload} />
      )}
      {Number(arrears) < 0 && (
        <Word
          text={`已欠费${formatMoney(-arrears!)}`}
          isWarning
          onPress={() => owing.current?.show()}
        />
      )}
      <JumpPopup
        ref={recovery}
        title="“额度将要恢复”是什么意思？"
        content="银行并非每天都做还款结算。在银行结算前，您的还款金额会暂存在银行为您开设的还款账号中。结算时，暂存的金额被扣除，可用额度也随之恢复。"
      />
      <JumpPopup
        ref={owing}
        title="“已欠费”是什么意思？"
        content="当前您的平台账户余额不足，通常是由于您未按订单约定进行还款，账单逾期后借款所需利息已超出了经销商的贴息范围，系统自动从您的平台账户扣费所导致。请及时前往充值，欠费将影响您的后续用款和保证金的退还。"
        confirmText="前往充值"
        confirm={() => owing.current?.hide({ url: '/rn.html?app=RetailerServiceFeeAccounts' })}
      />
    </View>
  );
}

interface WordProps {
  text: string;
  isWarning?: boolean;
  onPress: () => void;
}

const Word = ({ text, isWarning, onPress }: WordProps) => (
  <Press hitSlop={8} onPress={onPress} style={local.word}>
    <Text style={[local.wordText, isWarning && local.warning]}>{text}</Text>
    <Glyph name="help-circle-outline" size={16} color={Theme.GRAY_6} />
  </Press>
);

function Entries() {
  const router = useRouter();
  return (
    <View style={local.entries}>
      <Entry icon="account-cash" text="额度管理" onPress={() => router.open(creditManageScene)} />
      <Entry
        icon="receipt-text-outline"
        text="用款明细"
        onPress={() => router.open(accountDetailsScene)}
      />
      <Entry
        icon="help-circle-outline"
        text="常见问题"
        onPress={() => router.open(creditHelpScene)}
      />
    </View>
  );
}

const Entry = ({ icon, text, onPress }: { icon: GlyphName; text: string; onPress: () => void }) => (
  <Press onPress={onPress} style={local.entry}>
    <Glyph name={icon} size={28} color={Theme.PRIMARY_COLOR} />
    <Text style={local.entryText}>{text}</Text>
  </Press>
);

function PersonCard({ account }: { account: QuotaManagementAccount }) {
  const router = useRouter();
  const { business_credit_account_id: account_id, cust_name, used_amount } = account;
  const { activate_amount, activate_deposit_amount } = account;
  const opening = (open: () => void) => (account_id ? open : undefined);
  return (
    <View style={local.card}>
      <Text style={local.name}>{cust_name}</Text>
      <Row title="可用额度" amount={account.available_amount} />
      <Row
        title="已用额度"
        amount={used_amount}
        onPress={opening(() =>
          router.open(amountUsedScene, { account_id, used_amount, cust_name }),
        )}
      />
      <Row
        title="已缴纳保证金"
        amount={activate_deposit_amount}
        onPress={opening(() =>
          router.open(depositPaidScene, {
            account_id,
            cust_name,
            activate_amount,
            activate_deposit_amount,
          }),
        )}
      />
    </View>
  );
}

function Row({
  title,
  amount,
  onPress,
}: {
  title: string;
  amount: number;
  onPress?: () => void;
}): ReactNode {
  return (
    <Press
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={onPress}
      style={local.row}
    >
      <Text style={local.text}>{title}</Text>
      <Text style={local.amount}>{formatMoney(amount)}</Text>
      {onPress ? (
        <Glyph name="chevron-right" size={20} color={Theme.GRAY_5} />
      ) : (
        <View style={local.noArrow} />
      )}
    </Press>
  );
}

const local = StyleSheet.create({
  words: {
    ...styles.layoutRowSpaceBetweenCenter,
    flexWrap: 'wrap',
    gap: Theme.PADDING_SM,
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    backgroundColor: Theme.WHITE,
  },
  word: { ...styles.layoutRowStartCenter, gap: 4, minHeight: 28 },
  wordText: { fontSize: 13, color: Theme.PARAGRAPH_TEXT_COLOR },
  warning: { color: Theme.DANGER_COLOR },
  entries: { ...styles.bt, flexDirection: 'row', backgroundColor: Theme.WHITE },
  entry: { flex: 1, alignItems: 'center', gap: 6, paddingVertical: Theme.PADDING_LG },
  entryText: { fontSize: 13, color: Theme.TEXT_COLOR },
  waiting: { height: 240 },
  card: {
    margin: Theme.PADDING_MD,
    marginBottom: 0,
    padding: Theme.PADDING_LG,
    paddingBottom: Theme.PADDING_SM,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  name: { marginBottom: 4, fontSize: 16, fontWeight: '600', color: Theme.TEXT_COLOR },
  row: { ...styles.layoutRowStartCenter, minHeight: 44 },
  text: { flex: 1, fontSize: 14, color: Theme.PARAGRAPH_TEXT_COLOR },
  amount: { ...styles.number, fontSize: 15, color: Theme.TEXT_COLOR },
  noArrow: { width: 20 },
});
