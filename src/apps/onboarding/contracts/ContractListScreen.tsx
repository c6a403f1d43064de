/*
 * Shows the contracts that are in force or wait to be signed, and takes the user to where each can
 * be signed or read. A press on a row runs `signOrShow`, which picks the way by `offline`, `state`
 * and `type`: a toast, the scanned pages, the preview, or one of three ways to sign. The way
 * through the web page also starts a question, and answering it loads the list again. The list,
 * the popups and the viewer for scans are drawn side by side, and the handlers reach the popups
 * through refs.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lightBar } from '#components/bars/light_bar.tsx';
import { Button } from '#components/buttons/Button.tsx';
import { useAsyncAction } from '#components/buttons/use_async_action.ts';
import { Tag } from '#components/layout/Tag.tsx';
import { SimplePagedList } from '#components/list/SimplePagedList.tsx';
import { ImageShow } from '#components/picture/ImageShow.tsx';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import {
  DownloadAppPopup,
  type DownloadAppPopupRef,
} from '#features/legal_persons/DownloadAppPopup.tsx';
import {
  alertCooperationEnds,
  BusinessContractApi,
} from '#features/legal_persons/legal_persons.ts';
import { openPartnerContractForm } from '#features/legal_persons/partner_contract.ts';
import { styles } from '#shell/common/styles.ts';
import { Theme } from '#shell/common/theme.ts';
import { urlAppend } from '#shell/common/url.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter, useSceneBar, useSceneReturn } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import { useStillHere } from '#shell/router/use_still_here.ts';
import { pictureAddress } from '#shell/services/content.ts';
import { Page } from '#shell/services/page.ts';
import { Toast, withLoadingToast } from '#shell/services/toast.ts';
import { useLoaded } from '#store/hooks.ts';
import { ContractCard } from './ContractCard';
import { contractHistoryScene } from './ContractHistoryScreen';
import { type ContractRecord, contracts } from './contracts';
import { NoContracts } from './NoContracts';

/**
 * Each state but 0 counts as signed on this screen, so a contract with an unfamiliar state can be
 * read but not signed.
 */
const isUnsigned = ({ state }: ContractRecord) => state === 0;

/** The retailer's contracts. The type of a contract decides where it is signed. */
function ContractListScreen() {
  const { staff, contentHost } = useLaunch();
  const { code } = staff.org;
  const router = useRouter();
  useSceneBar({
    right: (
      <Button.Link
        size="small"
        text="查看历史"
        style={local.history}
        textStyle={lightBar.titleStyle}
        onPress={() => router.open(contractHistoryScene)}
      />
    ),
  });
  const store = useLoaded(contracts, { org_code: code });
  useSceneReturn(store.refreshInPlace);
  // Doubles as the switch for the viewer: it is mounted only while there are pages, and closing it
  // means emptying the list.
  const [scannedPages, setScannedPages] = useState<{ url: string }[]>([]);
  const closeScannedPages = () => setScannedPages([]);
  const downloadPopup = useRef<DownloadAppPopupRef>(null);
  const signedQuestion = useSignedQuestion(store.reload);

  const ifStillHere = useStillHere();
  const signBusiness = async ({ owner_name: name, owner_phone: phone }: ContractRecord) => {
    // The user may go back while the answer is under way. `ifStillHere` keeps the steps below from
    // running then, or a page would open over whatever they went to.
    const { state: hasAskedToEnd } = await ifStillHere(
      withLoadingToast(() =>
        BusinessContractApi.getOwnerSettleState({ org_code: code, name, phone }),
      ),
    );
    // Asked before the phones are compared, so that even the legal person can't go on to sign once
    // the end of the cooperation was requested.
    if (hasAskedToEnd) {
      alertCooperationEnds(name);
    } else if (phone !== staff.phone) {
      // Only the legal person can sign, in their own app.
      downloadPopup.current?.show({ nick_name: name, phone });
    } else {
      // The scene "cue" asks the user to sign.
      Page.jump('/rn.html?app=DistributionManagementApp&initialScene=cue');
    }
  };
  // The code goes into the address of the form, so without it there is nothing to open.
  const signWithPartner = ({ partner_code }: ContractRecord) => {
    if (!partner_code) return Toast.info('暂无服务商信息，请联系服务商');
    openPartnerContractForm(partner_code);
  };
  const signOnPage = ({ id }: ContractRecord) => {
    // The parameters belong to the route behind the `#`, as in
    // `#/sign_contract?owner_type=retailer&owner_id=hebei001&id=7`. A browser doesn't send that
    // part to the server: the page itself has to read it.
    const page = urlAppend('/sign_contract', {
      owner_type: 'retailer',
      owner_id: code,
      id,
      showNavBar: true,
      banCrossWalk: true,
      keepDefaultUA: true,
    });
    Page.jump(`/h5-vue-redirect/business_contract.html#${page}`, signedQuestion.askSoon);
  };
  const showContract = ({ offline, offline_contract_url: scans, preview_url }: ContractRecord) => {
    // A contract with `offline` true doesn't get here, as `signOrShow` has answered it with a
    // toast. What is left to tell apart is false from missing, so a check for a falsy value would
    // be wrong: it would show scans for a contract signed in the app.
    const isShownAsScans = offline === undefined && scans.length > 0;
    if (isShownAsScans) {
      setScannedPages(scans.map((id) => ({ url: pictureAddress(id, contentHost) })));
    } else {
      Page.jump(preview_url);
    }
  };
  // The order decides. Paper comes first and so stops signed contracts too: `offline` true with
  // `state` 1 gives the toast, not the preview. Signed ones are then shown whatever their type,
  // and only unsigned ones go by type, with the web page for each type not named here. The promise
  // of `signBusiness` has to be returned, or its failure wouldn't reach `useAsyncAction` and its
  // message.
  const [signOrShow] = useAsyncAction(async (contract: ContractRecord) => {
    if (contract.offline) return Toast.info('电子合同为纸质，不支持电子签署', 1);
    if (!isUnsigned(contract)) return showContract(contract);
    if (contract.type === 'business') return signBusiness(contract);
    if (contract.type === 'partner_business') return signWithPartner(contract);
    signOnPage(contract);
  }, '获取支付信息失败，请稍后重试');

  // Stays the same function as long as `signOrShow` does, so that opening the viewer, which
  // renders the screen again, doesn't hand the list a new `itemView`.
  const drawRow = useCallback(
    ({ item }: { item: ContractRecord }) => <ContractRow contract={item} onPress={signOrShow} />,
    [signOrShow],
  );
  return (
    <View style={styles.fullScreen}>
      <SimplePagedList store={store} itemView={drawRow} empty={<NoContracts />} />
      <DownloadAppPopup ref={downloadPopup} />
      <AlertPopup ref={signedQuestion.popup} />
      {scannedPages.length > 0 && (
        <ImageShow images={scannedPages} visibleImgView={closeScannedPages} />
      )}
    </View>
  );
}

