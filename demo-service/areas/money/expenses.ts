import type { ApiResult } from '../../../src/core/api/contract';
import { numberOf } from '../../../src/core/numbers';
import {
  type BookDocument,
  deleteDocument,
  findDocument,
  headerOf,
  pageOfDocuments,
  saveDocument,
  searchDocuments,
  showDocument,
  storeDocument,
} from '../../books';
import { now } from '../../clock';
import { type Context, handlers, matches, refuse, reply } from '../../handlers';

const states = { audit: 1, booking: 2, booked: 3, reply: 4, rejected: 5 };

const minute = () => now().slice(0, 16);

/** Takes an expense on from the state in which it must be: a step sent twice is done once. */
function step(
  context: Context,
  id: number,
  from: number,
  changes: (expense: BookDocument) => Partial<BookDocument>,
): ApiResult<null> {
  const expense = findDocument(context.company, id, 'expense');
  if (!expense) return refuse('费用不存在或已删除');
  if (expense.status !== from) return refuse('费用状态已变化，请刷新后再操作');
  saveDocument(context, 'expense', { id, ...changes(expense) });
  return reply(null);
}

export const expenseHandlers = handlers({
  '/customer/cost/list': ({ condition, currentPage, pageSize }, { company }) => {
    const found = searchDocuments(company, 'expense', {}).filter(({ activityName, shopName, customerName }) =>
      matches(condition, activityName as string, shopName as string, customerName as string),
    );
    return pageOfDocuments(found, { currentPage, pageSize });
  },
  '/customer/cost/detail': ({ id }, { company }) =>
    showDocument(company, 'expense', id, (expense) => ({
      ...headerOf(expense),
      note: expense.note ?? undefined,
    })),
  '/customer/cost/save': (expense, context) => {
    const { company, user } = context;
    const worker = company.workers.find(({ id }) => id === user.workerId);
    return storeDocument(context, 'expense', {
      ...expense,
      status: states.reply,
      worker: worker?.name,
      departName: company.departments.find(({ id }) => id === worker?.salePartmentId)?.name,
      applyDate: minute(),
    });
  },
  '/customer/cost/del': (ids, { company }) => deleteDocument(company, 'expense', ids[0]),
  '/customer/cost/reply': ({ customerCostId, replay, rejectReason }, context) =>
    step(context, customerCostId, states.reply, () => ({
      status: replay ? states.audit : states.rejected,
      rejectReason,
      replyer: context.user.realname,
      replyTime: minute(),
    })),
  // Without an amount all that was applied for is approved; of a rebate, its share of the lowest sales.
  '/customer/cost/audit': ({ costId, auditMoney }, context) =>
    step(context, costId, states.audit, ({ applyMoney, salesMoney, ratio }) => ({
      status: states.booking,
      auditMoney:
        auditMoney ??
        (numberOf(applyMoney as string) || (numberOf(salesMoney as string) * Number(ratio ?? 0)) / 100),
      auditor: context.user.realname,
      auditTime: minute(),
    })),
  '/customer/cost/settlement': ({ id }, context) =>
    step(context, id, states.booking, ({ auditMoney }) => ({
      status: states.booked,
      costMoney: auditMoney,
      costTime: minute(),
    })),
});
