/*
 * Answers the requests about taking on a new retailer: the tasks with their progress, the people
 * whose credit is checked, their document tasks and the boss's details. The state lives in one
 * table entry, which preparationOf fills from the credit owners and the staff. Handlers change
 * that entry in place, so a later request sees the change. Opening a web page sets a flag or a
 * credit status, and processOf turns the flags and the signed contracts into finished steps.
 * Handlers with the organisation in their path are wrapped in withOrgCheck.
 */
import type { Area, Call, Db } from '../area.ts';
import { checkOrg, refuse, withOrgCheck } from '../area.ts';
import { day } from '../dates.ts';
import { creditOf } from './credit.ts';
import { contractsOf } from './legal_contracts.ts';

interface Person {
  id: number;
  name: string;
  phone: string;
  credit_status: string;
  main_corporate: boolean;
}

/** How far a new retailer has come, and the people whose credit the bank checks. */
export const preparationOf = (db: Db) =>
  db.table('preparation', ({ staff }) => {
    const { owners } = creditOf(db);
    // Owners are left out here, so that nobody appears twice in the persons. The limit of three
    // matches the three credit states below, one for each applicant.
    const applicants = staff
      .filter(
        ({ id, roles }) =>
          roles.includes('region_shopowner') && !owners.some((owner) => owner.id === id),
      )
      .slice(0, 3);
    const creditStates = ['crediting', 'wait_sign_up', 'uncredited'];
    // Owners come before applicants, and the order matters: the position decides who is the main
    // corporate and which task id a person gets.
    const persons: Person[] = [
      ...owners.map(({ id, name, phone }, index) => ({
        id,
        name,
        phone,
        credit_status: 'credit_passed',
        main_corporate: index === 0,
      })),
      ...applicants.map(({ id, name, phone }, index) => ({
        id,
        name,
        phone,
        credit_status: creditStates[index]!,
        main_corporate: false,
      })),
    ];
    // At least one owner must exist. The boss gets copies of the name and phone, so a later change
    // of the boss leaves the first owner in persons as it was.
    const { name, phone } = owners[0]!;
    return {
      boss: { boss_name: name, boss_phone: phone },
      hasMaterials: false,
      hasServicePackage: false,
      persons,
    };
  });

/** Each person has a task that collects their documents. The ids count up from this one. */
const FIRST_TASK_ID = 7001;

/**
 * The task id follows the position in the list: the third person gets 7001 + 2 = 7003, the same id
 * as in the list of collect tasks. The person must be the very object held in the table, because
 * indexOf compares identity and would give -1 for a copy, hence task 7000.
 */
const personAnswer = (person: Person, db: Db) => ({
  ...person,
  user_id: person.id,
  funder_code: 'dwm',
  id_card_state: person.credit_status === 'credit_passed' ? 1 : null,
  collect_task_id: FIRST_TASK_ID + preparationOf(db).persons.indexOf(person),
  share_link_params: {
    type: 'Link',
    title: `${db.world.org.name}邀请您完成授信`,
    description: '请在微信中完成银行征信查询授权',
    url: `https://velora.sample.test/h5-vue-redirect/credit_invitation.html?owner_id=${person.id}`,
  },
});

/**
 * Compares as text, because the id in the path is a string while the stored one is a number.
 */
const personOf = ({ params, db }: Call) =>
  preparationOf(db).persons.find(({ id }) => String(id) === params.id) ??
  refuse(404, '授信人不存在');

/** Refuses a phone number that is wrong or belongs to somebody else. */
function checkPhone(phone: unknown, { db }: Call, person?: Person) {
  // Accepts eleven digits: a 1, then a digit from 3 to 9, then nine more. A missing phone becomes
  // the text "undefined" and fails here too.
  if (!/^1[3-9]\d{9}$/.test(String(phone))) refuse(422, '手机号格式错误');
  const holder = preparationOf(db).persons.find((one) => one.phone === phone);
  // When a person is edited, the holder may be that same person, so saving with an unchanged
  // number passes. For a new person none is given, so any holder leads to a refusal.
  if (holder && holder !== person) refuse(422, `${holder.name}已使用该手机号`);
}

interface Step {
  name: string;
  type: string;
  isFinished: boolean;
  /**
   * Becomes the status of a finished step. While the step is open, openText takes its place.
   */
  finishedText: string;
  /** Missing for steps that are always finished. */
  openText?: string;
  openState?: string;
  /** Further fields of the answer. */
  more?: object;
}

