/*
 * Takes a guide out of a shop, either to another shop or out of the company, and decides who gets
 * the guide's members. The screen waits for two loads, the guide and the guides of the shop, and
 * only then mounts the form with the candidates worked out from both. The form holds the target
 * shop and one transfer for each group of members. Confirming opens a popup with a summary, and
 * only the popup's own confirm button sends the request.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Field } from '#components/form/Field.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { LoadedView } from '#components/loading/LoadedView.tsx';
import type { Shop } from '#components/picker/ShopPickerModal.tsx';
import { AlertPopup, type AlertPopupRef } from '#components/popups/AlertPopup.tsx';
import { Text } from '#components/text/Text.tsx';
import { Theme } from '#shell/common/theme.ts';
import { useSceneBar } from '#shell/router/hooks.tsx';
import { scene } from '#shell/router/router.ts';
import type { Id } from '#store/answer.ts';
import { useLoaded } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import {
  allGuides,
  guide,
  guideChangeShop,
  guideTurnover,
  type ManagedGuide,
} from '../store/guides';
import { assignMembers, candidatesFor, isTransferComplete, type Transfer } from '../store/transfer';
import { GuideFormPage } from './GuideFormPage';
import { LeaveShopSummary } from './LeaveShopSummary';
import { MemberTransfer } from './MemberTransfer';
import { TargetShopField } from './TargetShopField';

/** Whether the guide changes to another shop, or leaves the company. */
type Kind = 'changeShop' | 'turnover';

interface LeaveShopScreenProps {
  guideId: Id;
  /** The guide's present shop. Its other guides can take over the members. */
  shopId?: Id;
  kind: Kind;
}

/** Moves a guide to another shop or records that a guide leaves, and hands the members over. */
export function LeaveShopScreen({ guideId, shopId, kind }: LeaveShopScreenProps) {
  useSceneBar({ title: kind === 'changeShop' ? '导购换店' : '导购离职' });
  // Called at the top and not inside the callbacks below, because those run only after a load, and
  // React needs its hooks to run in the same order on each render.
  const shopGuides = useLoaded(allGuides, { shopId });
  return (
    <LoadedView store={useLoaded(guide, { id: guideId })}>
      {(leavingGuide) => (
        <LoadedView store={shopGuides}>
          {(guides) => (
            <LeaveShopForm
              guide={leavingGuide}
              kind={kind}
              candidates={candidatesFor(guides, leavingGuide)}
            />
          )}
        </LoadedView>
      )}
    </LoadedView>
  );
}

interface LeaveShopFormProps {
  guide: ManagedGuide;
  kind: Kind;
  candidates: ManagedGuide[];
}

/**
 * Here `guide` is the loaded record, which hides the imported store of the same name.
 */
function LeaveShopForm({ guide, kind, candidates }: LeaveShopFormProps) {
  const confirmation = useRef<AlertPopupRef>(null);
  const isShopChange = kind === 'changeShop';
  const [shop, setShop] = useState<Shop>();
  // Who takes over the guide's new customers (`new_members`) and regular customers (`old_members`).
  const [newMemberTransfer, setNewMemberTransfer] = useState<Transfer>({ policy: 'average' });
  const [oldMemberTransfer, setOldMemberTransfer] = useState<Transfer>({ policy: 'average' });
  // Both hooks run for either kind, since a hook can't depend on a condition. `send` then uses
  // just one of them, and the form counts as saving while either runs.
  const [changeShop, isChangingShop] = useSaving(guideChangeShop);
  const [leave, isLeaving] = useSaving(guideTurnover);
  const { name, phone, shop_name, user_no, new_members, old_members } = guide;

  // The popup holds this function as it was when `confirm` ran. The request is thus built from the
  // same choices that the summary shows.
  const send = () => {
    confirmation.current?.hide();
    // Each group is dealt out separately, starting from the first candidate. With "average",
    // candidates A and B and three regular customers, the customers go to A, B and A. A single new
    // customer goes to A as well. "discard" gives an empty mapping.
    const request = {
      guide,
      mappings: assignMembers(old_members, oldMemberTransfer, candidates),
      new_member_mappings: assignMembers(new_members, newMemberTransfer, candidates),
    };
    // `shop!` relies on `isComplete` below, which stays false for a change of shops until a shop
    // is chosen. Keep the two in step.
    return isShopChange ? changeShop({ ...request, shop: shop! }) : leave(request);
  };
  const confirm = () =>
    confirmation.current?.show({
      title: '请确认一下信息',
      content: (
        <LeaveShopSummary {...{ guide, shop, candidates, newMemberTransfer, oldMemberTransfer }} />
      ),
      cancel: '取消',
      cancelFn: () => confirmation.current?.hide(),
      confirm: '确认',
      confirmFn: send,
    });
  // Complete means a target shop, if the guide changes shops, and a finished transfer for both
  // groups. A leaving guide without members is complete at once. Two regular customers under
  // "average" with no candidates keep the form incomplete.
  return (
    <GuideFormPage
      isComplete={
        (!isShopChange || !!shop) &&
        isTransferComplete(new_members, newMemberTransfer, candidates) &&
        isTransferComplete(old_members, oldMemberTransfer, candidates)
      }
      isSaving={isChangingShop || isLeaving}
      onConfirm={confirm}
    >
      <CellGroup inset>
        <Field label="姓名" readonly value={name} />
        <Field label="手机号" readonly value={phone} />
        <Field label="原门店" readonly value={shop_name} />
        {isShopChange && <TargetShopField guide={guide} shop={shop} onChoose={setShop} />}
        <Field label="工号" readonly value={user_no} />
      </CellGroup>
      <MemberTransfer
        title="经营新客"
        count={new_members.length}
        canStay={isShopChange}
        transfer={newMemberTransfer}
        candidates={candidates}
        onChange={setNewMemberTransfer}
      />
      <MemberTransfer
        title="经营老客"
        count={old_members.length}
        canStay={isShopChange}
        transfer={oldMemberTransfer}
        candidates={candidates}
        onChange={setOldMemberTransfer}
      />
      <Text style={local.note}>如果以上操作无法满足您的需求，请联系后台管理人员处理</Text>
      <AlertPopup ref={confirmation} />
    </GuideFormPage>
  );
}

export const leaveShopScene = scene({ key: 'leaveShop', screen: LeaveShopScreen });

const local = StyleSheet.create({
  note: {
    paddingHorizontal: Theme.PADDING_LG,
    fontSize: 12,
    lineHeight: 18,
    color: Theme.CAPTION_TEXT_COLOR,
  },
});
