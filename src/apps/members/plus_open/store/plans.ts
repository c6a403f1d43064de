import type { Id } from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

/** Fees are in fen. */
interface BuyPlan {
  id: Id;
  /** In months. */
  deadline: number;
  open_fee: number;
  original_fee: number;
}

interface PlusPackage {
  id: Id;
  name: string;
  buy_plans: BuyPlan[];
}

export interface PlusBuyPlan extends BuyPlan {
  /** Of its package. */
  config_id: Id;
  name: string;
  deadlineName: string;
}

function cardLabel(months: number): string {
  if (months === 1) return '月卡';
  if (months === 6) return '半年卡';
  if (months === 12) return '年卡';
  return months % 12 ? `${months}月卡` : `${months / 12}年卡`;
}

function termLabel(months: number): string {
  if (months === 6) return '半年';
  return months % 12 ? `${months}月` : `${months / 12}年`;
}

export const planList = (packages: PlusPackage[]): PlusBuyPlan[] =>
  packages.flatMap(({ id, name, buy_plans }) =>
    (buy_plans ?? []).filter(Boolean).map((plan) => ({
      ...plan,
      config_id: id,
      name: `${name}-${cardLabel(Number(plan.deadline))}`,
      deadlineName: termLabel(Number(plan.deadline)),
    })),
  );

const queryPlans = endpoint<unknown, { items: PlusPackage[] }>(
  null,
  'GET /plus_member/configs.json',
  { needs: ['items'] },
);
export const findPlans = async (_: object) =>
  planList((await queryPlans({})).items.filter(Boolean));
