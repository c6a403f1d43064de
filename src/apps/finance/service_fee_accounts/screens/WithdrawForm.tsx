/*
 * Asks for the bank account and the amount of a withdrawal in a popup and submits them. The parent
 * calls `show`, which copies the account into state and fills in the default card and the whole
 * available amount, and the user can edit these values. `submit` runs `findMistake` first and
 * either shows the mistake it returns or saves; the callback of the saving hides the popup.
 * Amounts stay in fen, from the parent through the state to the request.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { AmountField } from '#components/form/AmountField.tsx';
import { Field } from '#components/form/Field.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { Popup, type PopupRef } from '#components/popups/Popup.tsx';
import { Text } from '#components/text/Text.tsx';
import { formatPlainMoney } from '#shell/common/money.ts';
import { Regex } from '#shell/common/regex.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { Toast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import { type SettlementCard, withdraw } from '../store/withdrawals';
import { useAccountOwner } from '../use_account_owner';

/** The account from which the user withdraws money. */
interface WithdrawalAccount {
  /** Id of the account. */
  id: Id;
  /** The amount that can be withdrawn, in fen. */
  available: number;
  /** The default bank account for withdrawals. */
  card?: SettlementCard;
}

/**
 * The form is opened by a call, not by a prop. Each call replaces what was typed before, so an
 * abandoned entry doesn't come back.
 */
export interface WithdrawFormRef {
  show(account: WithdrawalAccount): void;
}

/** Enough for the registered names of companies and bank branches. */
const MAX_NAME_LENGTH = 50;

/**
 * Serves as the first state and as the fallback when the account has no card. Empty strings give
 * the fields a defined value from the start.
 */
const noCard: SettlementCard = { account_name: '', bank_branch_name: '', account_no: '' };

export function WithdrawForm({ ref }: { ref: Ref<WithdrawFormRef> }) {
  const owner = useAccountOwner();
  const window = useWindowDimensions();
  const popup = useRef<PopupRef>(null);
  // These first values last until `show` brings the real account.
  const [{ id, available }, setAccount] = useState<WithdrawalAccount>({ id: '', available: 0 });
  const [card, setCard] = useState(noCard);
  // Null stands for an empty field. The field's handler passes null and 0 through and caps larger
  // entries: with 3000 fen available, 5000 becomes 3000.
  const [amount, setAmount] = useState<number | null>(null);
  const [save, isSaving] = useSaving(withdraw, {
    stay: true,
    // Hiding from this callback, not right after the button is pressed, keeps the entries on the
    // screen while the request runs.
    onSaved: () => popup.current?.hide(),
  });
  useImperativeHandle(ref, () => ({
    show(account) {
      // The received bank account has more fields, which aren't sent back.
      const { account_name, bank_branch_name, account_no } = account.card ?? noCard;
      // The state is set in the same call that shows the popup, so the fields hold the new account
      // and not the previous one.
      setAccount(account);
      setCard({ account_name, bank_branch_name, account_no });
      // Suggests withdrawing everything. If that is 0, `findMistake` treats it as a missing
      // amount.
      setAmount(account.available);
      popup.current?.show();
    },
  }));
  async function submit() {
    const mistake = findMistake(card, amount, available);
    if (mistake) return Toast.info(mistake);
    // `amount` can't be null here, since `findMistake` reports null and 0 as a missing amount. The
    // card holds the three fields of the form, and `available` is not sent.
    await save({ ...owner, id, amount: amount!, available, card });
  }
  // A plain function that is called, not a component. A component defined inside the form would be
  // a new type on each render, so React would remount the input and the focus would be lost while
  // typing. `name` picks the shown value and also the key that is replaced in a copy of the card.
  const drawField = (name: keyof SettlementCard, label: string, maxLength?: number) => (
    <Field
      label={<Label text={label} />}
      labelWidth={76}
      placeholder={`请输入${label}`}
      maxLength={maxLength}
      value={card[name]}
      // Removes the spaces from a pasted account number.
      formatter={name === 'account_no' ? Regex.formatCode : undefined}
      onChange={(text) => setCard({ ...card, [name]: text })}
      style={local.field}
    />
  );
  // A press beside the popup doesn't close it, so a stray touch doesn't discard the entries. While
  // the request runs, the back key and the cancel button are switched off too. The height is
  // capped at 80% of the window, and the content scrolls beyond that.
  return (
    <Popup
      ref={popup}
      position="center"
      round
      closeOnPressOverlay={false}
      closeOnBackKey={!isSaving}
      style={[local.box, { width: window.width * 0.9 }]}
    >
      <ScrollView contentContainerStyle={local.content} style={{ maxHeight: window.height * 0.8 }}>
        <Text style={local.text}>
          您的提现申请将在后台核账完一个工作日后到账（请注意提现的收款账户需为对公账户），如账户有误或长时间未到帐，请及时与岚拓工作人员联系处理。
        </Text>
        {drawField('account_name', '账户名', MAX_NAME_LENGTH)}
        {drawField('account_no', '账号')}
        {drawField('bank_branch_name', '开户行', MAX_NAME_LENGTH)}
        <Text style={local.tip}>当前可提现余额为{formatPlainMoney(available)}元</Text>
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
            loading={isSaving}
            loadingText="正在提交..."
            style={isSaving ? local.running : styles.fill}
            onPress={submit}
          />
          <Button
            text="取消"
            disabled={isSaving}
            style={styles.fill}
            onPress={() => popup.current?.hide()}
          />
        </View>
      </ScrollView>
    </Popup>
  );
}

/**
 * Returns the message for the first mistake, or null if the form can be sent. The checks follow
 * the order of the fields on the screen, so the user is led from top to bottom.
 */
function findMistake(card: SettlementCard, amount: number | null, available: number) {
  if (!card.account_name) return '请输入收款账户名';
  // A shorter name is a person's. Money goes only to accounts of companies.
  if (card.account_name.length < 5) return '收款账户要求为对公账户';
  if (!card.account_no) return '请输入收款账号';
  if (!card.bank_branch_name) return '请输入开户行';
  // Catches both null and 0, which leaves a real number for the comparison below. With 3000
  // available, 3000 passes and 3001 is refused.
  if (!amount) return '请输入提现金额';
  // A second check: the field already lowers a larger amount.
  return amount > available ? '余额不足' : null;
}

/**
 * The star marks a required field. The four fields of the form carry it, and `findMistake` insists
 * on the same four.
 */
const Label = ({ text }: { text: string }) => (
  <Text style={local.label}>
    {text}
    <Text style={local.star}>*</Text>
  </Text>
);

/**
 * `field` removes the side padding because the content already has its own. `unit` and `label`
 * share a line height, which keeps the currency unit level with the label of the amount.
 */
const local = StyleSheet.create({
  box: { height: 'auto' },
  content: { padding: Theme.PADDING_LG },
  text: { fontSize: 13, lineHeight: 20, color: Theme.PARAGRAPH_TEXT_COLOR },
  field: { paddingHorizontal: 0 },
  unit: { lineHeight: Theme.CELL_LINE_HEIGHT },
  label: { fontSize: 14, lineHeight: Theme.CELL_LINE_HEIGHT, color: Theme.TEXT_COLOR },
  star: { color: Theme.DANGER_COLOR },
  tip: { marginTop: Theme.PADDING_MD, fontSize: 13, color: Theme.CAPTION_TEXT_COLOR },
  // Grows with its content: on a small phone, the longer text and the spinner need more than half the width.
  running: { minWidth: '48%', paddingHorizontal: 4 },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, marginTop: Theme.PADDING_LG },
});