/** A task with its steps. Their ids count up from the given one. */
function task(firstId: number, rows: Step[]) {
  // A task whose steps have higher ids was finished later.
  const finishTime = `${day(firstId - 60)} 10:30`;
  // The finished steps of a task share one time: the task that starts at 1 gets day(-59), the one
  // that starts at 41 gets day(-19). Open steps have null instead. The extra fields are spread
  // last, so they would win over a field of the same name.
  const steps = rows.map((row, index) => ({
    id: firstId + index,
    name: row.name,
    type: row.type,
    finished: row.isFinished,
    status: row.isFinished ? row.finishedText : row.openText,
    state: row.isFinished ? 'success' : row.openState,
    finish_time: row.isFinished ? finishTime : null,
    ...row.more,
  }));
  const finished_step = steps.filter(({ finished }) => finished).length;
  return { finished_step, total_step: steps.length, steps };
}

/** Whether the retailer has signed all contracts with the platform. */
const hasSigned = (db: Db) =>
  contractsOf(db).every(({ type, state }) => type !== 'service' || state !== 0);

/**
 * Two facts decide which steps are open: whether the materials are in and whether the service
 * contracts are signed. The system check needs both. The overall state looks only at
 * hasServicePackage, so finishing the steps does not finish the process. The first ids 1, 11, 21,
 * 31 and 41 leave ten ids for each task, which keeps the step ids apart.
 */
function processOf(db: Db) {
  const { hasMaterials, hasServicePackage } = preparationOf(db);
  const isSigned = hasSigned(db);
  return {
    state: hasServicePackage ? 'finished' : 'executing',
    collect_information_task: task(1, [
      { name: '商户入驻', type: 'merchant_access', isFinished: true, finishedText: '商户已入驻' },
      {
        name: '资料收集任务',
        type: 'collect_data_task',
        isFinished: hasMaterials,
        finishedText: '资料审核通过',
        openText: '资料待补充',
        openState: 'fill_in',
      },
      {
        name: '资料证照管理',
        type: 'information_document',
        isFinished: hasMaterials,
        finishedText: '资料已归档',
        openText: '资料未归档',
        openState: 'not_stared', // Spelled so by the back-end.
      },
    ]),
    erp_change_task: task(11, [
      {
        name: '沟通切换ERP厂商',
        type: 'erp_change_communicate',
        isFinished: true,
        finishedText: '已沟通',
      },
      {
        name: 'ERP切换状态',
        type: 'erp_change_status',
        isFinished: true,
        finishedText: 'ERP切换已完成',
      },
    ]),
    erp_open_task: task(21, [
      {
        name: '对接ERP状态（数据对接、系统对接)',
        type: 'docking_erp_status',
        isFinished: true,
        finishedText: 'ERP已对接',
      },
      {
        name: '门店信息校验',
        type: 'store_information_verification',
        isFinished: hasMaterials,
        finishedText: '门店信息校验通过',
        openText: '门店信息校验中',
        openState: 'applying',
      },
    ]),
    supply_chain_finance_task: task(31, [
      {
        name: '金融账户开通',
        type: 'open_finance_account',
        isFinished: true,
        finishedText: '金融账户已开通',
      },
      {
        name: '开通聚合支付',
        type: 'open_unipay',
        isFinished: isSigned,
        finishedText: '聚合支付已开通',
        openText: '聚合支付待签约',
        openState: 'sign_contract',
        more: { signed: isSigned, record_state: isSigned ? 'success' : 'sign_contract' },
      },
      {
        name: '额度申请',
        type: 'apply_finance_line',
        isFinished: true,
        finishedText: '额度申请通过',
      },
    ]),
    system_check_task: task(41, [
      {
        name: '系统校验',
        type: 'system_verification',
        isFinished: hasMaterials && isSigned,
        finishedText: '系统校验通过',
        openText: '系统校验未开始',
        openState: 'not_stared',
      },
    ]),
  };
}

const personsPath = '/gbj/velora/collect/owner/:org';

