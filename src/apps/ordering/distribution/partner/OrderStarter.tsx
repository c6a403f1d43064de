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
import { NO_RETAILER, partnerRetailers } from './PartnerFilters';
import { PartnerPicker } from './PartnerPicker';
import { type PartnerInfo, partner } from './partner';

const { DISTRIBUTION_TYPES, REFUND_BATCH, REFUND_TYPES } = PurchaseOrderConstants;

type Kind = Pick<(typeof REFUND_TYPES)[number], 'label' | 'tip' | 'action'>;

const distributions: Kind[] = DISTRIBUTION_TYPES.filter(({ belong }) => belong === 'marketing');
const clearances: Kind[] = REFUND_TYPES.filter(({ value }) => value !== REFUND_BATCH);

const RISK =
  '若商户存在回款风险，平台会禁止商户的铺货业务，您可联系大客户经理了解如何重新开启商户铺货业务';

export interface OrderStarterRef {
  /** Places goods with a retailer. */
  distribute(): void;
  /** Takes back goods that were placed. */
  clear(): void;
}

/** Starts an order or a return: asks for its kind and the retailer, and opens the scene of that kind. */
export function OrderStarter({ ref }: { ref?: Ref<OrderStarterRef> }) {
  const { id, customerManager: manager } = useLaunch().partner;
  const dispatch = useDispatch();
  const router = useRouter();
  const distributionSheet = useRef<PopUpActionSheetRef>(null);
  const clearanceSheet = useRef<PopUpActionSheetRef>(null);
  const retailerPicker = useRef<SearchPickerRef>(null);
  const kind = useRef<Kind>(null);

  const begin = ({ properties }: PartnerInfo) => {
    if (!router.isShown()) return;
    if (!properties?.disable_purchase) return distributionSheet.current?.show();
    const message = `平台禁止了您的铺货业务，您可联系您的大客户经理（${manager.name} - ${manager.phone}）重新开通`;
    void Notification.alert({ title: ' ', message });
  };
  useImperativeHandle(ref, () => ({
    distribute: () => dispatch(partner.load({ partner: { id }, callback: begin })),
    clear: () => clearanceSheet.current?.show(),
  }));

  const choose = (chosen: Kind) => {
    kind.current = chosen;
    retailerPicker.current?.show();
  };
  return (
    <>
      <PopUpActionSheet
        ref={distributionSheet}
        popTitle={<Text style={local.title}>选择铺货方式</Text>}
        options={distributions}
        selectFn={choose}
      />
      <PopUpActionSheet
        ref={clearanceSheet}
        popTitle={<Text style={local.title}>选择清场方式</Text>}
        options={clearances}
        selectFn={choose}
      />
      <PartnerPicker
        ref={retailerPicker}
        loads={partnerRetailers}
        tip={RISK}
        emptyTip={NO_RETAILER}
        onSelect={(retailer) => router.open(kind.current!.action, { retailer })}
      />
    </>
  );
}

const local = StyleSheet.create({
  title: { fontSize: Theme.FONT_SIZE_LG, lineHeight: 28, fontWeight: '500' },
});
