/*
 * Tells the user that the finance contract must be signed before paying, and leads through signing
 * or refusing. Signing opens a page built from a sign id. When the user is then asked for the
 * result, either answer merely starts a query to the back-end, and only a positive reply returns
 * to the payments. Refusing opens a second dialog, which can start an early settlement. Each
 * dialog has its own flag, one from useSigningPage and one kept here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Glyph } from '#components/icon/Glyph.tsx';
import { Text } from '#components/text/Text.tsx';
import { BusinessContractApi } from '#features/legal_persons/legal_persons.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { Page } from '#shell/services/page.ts';
import { withLoadingToast } from '#shell/services/toast.ts';
import type { Id } from '#store/answer.ts';
import { useSaving } from '#store/use_saving.ts';
import { Cue } from './Cue';
import { QuestionDialog } from './QuestionDialog';
import { settleEarly } from './signing';
import { useReturnToPayments, useSigningPage } from './use_signing_page';

const SETTLEMENT_NOTE =
  '发起结清后，经销商业务员会与您联系沟通；实际结清工作，需要您归还所有未结清贷款；金融运营专员将联系经销商退还保证金。';

interface ContractCueProps {
  /** Id of the order to pay afterwards. Without an order the mini app closes once the contract is signed. */
  id?: Id;
  /** The user's name as a legal person of the retailer. */
  name: string;
}

/** Asks the user to sign the finance contract. A user who refuses can end the cooperation. */
export function ContractCue({ id, name }: ContractCueProps) {
  const { staff } = useLaunch();
  const { phone, retailer } = staff;
  // The code of the retailer, not of `staff.org`. The signing page, the query for the result and
  // the settlement all use it.
  const org_code = retailer.code;
  const returnToPayments = useReturnToPayments(id);
  const [isRefusing, setRefusing] = useState(false);
  const { sign, asksUserForResult, setAsksUserForResult } = useSigningPage((sign_id) => {
    const page = urlAppend('/sign_contract_business', {
      org_code,
      sign_id,
      keepDefaultUA: true,
      showNavBar: true,
      banCrossWalk: true,
    });
    // The path and its parameters follow the "#", so they form the fragment of
    // business_contract.html and not its query string.
    return `/h5-vue-redirect/business_contract.html#${page}`;
  });

  const ifStillHere = useStillHere();
  const [preview] = useAsyncAction(async () => {
    const { pdf_path } = await ifStillHere(
      withLoadingToast(() => BusinessContractApi.getContractTemplate()),
    );
    Page.jump(pdf_path);
  }, '获取合同模板失败，请稍后重试');
  const [checkSigning, isChecking] = useAsyncAction(async () => {
    const { result } = await ifStillHere(
      BusinessContractApi.getSignState({ org_code, name, phone }),
    );
    // Closes the question before looking at the result, so a user whose contract is still unsigned
    // is back at the cue and can sign again. If the query fails, this line isn't reached and the
    // question stays open for another try.
    setAsksUserForResult(false);
    if (result) returnToPayments();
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
      {/* Whatever the user answers, only the back-end knows whether the contract is signed. */}
      <QuestionDialog
        visible={asksUserForResult}
        title="确认签署结果"
        busy={isChecking}
        no={{ text: '未签署完成', onPress: checkSigning }}
        yes={{ text: '我已签署', onPress: checkSigning }}
      />
      <QuestionDialog
        visible={isRefusing}
        busy={isSettling}
        no={{ text: '取消', onPress: () => setRefusing(false) }}
        yes={{
          text: '确认发起结清',
          danger: true,
          // Sends `name`, the user's name as a legal person, as the owner, whereas the message of
          // the cue shows the nickname of the staff member.
          onPress: () => settle({ org_code, owner_name: name, owner_phone: phone }),
        }}
      >
        <Glyph name="alert-circle" size={48} color={Theme.WARNING_COLOR} />
        <Text style={local.text}>{SETTLEMENT_NOTE}</Text>
      </QuestionDialog>
    </>
  );
}

const local = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 24, color: Theme.TEXT_COLOR },
});
