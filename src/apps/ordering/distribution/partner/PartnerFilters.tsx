import { FilterPicker } from './FilterPicker';
import { partnerEmployees, partnerRetailers } from './partner_account';
import type { Choice } from './RetailerOrEmployeePicker';

export const RETAILER_NOT_FOUND = '找不到商户，可联系服务您的客户经理';

interface PartnerFiltersProps {
  retailer: Choice | null;
  setRetailer: (choice: Choice | null) => void;
  /** The employee who submitted the orders. */
  submitter: Choice | null;
  /** Left out where orders can't be filtered by employee. */
  setSubmitter?: (choice: Choice | null) => void;
}

/** The filters above a distributor's orders. */
export const PartnerFilters = ({
  retailer,
  setRetailer,
  submitter,
  setSubmitter,
}: PartnerFiltersProps) => (
  <>
    <FilterPicker
      source={partnerRetailers}
      allLabel="全部商户"
      emptyTip={RETAILER_NOT_FOUND}
      selected={retailer}
      onSelect={setRetailer}
    />
    {setSubmitter && (
      <FilterPicker
        source={partnerEmployees}
        allLabel="全部提交人"
        selected={submitter}
        onSelect={setSubmitter}
      />
    )}
  </>
);
