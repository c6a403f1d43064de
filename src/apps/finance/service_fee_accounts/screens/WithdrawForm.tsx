import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { AmountField } from '#components/form/AmountField.tsx';
import { Field } from '#components/form/Field.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatLedger, formatMoney } from '#shell/common/money.ts';
import { noop } from '#shell/common/noop.ts';
import { questionAbout } from '#shell/common/question_about.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useRest } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import { findAvailable, type SettlementCard, withdraw } from '../store/withdrawals';
import { useAccountOwner } from '../use_account_owner';

interface Opening {
  /** The account. */
  id: Id;
  /** Where it usually pays out to. */
  card?: SettlementCard;
  /** What can be withdrawn, in fen. */
  available: number;
}

export interface WithdrawFormRef {
  show(opening: Opening): void;
}

/** Companies and bank branches go by their registered names. */
const LONGEST_NAME = 50;

const noCard: SettlementCard = { account_name: '', bank_branch_name: '', account_no: '' };

interface WithdrawFormProps {
  ref: Ref<WithdrawFormRef>;
  /** The balance isn't any more what the form was opened with. */
  onOutdated: () => void;
}

/** Asks for money to be paid out. */
export function WithdrawForm({ ref, onOutdated }: WithdrawFormProps) {
  const owner = useAccountOwner();
  const window = useWindowDimensions();
  const popup = useRef<PopupRef>(null);
  const [opening, setOpening] = useState<Opening>({ id: '', available: 0 });
  const { id } = opening;
  const [available, setAvailable] = useState(0);
  /** What can be withdrawn, as the user was told last. */
  const told = useRef(0);
  const [card, setCard] = useState(noCard);
  /** The card outlives a cancelled form. */
  const [isTyped, setTyped] = useState(false);
  const [amount, setAmount] = useState<number | null>(null);
  const [save, isSaving] = useSaving(withdraw, { stay: true });
  useImperativeHandle(ref, () => ({
    show(next) {
      const { account_name, bank_branch_name, account_no } = next.card ?? noCard;
      setOpening(next);
      if (!isTyped || next.id !== id) {
        setTyped(false);
        setCard({ account_name, bank_branch_name, account_no });
      }
      setAvailable(next.available);
      told.current = next.available;
      setAmount(next.available);
      popup.current?.show();
    },
  }));
  async function readAvailable() {
    const now = await findAvailable(owner);
    setAvailable(now);
    return now;
  }
  /** Whether he still wants it, with `now` to withdraw from. */
  async function isAgreed(wanted: number, now: number): Promise<boolean> {
    const known = told.current;
    const [before, present, left] = [known, now, now - wanted].map((fen) => formatMoney(fen));
    const change = now === known ? '' : `可提现余额刚刚由${before}变为${present}。\n`;
    if (change) onOutdated();
    told.current = now;
    if (wanted > now) {
      await Notification.alert({ message: `${change}余额不足，请修改提现金额`, okText: '确认' });
      return false;
    }
    const message = questionAbout(
      `${change}提现${formatMoney(wanted)}后，可提现余额还剩${left}。确定提现吗？`,
      `收款账户：${card.account_name}`,
      `账号尾号${card.account_no.slice(-4)}`,
    );
    return Notification.confirm({ message, okText: '确定提现' });
  }
  const [submit, isBusy] = useOnce(async () => {
    const fault = faultOf(card, amount, available);
    if (fault) return Toast.info(fault);
    const wanted = amount!;
    while (true) {
      const now = await readAvailable();
      if (!(await isAgreed(wanted, now))) return;
      const ending = await save({ ...owner, id, amount: wanted, card, known: now });
      if (ending && !ending.error) {
        setTyped(false);
        return popup.current?.hide();
      }
      // A colleague has withdrawn while the question stood there: it is asked anew.
      if (!ending?.error?.isOutdated) break;
    }
    // A colleague may have been faster: what was typed stays.
    await readAvailable().catch(noop);
  });
  useRest(isBusy);
  const field = (name: keyof SettlementCard, label: string, maxLength?: number) => (
    <Field
      label={<Label text={label} />}
      labelWidth={76}
      placeholder={`请输入${label}`}
      maxLength={maxLength}
      value={card[name]}
      // Copied from a chat it comes in groups of four, and the bank knows no such account.
      formatter={name === 'account_no' ? Regex.formatCode : undefined}
      onChange={(text) => {
        setTyped(true);
        setCard({ ...card, [name]: text });
      }}
      style={local.field}
    />
  );
  return (
    <Popup
      ref={popup}
      position="center"
      round
      closeOnPressOverlay={false}
      closeOnBackKey={!isBusy}
      style={[local.box, { width: window.width * 0.9 }]}
    >
      <ScrollView contentContainerStyle={local.content} style={{ maxHeight: window.height * 0.8 }}>
        <Text style={local.text}>
          您的提现申请将在后台核账完一个工作日后到账（请注意提现的收款账户需为对公账户），如账户有误或长时间未到帐，请及时与岚拓工作人员联系处理。
        </Text>
        {field('account_name', '账户名', LONGEST_NAME)}
        {field('account_no', '账号')}
        {field('bank_branch_name', '开户行', LONGEST_NAME)}
        <Text style={local.tip}>当前可提现余额为{formatLedger(available)}元</Text>
        <AmountField
          label={<Label text="提现金额" />}
          labelWidth={76}
          placeholder="请输入提现金额"
          value={amount}
          onChange={(fen) => setAmount(fen && Math.min(fen, available))}
          rightIcon={<Text style={[local.text, local.unit]}>元</Text>}
          style={local.field}
        />
        <View style={local.buttons}>
          <Button
            type="primary"
            text="确定"
            loading={isBusy}
            loadingText={isSaving ? '正在提交...' : '正在核对...'}
            style={isBusy ? local.running : styles.fill}
            onPress={submit}
          />
          <Button
            text="取消"
            disabled={isBusy}
            style={styles.fill}
            onPress={() => popup.current?.hide()}
          />
        </View>
      </ScrollView>
    </Popup>
  );
}

function faultOf(card: SettlementCard, amount: number | null, available: number) {
  if (!card.account_name) return '请输入收款账户名';
  if (card.account_name.length < 5) return '收款账户要求为对公账户';
  if (!card.account_no) return '请输入收款账号';
  if (!card.bank_branch_name) return '请输入开户行';
  if (!amount) return '请输入提现金额';
  return amount > available ? '余额不足' : null;
}

const Label = ({ text }: { text: string }) => (
  <Text style={local.label}>
    {text}
    <Text style={local.star}>*</Text>
  </Text>
);

const local = StyleSheet.create({
  box: { height: 'auto' },
  content: { padding: Theme.PADDING_LG },
  text: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  field: { paddingHorizontal: 0 },
  unit: { lineHeight: Theme.CELL_LINE_HEIGHT },
  label: { fontSize: 14, lineHeight: Theme.CELL_LINE_HEIGHT, color: Theme.TEXT_COLOR },
  star: { color: Theme.DANGER_COLOR },
  tip: { marginTop: Theme.PADDING_MD, fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  // As wide as its text beside the spinner: half a small phone has no room for it.
  running: { minWidth: '48%', paddingHorizontal: 4 },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, marginTop: Theme.PADDING_LG },
});
