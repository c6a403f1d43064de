/*
 * Gathers what a new PLUS membership needs and sends it. The customer comes in as a prop, while
 * the plan, shop and referrer come from the `plusMemberOpen` slice, with defaults for the shop and
 * the guide. Together they form one `opening` object, which decides whether the button is enabled
 * and from which the request is built. Correcting the customer and choosing the referrer happen in
 * scenes of their own, which dispatch their outcome when the user confirms.
 */
import { StyleSheet, View } from 'react-native';
import { Cell } from '#components/layout/Cell.tsx';
import { CellGroup } from '#components/layout/CellGroup.tsx';
import { Price } from '#components/text/Price.tsx';
import { scope } from '#features/own_shops/scope.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Toast } from '#shell/services/toast.ts';
import { useLoaded, useSlice } from '#store/hooks.ts';
import { useSaving } from '#store/use_saving.ts';
import { defaultGuide, plusMemberConfigs, plusMemberOpen } from '../store/customer';
import {
  canOpen,
  missingDetail,
  type Opening,
  openParams,
  openPlus,
  updateMember,
  upgradeParams,
} from '../store/opening';
import { chosenPlan } from '../store/plans';
import type { MemberByPhone } from '../store/records';
import { CustomerCard } from './CustomerCard';
import { FormButton } from './FormButton';
import { memberDetailScene } from './MemberDetailForm';
import { PlanChoice } from './PlanChoice';
import { referrerChoiceScene } from './ReferrerChoice';

/** Chooses the plan, the shop and the referrer, and opens PLUS. */
export function OpeningForm({ customer }: { customer: MemberByPhone }) {
  const router = useRouter();
  const { selectedConfig } = useSlice({ plusMemberOpen });
  const plans = useLoaded(plusMemberConfigs, {});
  const plan = chosenPlan(plans.result, selectedConfig);
  const { shop, guide, referrer } = useReferral();
  const opening = { customer, plan, shop, referrer };
  const [open, isOpening] = useOpening(opening);

  // An offline customer differs in three ways: the card gets an edit button, the main button has
  // another text, and an upgrade request goes out before PLUS is opened.
  const isOffline = customer.channel === 'offline';
  // Both the shop cell and the referrer cell open this scene. It gets the defaults as well, so it
  // starts with the same shop and guide as this form.
  const chooseReferrer = () =>
    router.open(referrerChoiceScene, { params: { shop, guide, customer } });
  return (
    <View style={local.form}>
      <CustomerCard
        customer={customer}
        onEdit={isOffline ? () => router.open(memberDetailScene) : undefined}
      />
      <PlanChoice plans={plans} chosen={plan} />
      <CellGroup inset>
        <Cell
          title="门店"
          value={shop?.nickname || shop?.name || '选择推荐门店'}
          valueTextStyle={local.link}
          isLink
          onPress={chooseReferrer}
        />
        <Cell
          title="推荐人"
          value={referrer?.name || '选择推荐人'}
          valueTextStyle={local.link}
          isLink
          onPress={chooseReferrer}
        />
        <Cell title="代开期限" value={plan?.deadlineName} />
        <Cell
          title="代开金额"
          value={<Price value={plan?.open_fee ? plan.open_fee / 100 : '--'} />}
        />
      </CellGroup>
      <View style={local.foot}>
        <FormButton
          text={isOffline ? '升级并代开PLUS会员' : '代开PLUS会员'}
          loading={isOpening}
          // While a detail is missing the button can be pressed, and tells which one.
          disabled={!canOpen(opening) && !missingDetail(customer)}
          onPress={open}
        />
      </View>
    </View>
  );
}

/** The referrer is a guide or a member: by default the signed-in guide, with that guide's shop. */
function useReferral() {
  const { staff } = useLaunch();
  const chosen = useSlice({ plusMemberOpen });
  const ownGuide = useLoaded(defaultGuide, staff.phone);
  // `== null` matches `undefined` as well as `null`. A shop object without an id counts as no
  // shop, so that the fallback below can go on to the next candidate.
  const launchShop = staff.shop.id == null ? null : staff.shop;
  const { shops } = useLoaded(scope, !launchShop && {});
  // The signed-in guide stands in until another guide has been chosen.
  const guide = chosen.selectedGuide ?? ownGuide.result;
  // The shop is the chosen one, else the one from the launch, else the first of the own shops, and
  // may still be undefined if that list is empty. With the type 'member' the referrer is the
  // chosen member alone, without falling back to the guide.
  return {
    shop: chosen.selectedShop ?? launchShop ?? shops[0],
    guide,
    referrer: chosen.selectedType === 'guide' ? guide : chosen.selectedMember,
  };
}

/** Opens PLUS. An offline customer is upgraded first. */
function useOpening(opening: Opening): [open: () => Promise<void>, isOpening: boolean] {
  const { staff } = useLaunch();
  const [upgrade, isUpgrading] = useSaving(updateMember, { stay: true });
  const [send, isSending] = useSaving(openPlus, { stay: true });
  const open = async () => {
    const { customer } = opening;
    const missing = missingDetail(customer);
    // Ends here before any request goes out, so the user can add the detail and press again.
    if (missing) return Toast.info(missing, 1);
    const plus = openParams(opening, staff);
    if (customer.channel === 'offline') {
      const upgraded = await upgrade({ obj: upgradeParams(customer) });
      // Without an answer from the upgrade there is no id to open PLUS with, so the second request
      // must not be sent.
      if (!upgraded?.answer) return;
      // `plus` was built from the record as it was before the upgrade, so its `tl_id` has to be
      // replaced by the one that the upgrade returned.
      plus.tl_id = upgraded.answer.tl_id;
    }
    await send({ plus, phone: customer.phone });
  };
  // One flag covers both requests, so the button shows its loading state during the upgrade as
  // well as during the opening.
  return [open, isUpgrading || isSending];
}

const local = StyleSheet.create({
  form: { gap: 12 },
  link: { color: Theme.DEPUTY_COLOR },
  foot: { paddingHorizontal: 12, paddingBottom: 16 },
});
