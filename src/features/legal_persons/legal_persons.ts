import {
  CommerceBackendJavaPath,
  ContractCenterApiPath,
  FinanceAccountApiPath,
  VeloraGlobalBackendApiPath,
} from '#shell/common/api_paths.ts';
import { asRequestError } from '#shell/services/http.ts';
import { Notification } from '#shell/services/notification.ts';
import { Toast } from '#shell/services/toast.ts';
import { allowEmpty, flag, type Id, id, record, required, text } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

interface OrgParams {
  org_code: string;
}

/** The back-end finds a legal person by name and mobile number. */
interface LegalPerson extends OrgParams {
  name: string;
  phone: string;
}

/**
 * Tells whether a legal person has signed the cooperation contract. With a credit account, the contract for that
 * account is checked instead.
 */
const getContractState = endpoint<LegalPerson & { financial_credit_account_id?: Id | null }>(
  CommerceBackendJavaPath,
  'GET /api/retailers/{org_code}/business_contracts/state.json',
  {
    query: ({ name, phone, financial_credit_account_id: account }) => ({
      name,
      phone,
      financial_credit_account_id: account || undefined,
    }),
  },
).answers(record({ result: flag }));

const sign = endpoint<OrgParams & { id: Id }>(
  ContractCenterApiPath,
  'GET /retailer/{org_code}/contracts/{id}/sign.json',
);

/** Tells the user that a legal person has asked to end the cooperation, and can neither sign nor pay any more. */
export const alertCooperationEnds = (name: string) =>
  void Notification.alert({
    message: `当前法人：${name}，已发起终止合作，并提前结清请求，无法进行付款，如果想恢复使用请联系经销商业务员`,
    okText: '我知道了',
  });

/** The cooperation contracts of a retailer's legal persons. */
export const BusinessContractApi = {
  /** Asks to end the cooperation and to settle all loans early. */
  advanceSettles: endpoint<OrgParams & { owner_name: string; owner_phone: string }>(
    CommerceBackendJavaPath,
    'POST /api/velora/{org_code}/advance_settles.json',
    { body: ['owner_name', 'owner_phone'] },
  ),

  /** Begins a signing. The signing page takes the answer's `id` as its parameter `sign_id`. */
  businessContracts: endpoint<LegalPerson>(
    CommerceBackendJavaPath,
    'POST /api/retailers/{org_code}/business_contracts.json',
    { body: ['name', 'phone'] },
  ).answers(record({ id: required(id) })),

  getContractTemplate: endpoint<void>(
    ContractCenterApiPath,
    'GET /fadada/definitions/business/view.json',
  ).answers(record({ pdf_path: required(text) })),

  /** In spite of its name, this tells whether the contract is signed. */
  getHavePayedRecords: getContractState,

  /**
   * Takes the id of a credit account. `is_annual_verification` is "1" while the yearly check of its credit line is due,
   * which blocks payments.
   */
  getIsAnnualVerification: endpoint<{ id: Id }>(
    FinanceAccountApiPath,
    'GET /velora/finance/retailer/account',
    { query: ['id'] },
  ).answers(record({ is_annual_verification: text })),

  /** The legal person with this phone number. The answer has no name if nobody is found. */
  getOwnerName: endpoint<OrgParams & { phone: string }>(
    VeloraGlobalBackendApiPath,
    'GET /collect/owner/{org_code}/find_by_phone',
    { query: ['phone'] },
  ).answers(allowEmpty(record({ name: text }), {})),

  /** `state` is set once the legal person has asked to end the cooperation. */
  getOwnerSettleState: endpoint<LegalPerson>(
    CommerceBackendJavaPath,
    'GET /api/velora/{org_code}/advance_settles/state.json',
    { query: ['name', 'phone'] },
  ).answers(record({ state: flag })),

  /** Tells whether the cooperation contract is signed, without regard to credit accounts. */
  getSignState: ({ org_code, name, phone }: LegalPerson) =>
    getContractState({ org_code, name, phone }),

  /**
   * Signs a contract. The caller shows a loading toast, which disappears after a success, or gives way to the error.
   */
  async signContract(contract: OrgParams & { id: Id }) {
    try {
      const answer = await sign(contract);
      Toast.hide();
      return answer;
    } catch (error) {
      Toast.info(asRequestError(error).message || '操作失败，请稍后重试', 1);
      throw error;
    }
  },
};
