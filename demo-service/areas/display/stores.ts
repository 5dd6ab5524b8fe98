import type { ReplyOf } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import { saveDocument } from '../../books';
import { day, now } from '../../clock';
import { handlers, matches, pageOf, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { activityOf } from './programmes';

type Stored = ReplyOf<'/display/apply/retail/detail'> & {
  status: number;
  settleMoney?: number;
  settleDate?: string;
};
type Inspection = ReplyOf<'/display/apply/retail/inspect/list'>[number] & {
  applyId: number;
  checkMonth?: string;
};

const status = { draft: 0, toConfirm: 1, running: 2 };
const unit = { toAudit: 2, passed: 3, settled: 4, rejected: 5 };

const month = () => day(0).slice(0, 7);

function sample(company: Company, id: number, state: number): Stored {
  const shop = company.customers[id * 3];
  const activity = activityOf(id % 2 ? 11 : 12);
  return {
    id,
    customerId: shop?.id ?? 1,
    salesman: shop?.name,
    displayId: activity?.id ?? 11,
    displayName: activity?.name ?? '',
    startDate: `${month()}-01`,
    endDate: day(90),
    payType: id % 2 ? 1 : 2,
    descprition: '靠近收银台',
    worker: '李晓峰',
    workerId: 2,
    status: state,
    retailDisplayStyleVoList: (activity?.displayStyles ?? []).map(
      ({ displayTypeId, displayTypeName, price }, index) => ({
        id: id * 100 + index,
        displayTypeId,
        displayTypeName,
        displayTypeNumber: index + 1,
        displayTypePosition: index ? '入口右侧' : '收银台前',
        displayTypePrice: price?.[0]?.money,
      }),
    ),
  };
}

const applications = (company: Company) =>
  company.table<Stored>('retailDisplays', () => [
    sample(company, 4, status.toConfirm),
    sample(company, 3, status.running),
    sample(company, 2, status.running),
    sample(company, 1, status.draft),
  ]);

/** Of the second application all is photographed and waits for its audit. */
const inspections = (company: Company) =>
  company.table<Inspection>('retailInspections', () => {
    const forms = applications(company).find(({ id }) => id === 2)?.retailDisplayStyleVoList ?? [];
    const units = forms.flatMap(({ displayTypeName, displayTypeNumber, displayTypePrice }) =>
      Array.from({ length: numberOf(displayTypeNumber) }, (_, index) => ({
        code: `${displayTypeName}_${index}`,
        money: displayTypePrice,
      })),
    );
    return units.map((one, index) => ({
      ...one,
      id: index + 1,
      applyId: 2,
      checkMonth: month(),
      status: unit.toAudit,
      picture1Url: `/customers/${index + 3}.svg`,
    }));
  });

const find = (company: Company, wanted: number | undefined) =>
  applications(company).find(({ id }) => id === wanted);
const inspected = (company: Company, wanted: number | undefined, checked = month()) =>
  inspections(company).filter(({ applyId, checkMonth }) => applyId === wanted && checkMonth === checked);

function rowOf(company: Company, application: Stored) {
  const { id, customerId, salesman = '', descprition, retailDisplayStyleVoList = [] } = application;
  const shop = company.customers.find((one) => one.id === customerId);
  // What was rejected is to be photographed again.
  const rows = inspected(company, id).filter((row) => row.status !== unit.rejected);
  const above = (reached: number) => rows.filter((row) => (row.status ?? 0) > reached);
  const sum = (list: readonly (number | string | null | undefined)[]) =>
    list.reduce<number>((total, value) => total + numberOf(value), 0);
  const displayNumber = sum(retailDisplayStyleVoList.map((form) => form.displayTypeNumber));
  const done = rows.length >= displayNumber && rows.every((row) => (row.status ?? 0) > unit.passed);
  return {
    ...application,
    customerName: salesman,
    contactor: shop?.contactor,
    phone: shop?.phone,
    note: descprition,
    settleStatus: rows.length > 0 && done ? 4 : 1,
    checkMonth: month(),
    displayNumber,
    inspectNumber: rows.length,
    auditNumber: above(unit.toAudit).length,
    settleNumber: above(unit.passed).length,
    inspecMoney: sum(rows.map(({ money }) => money)),
    money: sum(above(unit.toAudit).map(({ money }) => money)),
    settleMoney: application.settleMoney,
    settleDate: application.settleDate ?? '',
  };
}

export const storeDisplayHandlers = handlers({
  '/display/apply/retail/list': ({ condition, customerId, ...paging }, { company }) => {
    const found = applications(company).filter(
      (row) =>
        (!customerId || row.customerId === customerId) && matches(condition, row.salesman, row.displayName),
    );
    return pageOf(found, paging, (row) => rowOf(company, row));
  },
  '/display/apply/retail/detail': ({ id }, { company }) => {
    const found = find(company, id);
    return found ? reply(found) : refuse('陈列申请不存在');
  },
  '/display/apply/retail/save': ({ description, ...sent }, { company }) => {
    const rows = applications(company);
    const old = rows.find(({ id }) => id === sent.id);
    if (sent.id && !old) return refuse('陈列申请不存在');
    if (old && old.status !== status.draft) return refuse('陈列已经提交，不能修改');
    let last = Date.now() % 1_000_000_000;
    const next: Stored = {
      ...sent,
      id: old?.id ?? Math.max(0, ...rows.map(({ id }) => id)) + 1,
      customerId: sent.customerId ?? 0,
      displayId: sent.displayId ?? 0,
      displayName: sent.displayName ?? '',
      startDate: sent.startDate ?? '',
      endDate: sent.endDate ?? '',
      worker: sent.worker ?? undefined,
      workerId: sent.workerId ?? undefined,
      descprition: description,
      retailDisplayStyleVoList: sent.retailDisplayStyleVoList.map((form) => ({
        ...form,
        id: form.id ?? ++last,
      })),
    };
    if (old) rows[rows.indexOf(old)] = next;
    else rows.unshift(next);
    return reply(null);
  },
  '/display/apply/retail/reply': ({ id }, { company }) => {
    const found = find(company, id);
    if (found?.status !== status.toConfirm) return refuse('陈列已经批复，请刷新后再操作');
    found.status = status.running;
    return reply(null);
  },
  '/display/apply/retail/inspect/list': ({ id, checkMonth }, { company }) =>
    reply(inspected(company, id, checkMonth)),
  '/display/apply/retail/inspect': (sent, { company }) => {
    const form = find(company, sent.retailApplyId)?.retailDisplayStyleVoList?.find(
      ({ id }) => id === sent.retailDisplayStyleId,
    );
    if (!form) return refuse('陈列形式不存在');
    const rows = inspections(company);
    const old = inspected(company, sent.retailApplyId, sent.checkMonth).find(
      ({ code }) => code === sent.code,
    );
    if (old && [unit.passed, unit.settled].includes(old.status ?? 0))
      return refuse('陈列已经审核，不能重新检核');
    const next: Inspection = {
      id: old?.id ?? Math.max(0, ...rows.map(({ id }) => id)) + 1,
      applyId: sent.retailApplyId,
      checkMonth: sent.checkMonth,
      code: sent.code,
      money: form.displayTypePrice,
      status: unit.toAudit,
      picture1Url: sent.pictureUrl,
    };
    if (old) rows[rows.indexOf(old)] = next;
    else rows.push(next);
    return reply(null);
  },
  '/display/apply/retail/audit': ({ id, ok }, { company }) => {
    const row = inspections(company).find((one) => one.id === id);
    if (row?.status !== unit.toAudit) return refuse('陈列状态已变化，请刷新后再操作');
    row.status = ok === 1 ? unit.passed : unit.rejected;
    return reply(null);
  },
  '/display/apply/retail/settlement': (sent, context) => {
    const { company } = context;
    const application = find(company, sent.retailDisplayApplyId);
    const rows = inspected(company, sent.retailDisplayApplyId, sent.checkMonth).filter(
      (row) => row.status === unit.passed,
    );
    if (!application || rows.length === 0) return refuse('没有可以结算的陈列');
    if (rows.length !== sent.settleNumber) return refuse('陈列状态已变化，请刷新后再操作');
    for (const row of rows) row.status = unit.settled;
    application.settleMoney = numberOf(application.settleMoney) + sent.settleMoney;
    application.settleDate = now().slice(0, 16);
    saveDocument(context, 'displayPay', {
      status: 4,
      ...(sent.payType === 1
        ? { account: 'customerFund', ownerId: application.customerId, money: sent.settleMoney }
        : { account: 'cash', ownerId: sent.accountId, money: -sent.settleMoney }),
    });
    return reply(null);
  },
});