const orgHandlers = withOrgCheck({
  [`GET ${personsPath}.json`]: ({ db }) =>
    preparationOf(db).persons.map((person) => personAnswer(person, db)),
  [`POST ${personsPath}.json`]: (call) => {
    const { name, phone } = call.body?.owner_material ?? {};
    if (!name) refuse(422, '授信人姓名未填写');
    checkPhone(phone, call);
    const { persons } = preparationOf(call.db);
    // Added persons get ids from 8001 up, one above the highest id in the list. With the ids 3, 5
    // and 8001 the next one is 8002.
    const id = 1 + Math.max(8000, ...persons.map((one) => one.id));
    const person = { id, name, phone, credit_status: 'uncredited', main_corporate: false };
    // The person has to be in the list before personAnswer looks up its position.
    persons.push(person);
    return personAnswer(person, call.db);
  },
  [`PUT ${personsPath}/:id.json`]: (call) => {
    const person = personOf(call);
    // A field that is missing from the body keeps its present value.
    const { name = person.name, phone = person.phone } = call.body ?? {};
    if (person.credit_status !== 'uncredited') refuse(422, '已做实名认证不可编辑信息');
    checkPhone(phone, call, person);
    // Changing the stored object, rather than replacing it, keeps its place in the list and with
    // it the task id.
    Object.assign(person, { name, phone });
    return personAnswer(person, call.db);
  },
  [`DELETE ${personsPath}/:id.json`]: (call) => {
    const person = personOf(call);
    if (person.credit_status !== 'uncredited') refuse(422, '已做实名认证不可进行删除');
    const { persons } = preparationOf(call.db);
    // personOf took the person from this same list, so indexOf finds it. The people behind it move
    // up by one, and their task ids with them.
    persons.splice(persons.indexOf(person), 1);
    return { success: true };
  },
  // Gives null instead of a refusal when nobody has the number, and the plain person without the
  // fields of personAnswer.
  [`GET ${personsPath}/find_by_phone`]: ({ query, db }) =>
    preparationOf(db).persons.find(({ phone }) => phone === query.phone) ?? null,

  'GET /gbj/api/global_backend/collect/collect_task/retailer/:org': () => ({ id: FIRST_TASK_ID }),
  'GET /gbj/velora/collect/collect_tasks/:org.json': ({ db }) => {
    const { persons, hasMaterials } = preparationOf(db);
    const { shops } = db.world;
    // 0: incomplete, 1: in review, 2: accepted, 3: rejected.
    const states = hasMaterials ? [1, 2, 1, 1] : [0, 2, 3, 0];
    // Four people at most, since there are four states. The shops are dealt out in turn: of ten
    // shops, the first person gets positions 0, 4 and 8, so three licences, and the third gets
    // positions 2 and 6, so two. Each listed person needs a shop at the same position.
    return persons.slice(0, 4).map(({ name, credit_status }, index) => ({
      id: FIRST_TASK_ID + index,
      owner_name: name,
      credit_status,
      state: states[index],
      main_shop_name: shops[index]!.name,
      business_licence_quantity: shops.filter((_, position) => position % 4 === index).length,
    }));
  },
  'GET /gbj/velora/collect/collect_tasks/:org/operate_type.json': ({ db }) => ({
    operate_type: preparationOf(db).hasMaterials ? 'show_supplement' : 'supplement',
  }),
  'GET /api/unipay_backend/merchants/:org/persons.json': ({ db }) => {
    // State 5 is unsigned, 6 is signed. The third person has signed before the others.
    const isSigned = hasSigned(db);
    return creditOf(db).owners.map(({ name, phone }, index) => ({
      name,
      phone,
      state: isSigned || index === 2 ? '6' : '5',
    }));
  },
});

/** The steps of a new retailer until the shop opens. */
export const preparation: Area = {
  ...orgHandlers,
  'GET /retailer_preparation/processes/find_current_process.json': ({ query, db }) => {
    // The path holds no organisation, so the check takes it from the query and is made here
    // instead of by withOrgCheck.
    checkOrg(query.org_code, db);
    return processOf(db);
  },
  'GET /retailer/find.json': ({ db }) => ({ retailer: preparationOf(db).boss }),
  'PUT /retailer/update.json': ({ body, db }) => {
    const { boss_name, boss_phone } = body?.retailer ?? {};
    if (!boss_name || !boss_phone) refuse(422, '老板信息不完整');
    // Writes into the stored boss, so the next find request gives the new details.
    return { retailer: Object.assign(preparationOf(db).boss, { boss_name, boss_phone }) };
  },

  // Web pages of the platform. Opening one counts as filling it in.
  'GET /h5-vue-redirect/material_collection.html/owner-list': ({ db }) => {
    // This finishes the steps that wait for the materials, moves the collect tasks to their other
    // set of states and switches the operate type to show_supplement.
    preparationOf(db).hasMaterials = true;
  },
  'GET /h5-vue-redirect/credit_management.html/home': ({ query, db }) => {
    const person = preparationOf(db).persons.find(({ id }) => String(id) === query.owner_id);
    // From here on the person can no longer be edited or deleted, as both need the status
    // uncredited. An unknown id changes nothing.
    if (person) person.credit_status = 'crediting';
  },
};
