import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import type { SearchPickerRef } from '#components/picker/SearchPicker.tsx';
import {
  PopUpActionSheet,
  type PopUpActionSheetRef,
} from '#components/popups/PopUpActionSheet.tsx';
import { Text } from '#components/text/Text.tsx';
import { PurchaseOrderConstants } from '#features/purchase_orders/constants.ts';
import { Theme } from '#shell/common/theme.ts';
import { useLaunch } from '#shell/launch.ts';
import { useRouter } from '#shell/router/hooks.tsx';
import { Notification } from '#shell/services/notification.ts';
import { RETAILER_NOT_FOUND } from './PartnerFilters';
import { type PartnerInfo, partnerLookup } from './partner';
import { partnerRetailers } from './partner_account';
import { RetailerOrEmployeePicker } from './RetailerOrEmployeePicker';

const { DISTRIBUTION_TYPES, REFUND_BATCH, REFUND_TYPES } = PurchaseOrderConstants;

/** A kind of order or return. `action` is the key of its scene. */
type Kind = Pick<(typeof REFUND_TYPES)[number], 'label' | 'tip' | 'action'>;

/** `belong` names the side that may start an order of a kind. Distributors are 'marketing'. */
const orderKinds: Kind[] = DISTRIBUTION_TYPES.filter(({ belong }) => belong === 'marketing');
/** The sheet offers ways to clear a shelf ("清场"). A batch return isn't one of them. */
const returnKinds: Kind[] = REFUND_TYPES.filter(({ value }) => value !== REFUND_BATCH);

const RISK_TIP =
  '若商户存在回款风险，平台会禁止商户的铺货业务，您可联系大客户经理了解如何重新开启商户铺货业务';

export interface OrderStarterRef {
  /** Starts an order that places goods with a retailer. */
  startOrder(): void;
  /** Starts a return of goods from a retailer. */
  startReturn(): void;
}

/** Asks for the kind of a new order or return and for its retailer, and opens the scene of that kind. */
export function OrderStarter({ ref }: { ref?: Ref<OrderStarterRef> }) {
  const { id, customerManager: manager } = useLaunch().partner;
  const dispatch = useDispatch();
  const router = useRouter();
  const orderSheet = useRef<PopUpActionSheetRef>(null);
  const returnSheet = useRef<PopUpActionSheetRef>(null);
  const retailerPicker = useRef<SearchPickerRef>(null);
  const kind = useRef<Kind>(null);

  const askOrderKind = ({ properties }: PartnerInfo) => {
    if (!router.isShown()) return;
    if (!properties?.disable_purchase) return orderSheet.current?.show();
    const message = `平台禁止了您的铺货业务，您可联系您的大客户经理（${manager.name} - ${manager.phone}）重新开通`;
    // The blank title replaces the default "提示".
    void Notification.alert({ title: ' ', message });
  };
  useImperativeHandle(ref, () => ({
    startOrder: () => dispatch(partnerLookup.load({ partner: { id }, callback: askOrderKind })),
    startReturn: () => returnSheet.current?.show(),
  }));

  const chooseKind = (chosen: Kind) => {
    kind.current = chosen;
    retailerPicker.current?.show();
  };
  return (
    <>
      <PopUpActionSheet
        ref={orderSheet}
        popTitle={<Text style={local.title}>选择铺货方式</Text>}
        options={orderKinds}
        selectFn={chooseKind}
      />
      <PopUpActionSheet
        ref={returnSheet}
        popTitle={<Text style={local.title}>选择清场方式</Text>}
        options={returnKinds}
        selectFn={chooseKind}
      />
      <RetailerOrEmployeePicker
        ref={retailerPicker}
        source={partnerRetailers}
        tip={RISK_TIP}
        emptyTip={RETAILER_NOT_FOUND}
        onSelect={(retailer) => router.open(kind.current!.action, { retailer })}
      />
    </>
  );
}

const local = StyleSheet.create({
  title: { fontSize: Theme.FONT_SIZE_LG, lineHeight: 28, fontWeight: '500' },
});