/** Asks whether the contract was signed. The question waits behind the page for signing until the user comes back. */
function useSignedQuestion(reload: () => void) {
  const popup = useRef<AlertPopupRef>(null);
  // In a ref, since a change of it needs no render and the clean-up must find the latest timer.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Who leaves within the second isn't asked any more. Clearing an undefined timer does nothing.
  useEffect(() => () => clearTimeout(timer.current), []);
  // Serves both buttons, because the user's word decides nothing: whether the contract is signed
  // comes from the `state` that is loaded anew.
  const closeAndReload = () => {
    reload();
    popup.current?.hide();
  };
  const ask = () =>
    popup.current?.show({
      content: '请确认签约是否完成',
      cancel: '取消',
      confirm: '已完成签署',
      cancelFn: closeAndReload,
      confirmFn: closeAndReload,
    });
  return {
    popup,
    /** Called when the page for signing has opened. Asks a second later. */
    askSoon() {
      timer.current = setTimeout(ask, 1000);
    },
  };
}

interface ContractRowProps {
  contract: ContractRecord;
  /**
   * Gets the contract, so that one handler serves all the rows.
   */
  onPress: (contract: ContractRecord) => void;
}

function ContractRow({ contract, onPress }: ContractRowProps) {
  const isSigned = !isUnsigned(contract);
  // The second party is read from another field for a "business" contract, and only such a
  // contract names a third. Elsewhere `isBusiness && …` yields `false`, which makes the card leave
  // out the line, just as `isSigned && …` does with the time of completion.
  const isBusiness = contract.type === 'business';
  return (
    <ContractCard
      contract={contract}
      tags={
        isSigned ? (
          <>
            <Tag type="success">已签署</Tag>
            <Tag type="success">已生效</Tag>
          </>
        ) : (
          <Tag color={Theme.DANGER_COLOR}>未签署</Tag>
        )
      }
      facts={[
        ['完成时间', isSigned && contract.sign_at],
        ['甲方', contract.one_signer_owner_name],
        ['乙方', isBusiness ? contract.another_signer_name : contract.another_signer_owner_name],
        ['丙方', isBusiness && contract.third_signer_owner_name],
      ]}
      buttonText={isSigned ? '查看合同' : '去签署'}
      onPress={() => onPress(contract)}
    />
  );
}

export const contractListScene = scene({
  key: 'list',
  title: '签约管理',
  screen: ContractListScreen,
  ...lightBar,
});

const local = StyleSheet.create({ history: { marginRight: Theme.PADDING_SM } });
