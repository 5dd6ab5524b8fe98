import type { BodyOf, ReplyOf, RowOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import { saveDocument } from '../../books';
import { day, now } from '../../clock';
import { handlers, matches, pageOf, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { activityOf } from './programmes';

type Stored = ReplyOf<'/display/apply/distributor/add/view/info'> & {
  code: string;
  type?: number;
  totalAccount?: number;
  costTime?: string;
};
type Store = NonNullable<Stored['displaySalesmanVoList']>[number];
type Inspection = RowOf<ReplyOf<'/display/apply/distributor/inspect/detail'>> & {
  displayApplyId: number;
  displaySalesmanId?: number;
};

const status = { draft: 0, toConfirm: 1, toAudit: 2, toBook: 3, booked: 4 };
const unit = { toAudit: 2, passed: 3, settled: 4, rejected: 5 };

const sample = (company: Company, id: number, state: number, first: number): Stored => {
  const [distributor, ...shops] = company.customers.slice(first, first + 3);
  const activity = activityOf((id % 2) + 1);
  const month = day(0).slice(0, 7);
  const [style] = activity?.displayStyles ?? [];
  return {
    id,
    code: `CL${String(id).padStart(6, '0')}`,
    displayId: activity?.id ?? 1,
    customerId: distributor?.id ?? 1,
    customerName: distributor?.name ?? '',
    salesmanId: 2,
    salesman: '李晓峰',
    departId: 2,
    status: state,
    name: `${activity?.name}${distributor?.name}${month}`,
    startTime: `${month}-01`,
    endTime: `${month}-28`,
    note: '货架与堆头按标准陈列',
    displaySalesmanVoList: shops.map(({ id: shop, name, address }, index) => ({
      id: id * 100 + index,
      salesroom: name,
      address,
      area: 80,
      salesroomCompanyId: shop,
      displayApplyStyleVoList: [
        {
          id: id * 1000 + index,
          displayTypeId: style?.displayTypeId,
          displayTypeName: style?.displayTypeName,
          price: style?.price?.[0]?.money,
          displayNumber: 2,
        },
      ],
    })),
  };
};

const applications = (company: Company) =>
  company.table<Stored>('distributorDisplays', () => [
    sample(company, 5, status.toBook, 16),
    sample(company, 4, status.toConfirm, 12),
    sample(company, 3, status.toAudit, 8),
    sample(company, 2, status.toAudit, 4),
    sample(company, 1, status.draft, 0),
  ]);

/** Of two applications a store has been photographed: one waits for its audit, the other for its money. */
const inspections = (company: Company) =>
  company.table<Inspection>('distributorInspections', () =>
    [
      { applyId: 2, reached: unit.toAudit },
      { applyId: 5, reached: unit.passed },
    ].flatMap(({ applyId, reached }) => {
      const [store] = find(company, applyId)?.displaySalesmanVoList ?? [];
      const [form] = store?.displayApplyStyleVoList ?? [];
      return [0, 1].map((index) => ({
        id: applyId * 10 + index,
        displayApplyId: applyId,
        displaySalesmanId: store?.id,
        salesroom: store?.salesroom,
        code: `${form?.displayTypeName}_${index}`,
        displayTypeName: form?.displayTypeName ?? '',
        money: form?.price,
        checkIndex: Math.min(3, Math.ceil(Number(day(0).slice(8)) / 10)),
        status: reached,
        pictureUrl: `/customers/${applyId + index}.svg`,
      }));
    }),
  );

const find = (company: Company, wanted: number) => applications(company).find(({ id }) => id === wanted);
const inspected = (company: Company, wanted: number) =>
  inspections(company).filter(({ displayApplyId }) => displayApplyId === wanted);
/** What was rejected is to be photographed again. */
const standing = (company: Company, wanted: number) =>
  inspected(company, wanted).filter((row) => row.status !== unit.rejected);
const passed = (rows: readonly Inspection[]) => rows.filter((row) => [3, 4].includes(row.status ?? 0));
const sum = (values: readonly (number | string | null | undefined)[]) =>
  Math.round(values.reduce<number>((total, value) => total + numberOf(value), 0) * 100) / 100;

/** What the list and the head of the other screens count. */
function figures(company: Company, { id, displayId, displaySalesmanVoList = [] }: Stored) {
  const forms = displaySalesmanVoList.flatMap(({ displayApplyStyleVoList = [] }) => displayApplyStyleVoList);
  const rows = standing(company, id);
  const activity = activityOf(displayId);
  return {
    displayName: activity?.name ?? '',
    brandNameList: activity?.brandNameList,
    checkTimes: activity?.checkTimes,
    salesrooms: displaySalesmanVoList.length,
    displayNumber: sum(forms.map(({ displayNumber }) => displayNumber)),
    cost: sum(forms.map(({ price, displayNumber }) => numberOf(price) * numberOf(displayNumber))),
    totalInspec: rows.length,
    totalAudit: rows.filter((row) => (row.status ?? 0) > unit.toAudit).length,
    totalAuditMoney: sum(passed(rows).map(({ money }) => money)),
  };
}

/** Stores and forms get their ids when they are first stored. */
function withIds(stores: BodyOf<'/display/apply/distributor/save'>['displaySalesmanVoList']): Store[] {
  let last = Date.now() % 1_000_000_000;
  const next = () => ++last;
  return stores.map((store) => ({
    ...store,
    id: store.id ?? next(),
    displayApplyStyleVoList: store.displayApplyStyleVoList.map((form) => ({
      ...form,
      id: form.id ?? next(),
    })),
  }));
}

export const distributorDisplayHandlers = handlers({
  '/display/apply/distributor/list': ({ condition, ...paging }, { company }) => {
    const found = applications(company).filter(({ name, customerName, displayId }) =>
      matches(condition, name, customerName, activityOf(displayId)?.name),
    );
    return pageOf(found, paging, (row) => ({
      ...row,
      ...figures(company, row),
      departName: company.departments.find(({ id }) => id === row.departId)?.name ?? '',
      costTime: row.costTime ?? '',
    }));
  },
  '/display/apply/distributor/add/view/info': (id, { company }) => {
    const found = find(company, Number(id));
    if (!found) return refuse('陈列申请不存在');
    const rows = standing(company, found.id);
    return reply({
      ...found,
      displaySalesmanVoList: found.displaySalesmanVoList?.map((store) => ({
        ...store,
        displayApplyStyleVoList: store.displayApplyStyleVoList?.map((form) => ({
          ...form,
          checkNumber: rows.filter(
            (row) => row.displaySalesmanId === store.id && row.displayTypeName === form.displayTypeName,
          ).length,
        })),
      })),
    });
  },
  '/display/apply/distributor/save': (sent, { company }) => {
    const rows = applications(company);
    const old = rows.find(({ id }) => id === sent.id);
    if (sent.id && !old) return refuse('陈列申请不存在');
    if (old && (old.status ?? 0) >= status.toAudit) return refuse('陈列已经提交，不能修改');
    const id = old?.id ?? Math.max(0, ...rows.map((row) => row.id)) + 1;
    const customer = company.customers.find((one) => one.id === sent.customerId);
    const next: Stored = {
      ...old,
      ...sent,
      id,
      code: old?.code ?? `CL${String(id).padStart(6, '0')}`,
      displayId: sent.displayId ?? 0,
      customerId: sent.customerId ?? 0,
      customerName: customer?.name ?? '',
      displaySalesmanVoList: withIds(sent.displaySalesmanVoList),
    };
    if (old) rows[rows.indexOf(old)] = next;
    else rows.unshift(next);
    return reply(null);
  },
  '/customer/cost/info': ({ customerId }) => reply({ targetMoney: 20_000 + (customerId % 10) * 3000 }),
  '/display/apply/distributor/reply': ({ id, ok }, { company }) => {
    const found = find(company, id);
    if (found?.status !== status.toConfirm) return refuse('陈列已经批复，请刷新后再操作');
    found.status = ok === 1 ? status.toAudit : status.draft;
    return reply(null);
  },
  '/display/apply/distributor/detail': ({ id }, { company }) => {
    const found = find(company, id);
    if (!found) return refuse('陈列申请不存在');
    return reply({
      ...found,
      ...figures(company, found),
      displayInspecConfigList: activityOf(found.displayId)?.inspecConfigList,
    });
  },
  '/display/apply/distributor/display/detail': ({ displayApplyId, displaySalesmanId }, { company }) =>
    reply(
      find(company, displayApplyId)?.displaySalesmanVoList?.filter(({ id }) => id === displaySalesmanId) ??
        [],
    ),
  '/display/apply/distributor/inspect/detail': (asked, { company }) => {
    const found = inspected(company, asked.displayApplyId).filter(
      ({ checkIndex, displaySalesmanId, salesroom }) =>
        (!asked.checkIndex || asked.checkIndex === checkIndex) &&
        (!asked.displaySalesmanId || asked.displaySalesmanId === displaySalesmanId) &&
        matches(asked.keyword, salesroom),
    );
    return pageOf(found, asked, (row) => row);
  },
  '/display/apply/distributor/inspect': (sent, { company }) => {
    const rows = inspections(company);
    const application = find(company, sent.displayApplyId);
    const store = application?.displaySalesmanVoList?.find(({ id }) => id === sent.displaySalesmanId);
    const form = store?.displayApplyStyleVoList?.find(({ id }) => id === sent.displayStyleId);
    if (!application || !store || !form) return refuse('陈列形式不存在');
    if (application.status === status.booked) return refuse('陈列已经上账，不能检核');
    const old = inspected(company, application.id).find(
      ({ code, checkIndex, displaySalesmanId }) =>
        code === sent.code && checkIndex === sent.checkIndex && displaySalesmanId === store.id,
    );
    if (old && [unit.passed, unit.settled].includes(old.status ?? 0))
      return refuse('陈列已经审核，不能重新检核');
    const next: Inspection = {
      id: old?.id ?? Math.max(0, ...rows.map(({ id }) => id)) + 1,
      displayApplyId: application.id,
      displaySalesmanId: store.id,
      salesroom: store.salesroom,
      code: sent.code,
      displayTypeName: sent.displayTypeName ?? '',
      money: form.price,
      checkIndex: sent.checkIndex,
      status: unit.toAudit,
      pictureUrl: sent.pictureUrl,
    };
    if (old) rows[rows.indexOf(old)] = next;
    else rows.push(next);
    return reply(null);
  },
  '/display/apply/distributor/audit/save': ({ displayApplyId, ids, ok }, { company }) => {
    const chosen = inspected(company, displayApplyId).filter(({ id }) => ids.includes(id));
    if (chosen.length === 0 || chosen.some((row) => (row.status ?? 0) > unit.toAudit)) {
      return refuse('陈列状态已变化，请刷新后再操作');
    }
    for (const row of chosen) row.status = ok === 1 ? unit.passed : unit.rejected;
    const application = find(company, displayApplyId);
    if (application && passed(chosen).length > 0) application.status = status.toBook;
    return reply(null);
  },
  '/display/apply/distributor/cost/book': (sent, context) => {
    const { company } = context;
    const application = find(company, sent.displayApplyId);
    if (!application || application.status === status.booked) return refuse('陈列已经上账');
    const rows = passed(inspected(company, application.id));
    if (sent.bookCost > sum(rows.map(({ money }) => money))) return refuse('上账金额不能大于审核金额');
    const account = company.cashAccounts.find(({ id }) => id === sent.payAccountId);
    if (sent.type === 1 && !account) return refuse('请选择支付账户');
    for (const row of rows) row.status = unit.settled;
    application.status = status.booked;
    application.type = sent.type;
    application.totalAccount = sent.bookCost;
    application.costTime = now().slice(0, 16);
    saveDocument(context, 'displayPay', {
      status: 4,
      ...(sent.type === 1
        ? { account: 'cash', ownerId: account?.id, money: -sent.bookCost }
        : { account: 'customerFees', ownerId: application.customerId, money: sent.bookCost }),
    });
    return reply(null);
  },
});
