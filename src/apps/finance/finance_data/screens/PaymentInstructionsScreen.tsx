import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Press } from '#components/buttons/Press.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { drawRefresh, LoadedView } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatFenPlain, formatLedger } from '#shell/common/money.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { copyText } from '#shell/services/copy_text.ts';
import { WeChatShare } from '#shell/services/wechat_share.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useRepaymentWindow } from '../repayment_window';
import { type LegalPersonRepayment, payExplain, recentPayRecords } from '../store/pay_backs';
import { PaymentRecordForm, type PaymentRecordFormRef } from './PaymentRecordForm';
import { PaymentRecordRow } from './PaymentRecordRow';
import { paymentRecordsScene } from './PaymentRecordsScreen';

interface PaymentInstructionsScreenProps {
  /** The credit account of the legal person. */
  id?: Id;
}

/** Where and how much a legal person has to transfer. */
export function PaymentInstructionsScreen({ id }: PaymentInstructionsScreenProps) {
  const { staff } = useLaunch();
  const form = useRef<PaymentRecordFormRef>(null);
  const [canPay, checkWindow] = useRepaymentWindow();
  const asked = { org_code: staff.org.code };
  const summary = useLoaded(payExplain, asked);
  const recent = useLoaded(recentPayRecords, asked);
  const [share] = useOnce(shareInstructions, '分享失败');
  const reload = () => {
    summary.reload();
    recent.reload();
    checkWindow();
  };
  return (
    <LoadedView store={summary}>
      {({ details }) => {
        const person = details.find((one) => isSameId(one.financial_credit_account_id, id));
        return (
          <ScrollView
            style={styles.fullScreen}
            contentContainerStyle={local.content}
            refreshControl={drawRefresh(summary)}
          >
            {canPay ? (
              <>
                <Text style={local.point}>
                  一、请按还款金额转账汇款到对应的还款账户，
                  <Text style={local.warning}>
                    注意转账汇款前请在当前页面刷新并确认法人对应的还款金额
                  </Text>
                </Text>
                {!!person && (
                  <PersonCard person={person} onSubmit={() => form.current?.show(person)} />
                )}
                <View style={local.buttons}>
                  <Button
                    plain
                    size="small"
                    color={Theme.PRIMARY_COLOR}
                    text="微信分享"
                    disabled={!person}
                    style={styles.fill}
                    onPress={() => person && share(person)}
                  />
                  <Button
                    size="small"
                    color={Theme.PRIMARY_COLOR}
                    text="刷新"
                    style={styles.fill}
                    onPress={reload}
                  />
                </View>
              </>
            ) : (
              <Closed />
            )}
            <Text style={local.point}>
              二、汇款后请提交打款记录
              <Text style={local.warning}>(提交打款记录见上面法人列表)</Text>
              ，待金额复核完毕后等待岚拓侧通知，复核通过后刷新页面即可，并且请检查未还金额是否减少了已打款的金额
            </Text>
            <Text style={local.heading}>最近提交记录：</Text>
            <LoadedView store={recent} style={local.waiting}>
              {({ records }) => <RecentRecords records={records} />}
            </LoadedView>
            <PaymentRecordForm ref={form} />
          </ScrollView>
        );
      }}
    </LoadedView>
  );
}

const Closed = () => (
  <>
    <Text style={local.point}>
      一、<Text style={local.warning}>每天0点至9点为系统出账期，出账期内请勿做还款</Text>
    </Text>
    <View style={local.closed}>
      <Glyph name="timer-sand" size={72} color={Theme.GRAY_5} />
      <Text style={local.text}>0点至9点为系统出账期</Text>
      <Text style={local.text}>请在9点之后再来此页面查看法人需还信息</Text>
    </View>
  </>
);

const plainAmount = (fen?: number) => (fen === undefined ? '-' : formatFenPlain(fen));

