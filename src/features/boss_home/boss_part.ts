import type { StorePart } from '#store/create_store.ts';
import { articlesPart } from '../articles/documents';
import { financeData } from '../finance_data/finance_data';
import { distributionsPart } from '../purchase_orders/requests';
import { noteAllowance } from '../sms_allowance/sms_allowance';
import { unreadCountPart } from '../workbench/dashboard';
import { minePart } from '../workbench/mine';
import { rolesPart } from '../workbench/roles';
import { workbenchPart } from '../workbench/workbench';
import { assistantPart } from './assistant';
import { companyEye } from './company_eye';
import { notice, workbench } from './home_figures';
import { store } from './store_sales';
import { todosPart } from './todos';

/** What the stores of all boss apps hold. */
export const bossPart: StorePart = {
  parts: [
    articlesPart,
    assistantPart,
    companyEye,
    distributionsPart,
    financeData,
    notice,
    minePart,
    noteAllowance,
    rolesPart,
    store,
    todosPart,
    unreadCountPart,
    workbench,
    workbenchPart,
  ],
};
