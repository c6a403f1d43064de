import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#components/buttons/Button.tsx';
import { useOnce } from '#components/buttons/use_once.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import { ResultPages } from '#components/loading/ResultPages.tsx';
import { Text } from '#components/text/Text.tsx';
import { BusinessContractApi } from '#features/legal_persons/legal_persons.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { type Launch, useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import type { Scene } from '#shell/router/router.ts';
import { useHere } from '#shell/router/use_here.ts';
import { BackHandler } from '#shell/services/device.ts';
import { Page } from '#shell/services/page.ts';
import { whileLoading } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { ResultDialog } from './ResultDialog';
import { settleEarly, signing } from './signing';

interface PaymentCueProps {
  /** The order that is being paid. */
  id?: Id;
  /** "1": the bank reviews the credit line before anything else is paid. */
  is_annual_verification?: string | number;
  financial_credit_account_id?: Id;
  /** The screen was opened by a link: the mini app closes once the contract is signed. */
  isLinked?: boolean;
}

/** The time that the web page takes to cover the mini app. */
const OPENING_TIME = 2000;

const SETTLEMENT =
  '发起结清后，经销商业务员会与您联系沟通；实际结清工作，需要您归还所有未结清贷款；金融运营专员将联系经销商退还保证金。';

/** Asks a legal person to sign the contract, or to have the credit line reviewed, before a payment. */
function PaymentCueScreen(props: PaymentCueProps) {
  const { staff } = useLaunch();
  const router = useRouter();
  const { financial_credit_account_id } = props;
  const org_code = staff.retailer.code;
  const state = useLoaded(signing, { org_code, phone: staff.phone, financial_credit_account_id });
  return (
    <View style={local.page}>
      <LoadedView store={state}>
        {({ name, isSigned }) => {
          if (!isSigned) return <ContractCue {...props} name={name} />;
          if (String(props.is_annual_verification) === '1') return <ReviewCue {...props} />;
          return <Cue message="您已签署金融合作协议" okText="返回" onOk={router.back} />;
        }}
      </LoadedView>
    </View>
  );
}

interface CueProps {
  message: string;
  /** Stands below the message. */
  link?: { text: string; onPress: () => void };
  okText: string;
  onOk: () => void;
  cancelText?: string;
  cancelButtonType?: 'danger' | 'ghost';
  onCancel?: () => void;
}

const Cue = ({ message, link, ...buttons }: CueProps) => (
  <ResultPages.Success
    icon="alert-circle"
    iconColor="#333"
    renderMessage={() => (
      <View style={local.message}>
        <Text style={local.text}>{message}</Text>
        {link && (
          <Button.Link
            text={link.text}
            style={local.link}
            textStyle={local.linkText}
            onPress={link.onPress}
          />
        )}
      </View>
    )}
    {...buttons}
  />
);

/** Creates the signing and opens its page. `isAsking` is on once the user can tell the result. */
function useSigningPage(addressOf: (signId: Id) => string) {
  const { staff } = useLaunch();
  const [isAsking, setAsking] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const here = useHere();
  const [sign] = useOnce(async () => {
    const { id } = await here(
      whileLoading(() =>
        BusinessContractApi.businessContracts({
          org_code: staff.retailer.code,
          name: staff.nick_name,
          phone: staff.phone,
        }),
      ),
    );
    Page.jump(addressOf(id), () => {
      timer.current = setTimeout(() => setAsking(true), OPENING_TIME);
    });
  }, '操作失败，请稍后重试');
  return { sign, isAsking, setAsking };
}

/** Leads back to the payment of the order. Without an order it closes the mini app. */
function usePaymentAgain(id?: Id) {
  const router = useRouter();
  return () => (id ? router.backTo('smartPayment', { id, back: true }) : BackHandler.exitApp());
}

