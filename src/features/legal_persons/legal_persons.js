import { Toast } from '#components/popups/Toast.tsx';
import { CommerceBackendApiPath, CommerceBackendJavaPath, ContractCenterApiPath, FinanceAccountApiPath, VeloraGlobalBackendApiPath, } from '#shell/common/api_paths.ts';
import { asRequestError } from '#shell/services/http.ts';
import { endpoint } from '#store/endpoint.ts';
/** Whether the cooperation contract is signed; with a credit account, whether it is signed for that. */
const getHavePayedRecords = endpoint(CommerceBackendJavaPath, 'GET /api/retailers/{org_code}/business_contracts/state.json', {
    query: ({ name, phone, financial_credit_account_id: account }) => ({
        name,
        phone,
        financial_credit_account_id: account || undefined,
    }),
    needs: ['result'],
});
const sign = endpoint(ContractCenterApiPath, 'GET /retailer/{org_code}/contracts/{id}/sign.json', { needs: 'success' });
/** What a retailer's legal persons sign with the bank, and how they end it. */
export const BusinessContractApi = {
    /** Asks to end the cooperation and to settle all loans early. */
    advanceSettles: endpoint(CommerceBackendJavaPath, 'POST /api/velora/{org_code}/advance_settles.json', { body: ['owner_name', 'owner_phone'], needs: 'success' }),
    /** Begins a signing. The page on which the contract is signed takes its `id` as `sign_id`. */
    businessContracts: endpoint(CommerceBackendJavaPath, 'POST /api/retailers/{org_code}/business_contracts.json', { body: ['name', 'phone'], needs: ['id'] }),
    getContractTemplate: endpoint(ContractCenterApiPath, 'GET /fadada/definitions/business/view.json', { needs: ['pdf_path'] }),
    getHavePayedRecords,
    /** With 1, as a number or a text, the bank reviews the credit line before anything else is paid. */
    getIsAnnualVerification: endpoint(FinanceAccountApiPath, 'GET /velora/finance/retailer/account', { query: ['id'], needs: [] }),
    /** Nothing where no legal person has that number. */
    getOwnerName: endpoint(VeloraGlobalBackendApiPath, 'GET /collect/owner/{org_code}/find_by_phone', { query: ['phone'] }),
    /** `state` is set once the legal person has asked to end the cooperation. */
    getOwnerSettleState: endpoint(CommerceBackendJavaPath, 'GET /api/velora/{org_code}/advance_settles/state.json', { query: ['name', 'phone'], needs: [] }),
    /** Who may pay a purchase order, by its `id`. */
    getOwners: endpoint(CommerceBackendApiPath, 'GET /partners/{partner_code}/purchase_orders/{id}/owners.json', {
        query: ['org_code'],
        needs: ['choose'],
    }),
    getSignState: ({ org_code, name, phone }) => getHavePayedRecords({ org_code, name, phone }),
    /** Ends the loading toast of its caller, and tells a failure itself. */
    async signContract(contract) {
        try {
            const answer = await sign(contract);
            Toast.hide();
            return answer;
        }
        catch (error) {
            Toast.info(asRequestError(error).message || '操作失败，请稍后重试', 1);
            throw error;
        }
    },
};