interface PersonCardProps {
  person: LegalPersonRepayment;
  onSubmit: () => void;
}

function PersonCard({ person, onSubmit }: PersonCardProps) {
  const { borrower_name, need_repay_amount, account_no, bank_name } = person;
  return (
    <View style={local.card}>
      <View style={local.head}>
        <Text style={local.name}>{borrower_name}</Text>
        <Button
          size="mini"
          color={Theme.PRIMARY_COLOR}
          text="提交打款记录"
          style={local.submit}
          onPress={onSubmit}
        />
      </View>
      <Copied
        label="还款金额："
        text={formatLedger(need_repay_amount, '￥')}
        value={plainAmount(need_repay_amount)}
      />
      <Copied label="账户：" text={account_no} />
      <Copied label="账户银行：" text={bank_name} />
    </View>
  );
}

interface CopiedProps {
  label: string;
  text: string;
  value?: string;
}

const Copied = ({ label, text, value = text }: CopiedProps) => (
  <View style={local.line}>
    <Text style={[local.text, styles.fill]}>
      {label}
      <Text style={local.value}>{text}</Text>
    </Text>
    <Press
      accessibilityLabel={`复制${label.slice(0, -1)}`}
      hitSlop={10}
      onPress={() => copyText(value, '已复制到剪贴板')}
    >
      <Text style={local.link}>复制</Text>
    </Press>
  </View>
);

function shareInstructions(person: LegalPersonRepayment) {
  const text = [
    `需转金额：${plainAmount(person.need_repay_amount)}`,
    `目标账户：${person.borrower_name}`,
    `目标账号：${person.account_no}`,
    `账号银行：${person.bank_name}`,
  ].join('\r\n');
  return WeChatShare.share('session', { type: 'Text', text });
}

function RecentRecords({ records }: { records: Parameters<typeof PaymentRecordRow>[0]['item'][] }) {
  const router = useRouter();
  if (!records.length) return <Text style={local.none}>此法人没有任何提交记录</Text>;
  return (
    <>
      {records.slice(0, 3).map((record, index) => (
        <PaymentRecordRow key={index} item={record} />
      ))}
      {records.length > 3 && (
        <Press onPress={() => router.open(paymentRecordsScene)} style={local.all}>
          <Text style={local.link}>查看全部记录&gt;</Text>
        </Press>
      )}
    </>
  );
}

export const paymentInstructionsScene = scene({
  key: 'detail',
  title: '付款说明',
  screen: PaymentInstructionsScreen,
});

const local = StyleSheet.create({
  content: { paddingVertical: Theme.PADDING_MD },
  point: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    fontSize: 14,
    lineHeight: 22,
    color: Theme.TEXT_COLOR,
  },
  warning: { color: Theme.DANGER_COLOR },
  card: {
    gap: Theme.PADDING_SM,
    marginHorizontal: Theme.PADDING_MD,
    padding: Theme.PADDING_LG,
    borderRadius: 10,
    backgroundColor: Theme.WHITE,
  },
  head: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM },
  name: { flexShrink: 1, fontSize: 18, fontWeight: '600', color: Theme.TEXT_COLOR },
  submit: { paddingHorizontal: Theme.PADDING_SM },
  line: { ...styles.layoutRowSpaceBetweenCenter, gap: Theme.PADDING_SM, minHeight: 28 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  value: { ...styles.number, color: Theme.TEXT_COLOR },
  link: { fontSize: 14, color: Theme.PRIMARY_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  closed: { alignItems: 'center', gap: Theme.PADDING_SM, paddingVertical: 24 },
  heading: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    fontSize: 14,
    fontWeight: '600',
    color: Theme.TEXT_COLOR,
  },
  waiting: { height: 120 },
  none: { padding: Theme.PADDING_LG, textAlign: 'center', color: Theme.CAPTION_TEXT_COLOR },
  all: { ...styles.layoutCenterCenter, height: 44 },
});
