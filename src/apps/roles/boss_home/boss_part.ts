import { articlesPart } from '#features/articles/documents.ts';
import { applicationCatalogue, mallSales } from '#features/boss_home/home_figures.ts';
import { totalSales } from '#features/boss_home/store_sales.ts';
import { todosPart } from '#features/boss_home/todos.ts';
import { financeData } from '#features/finance_data/finance_data.ts';
import { purchaseOrdersPart } from '#features/purchase_orders/requests.ts';
import { noteAllowance } from '#features/sms_allowance/sms_allowance.ts';
import { unreadCountPart } from '#features/workbench/dashboard.ts';
import { minePart } from '#features/workbench/mine.ts';
import { rolesPart } from '#features/workbench/roles.ts';
import { workbenchPart } from '#features/workbench/workbench.ts';
import type { StorePart } from '#store/create_store.ts';
import { setupChecklist } from './assistant';
import { companyEye } from './company_eye';

/** The part of the store that `boss_v2` and `boss_v3` share. */
export const bossPart: StorePart = {
  parts: [
    articlesPart,
    setupChecklist,
    companyEye,
    purchaseOrdersPart,
    financeData,
    mallSales,
    minePart,
    noteAllowance,
    rolesPart,
    totalSales,
    todosPart,
    unreadCountPart,
    applicationCatalogue,
    workbenchPart,
  ],
};
