/*
 * Turns one account id into payment instructions, with the retailer's newest records and the
 * report form on the same page. The unpaid summary drives the page: once loaded, it is searched
 * for the person with the given account id, while the recent records load separately further down.
 * `useRepaymentWindow` decides whether the transfer step or a waiting notice appears. Reporting
 * goes through a ref: the card's button hands the person to the form, and a successful save there
 * has both loads run again, since `createPayRecord` lists them under `reloads`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { Touchable } from '#components/buttons/Touchable.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { ScrollView } from '#components/list/ScrollView.tsx';
import { LoadedView, pullToRefresh } from '#components/loading/LoadedView.tsx';
import { Text } from '#components/text/Text.tsx';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { type Id, isSameId } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useRepaymentWindow } from '../repayment_window';
import {
  type LegalPersonRepayment,
  type PaymentRecord,
  recentPayRecords,
  unpaidRepayments,
} from '../store/pay_backs';
import { PaymentRecordForm, type PaymentRecordFormRef } from './PaymentRecordForm';
import { PaymentRecordRow } from './PaymentRecordRow';
import { paymentRecordsScene } from './PaymentRecordsScreen';
import { RepaymentCard, shareInstructions } from './RepaymentCard';

/**
 * The list of unpaid amounts passes this id when it opens the scene. It is optional, just like the
 * account id in a row of the summary.
 */
interface PaymentInstructionsScreenProps {
  /** Id of the legal person's credit account. */
  id?: Id;
}

/** Tells where and how much a legal person has to transfer. Afterwards, the user reports the transfer here. */
export function PaymentInstructionsScreen({ id }: PaymentInstructionsScreenProps) {
  const { staff } = useLaunch();
  // The form stays mounted at the end of the scroll view and is opened by calling `show(person)`
  // on this ref, so this screen needs no state of its own for "form is open".
  const form = useRef<PaymentRecordFormRef>(null);
  const [canPay, checkTime] = useRepaymentWindow();
  // Both loads ask by retailer and not by person. The person is picked out of the summary later,
  // and the recent records are those of the whole retailer.
  const query = { org_code: staff.org.code };
  const summary = useLoaded(unpaidRepayments, query);
  const recent = useLoaded(recentPayRecords, query);
  // Refreshes the three independent sources of this page together: the amounts, the records and
  // the check of the repayment hours. The last one belongs to neither store, so reloading the
  // stores alone would leave `canPay` to its own timing.
  const reload = () => {
    summary.reload();
    recent.reload();
    checkTime();
  };
  return (
    <LoadedView store={summary}>
      {({ details }) => {
        // Without a row for this account, `person` is undefined. The transfer step then drops the
        // card and disables sharing, and `onReport` does nothing because of its `person &&` guard.
        const person = details.find((one) => isSameId(one.financial_credit_account_id, id));
        return (
          <ScrollView
            style={styles.fullScreen}
            contentContainerStyle={local.content}
            refreshControl={pullToRefresh(summary)}
          >
            {canPay ? (
              <TransferStep
                person={person}
                onReport={() => person && form.current?.show(person)}
                onReload={reload}
              />
            ) : (
              <BillingHoursNotice />
            )}
            <Text style={local.step}>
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

/**
 * The step gets its data and callbacks from the screen, so it holds no store and no form ref
 * itself.
 */
interface TransferStepProps {
  /**
   * Undefined when the summary has no row for the account. The instruction text and the refresh
   * button are still drawn then.
   */
  person?: LegalPersonRepayment;
  /** Opens the form to report the transfer. */
  onReport: () => void;
  /**
   * Has to renew the amounts, because the text above the card tells the user to refresh and
   * confirm the amount before transferring.
   */
  onReload: () => void;
}

/**
 * Drawn while `canPay` holds. The card appears for a found person, whereas the refresh button
 * stays usable without one, so the user can try to load the row again.
 */
function TransferStep({ person, onReport, onReload }: TransferStepProps) {
  // The hook wraps `shareInstructions` together with the text for a failed share. Just the first
  // element of its result, the wrapped function, is used here.
  const [share] = useAsyncAction(shareInstructions, '分享失败');
  return (
    <>
      <Text style={local.step}>
        一、请按还款金额转账汇款到对应的还款账户，
        <Text style={local.warning}>注意转账汇款前请在当前页面刷新并确认法人对应的还款金额</Text>
      </Text>
      {!!person && <RepaymentCard person={person} onReport={onReport} />}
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
          onPress={onReload}
        />
      </View>
    </>
  );
}

/**
 * Replaces the whole transfer step, so the card, sharing and the refresh button are gone with it.
 * The records and the mounted form below are outside this choice and stay.
 */
const BillingHoursNotice = () => (
  <>
    <Text style={local.step}>
      一、<Text style={local.warning}>每天0点至9点为系统出账期，出账期内请勿做还款</Text>
    </Text>
    <View style={local.notice}>
      <Glyph name="timer-sand" size={72} color={Theme.GRAY_5} />
      <Text style={local.text}>0点至9点为系统出账期</Text>
      <Text style={local.text}>请在9点之后再来此页面查看法人需还信息</Text>
    </View>
  </>
);

/**
 * Draws a preview of at most three rows in the order of the answer. The link to the full list
 * depends on the same limit.
 */
function RecentRecords({ records }: { records: PaymentRecord[] }) {
  // The hook has to run before the early return below, because React needs the same hooks in the
  // same order on each render.
  const router = useRouter();
  if (!records.length) return <Text style={local.none}>此法人没有任何提交记录</Text>;
  // With exactly 3 records there are three rows and no link, as nothing is hidden. With 4, the
  // first three are drawn and the link leads to the rest.
  return (
    <>
      {records.slice(0, 3).map((record, index) => (
        <PaymentRecordRow key={index} item={record} />
      ))}
      {records.length > 3 && (
        <Touchable onPress={() => router.open(paymentRecordsScene)} style={local.all}>
          <Text style={local.link}>查看全部记录&gt;</Text>
        </Touchable>
      )}
    </>
  );
}

/**
 * `router.open` is called with this scene and `{ id }`, which matches the props of the screen.
 * Renaming the prop means changing that call too.
 */
export const paymentInstructionsScene = scene({
  key: 'detail',
  title: '付款说明',
  screen: PaymentInstructionsScreen,
});

/**
 * `warning` sets just a colour because it is used on text nested in `step` text, which passes on
 * its font size and line height.
 */
const local = StyleSheet.create({
  content: { paddingVertical: Theme.PADDING_MD },
  step: {
    paddingHorizontal: Theme.PADDING_LG,
    paddingVertical: Theme.PADDING_SM,
    fontSize: 14,
    lineHeight: 22,
    color: Theme.TEXT_COLOR,
  },
  warning: { color: Theme.DANGER_COLOR },
  text: { fontSize: 14, lineHeight: 20, color: Theme.CAPTION_TEXT_COLOR },
  link: { fontSize: 14, color: Theme.PRIMARY_COLOR },
  buttons: { flexDirection: 'row', gap: Theme.PADDING_MD, padding: Theme.PADDING_MD },
  notice: { alignItems: 'center', gap: Theme.PADDING_SM, paddingVertical: 24 },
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