function ContractCue({ id, isLinked, name }: PaymentCueProps & { name: string }) {
  const { staff } = useLaunch();
  const { phone, retailer } = staff;
  const org_code = retailer.code;
  const payAgain = usePaymentAgain(isLinked ? undefined : id);
  const [isRefusing, setRefusing] = useState(false);
  const { sign, isAsking, setAsking } = useSigningPage((sign_id) => {
    const page = urlAppend('/sign_contract_business', {
      org_code,
      sign_id,
      keepDefaultUA: true,
      showNavBar: true,
      banCrossWalk: true,
    });
    return `/h5-vue-redirect/business_contract.html#${page}`;
  });

  const here = useHere();
  const [preview] = useOnce(async () => {
    const { pdf_path } = await here(whileLoading(() => BusinessContractApi.getContractTemplate()));
    Page.jump(pdf_path);
  }, '获取合同模板失败，请稍后重试');
  const [askResult, isChecking] = useOnce(async () => {
    const { result } = await here(BusinessContractApi.getSignState({ org_code, name, phone }));
    setAsking(false);
    if (result) payAgain();
  }, '查询失败，请稍后重试');
  const [settle, isSettling] = useSaving(settleEarly);
  return (
    <>
      <Cue
        message={`当前法人：${staff.nick_name}，尚未签署金融合作协议，您需要完成合同签署才可以进行付款`}
        link={{ text: '预览合同条款', onPress: preview }}
        okText="去签署"
        onOk={sign}
        cancelText="拒绝"
        cancelButtonType="danger"
        onCancel={() => setRefusing(true)}
      />
      <ResultDialog
        visible={isAsking}
        title="确认签署结果"
        busy={isChecking}
        no={{ text: '未签署完成', onPress: askResult }}
        yes={{ text: '我已签署', onPress: askResult }}
      />
      <ResultDialog
        visible={isRefusing}
        busy={isSettling}
        no={{ text: '取消', onPress: () => setRefusing(false) }}
        yes={{
          text: '确认发起结清',
          danger: true,
          onPress: () => settle({ org_code, owner_name: name, owner_phone: phone }),
        }}
      >
        <Glyph name="alert-circle" size={48} color={Theme.WARNING_COLOR} />
        <Text style={local.text}>{SETTLEMENT}</Text>
      </ResultDialog>
    </>
  );
}

function ReviewCue({ id }: PaymentCueProps) {
  const { nick_name, org } = useLaunch().staff;
  const router = useRouter();
  const payAgain = usePaymentAgain(id);
  const { sign, isAsking } = useSigningPage(() =>
    urlAppend('/api/finance_account_dwm/api/dwm/dwm_credit', {
      org_code: org.code,
      is_annual_verification: true,
      owner_name: nick_name,
      showNavBar: true,
      keepDefaultUA: true,
      banCrossWalk: true,
      web_redirect_url: 'DistributionManagementApp',
    }),
  );
  return (
    <>
      <Cue
        message={`当前法人：${nick_name}，因您额度已享有一年，银行要求进行额度年审，在未完成年审前，将无法支付货款。银行年审会参考您过往金融使用情况进行调额，请您完成操作后留意查收银行短信。`}
        okText="进行年审"
        onOk={sign}
        cancelText="返回"
        cancelButtonType="ghost"
        onCancel={router.back}
      />
      <ResultDialog
        visible={isAsking}
        title="确认年审结果"
        no={{ text: '未完成', onPress: payAgain }}
        yes={{ text: '已完成', onPress: payAgain }}
      />
    </>
  );
}

export const paymentCueScene: Scene<PaymentCueProps> = {
  key: 'cue',
  title: '提示',
  screen: PaymentCueScreen,
  navBarStyle: styles.newNavBarStyle,
};

/** The same scene, which a link may open first. */
export function linkedCueScene({ params }: Launch): Scene<PaymentCueProps> {
  const { initialScene, title, id, is_annual_verification, financial_credit_account_id } = params;
  if (initialScene !== 'cue') return paymentCueScene;
  return {
    ...paymentCueScene,
    initial: true,
    title: title ?? paymentCueScene.title,
    props: { id, is_annual_verification, financial_credit_account_id, isLinked: true },
  };
}

const local = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.WHITE },
  message: { alignSelf: 'stretch', marginTop: Theme.PADDING_LG },
  text: { fontSize: 15, lineHeight: 24, color: Theme.TEXT_COLOR },
  link: { alignSelf: 'flex-end' },
  linkText: { fontSize: 14, color: Theme.PRIMARY_COLOR, textDecorationLine: 'underline' },
});
