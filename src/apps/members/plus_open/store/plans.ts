import {
  type Answer,
  figure,
  type Id,
  id,
  isSameId,
  page,
  record,
  required,
  rows,
  text,
} from '#store/answer.ts';
import { endpoint } from '#store/endpoint.ts';

const buyPlan = record({
  id: required(id),
  /** How long the membership lasts, in months. */
  deadline: required(figure),
  /** In fen. */
  open_fee: figure,
  /** In fen. */
  original_fee: figure,
});
const plusPackage = record({ id: required(id), name: text, buy_plans: rows(buyPlan) });

export interface PlusBuyPlan extends Answer<typeof buyPlan> {
  /** Id of the package that contains the plan. */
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

export const planList = (packages: Answer<typeof plusPackage>[]): PlusBuyPlan[] =>
  packages.flatMap(({ id, name, buy_plans }) =>
    buy_plans.map((plan) => ({
      ...plan,
      config_id: id,
      name: `${name}-${cardLabel(plan.deadline)}`,
      deadlineName: termLabel(plan.deadline),
    })),
  );

/** Finds the plan that the guide chose. If there is only one plan, the guide needn't choose. */
export const chosenPlan = (plans: PlusBuyPlan[], chosen: PlusBuyPlan | null) =>
  plans.length === 1
    ? plans[0]
    : plans.find(
        ({ id, config_id }) => isSameId(id, chosen?.id) && isSameId(config_id, chosen?.config_id),
      );

const queryPackages = endpoint(null, 'GET /plus_member/configs.json').answers(page(plusPackage));
export const findPlans = async () => planList((await queryPackages({})).records);
