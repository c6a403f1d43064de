import { PurchaseOrderApi } from '#features/purchase_orders/api.ts';
import { loadsList } from '#store/loads.ts';
import { FilterPicker } from './FilterPicker';
import type { Choice } from './PartnerPicker';
import { partnerEmployees } from './partner_account';

export const partnerRetailers = loadsList('Retailers', PurchaseOrderApi.retailers);

export const NO_RETAILER = '找不到商户，可联系服务您的客户经理';

interface PartnerFiltersProps {
  retailer: Choice | null;
  setRetailer: (choice: Choice | null) => void;
  handler: Choice | null;
  /** Without it there is no filter for the submitter. */
  setHandler?: (choice: Choice | null) => void;
}

/** The filters above a distributor's orders. */
export const PartnerFilters = ({
  retailer,
  setRetailer,
  handler,
  setHandler,
}: PartnerFiltersProps) => (
  <>
    <FilterPicker
      loads={partnerRetailers}
      allLabel="全部商户"
      emptyTip={NO_RETAILER}
      selected={retailer}
      onSelect={setRetailer}
    />
    {setHandler && (
      <FilterPicker
        loads={partnerEmployees}
        allLabel="全部提交人"
        selected={handler}
        onSelect={setHandler}
      />
    )}
  </>
);
