import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { type BookDocument, balance, searchDocuments, storeDocument, sum } from '../../books';
import { type Context, handlers, matches, page, reply } from '../../handlers';

type Account = NonNullable<ReplyOf<'/company/worker/account/list'>['list']>[number];
type Item = NonNullable<ReplyOf<'/company/worker/account/item/list'>['list']>[number];

const expenses = [1, 3, 5];
const isExpense = ({ type }: BookDocument) => expenses.includes(Number(type));

const isChosen = (chosen: readonly (string | number)[] | null | undefined, value: unknown) =>
  !chosen?.length || chosen.some((one) => Number(one) === Number(value));

/** Every account is open in the demo company. */
const status = 0;

function accounts(asked: BodyOf<'/company/worker/account/list'>, { company }: Context): Account[] {
  if (!isChosen(asked.statusList, status)) return [];
  return company.workers
    .filter(
      ({ id, salePartmentId }) => isChosen(asked.workerIds, id) && isChosen(asked.departIds, salePartmentId),
    )
    .map(({ id, name, salePartmentId }) => ({
      workerId: id,
      workerName: name,
      status,
      departName: company.departments.find((department) => department.id === salePartmentId)?.name,
      money: balance(company, 'staff', id),
    }));
}

function items(asked: BodyOf<'/company/worker/account/item/list'>, { company }: Context): BookDocument[] {
  const { workerId, condition, startDate, endDate, operatorIds, pcType, types } = asked;
  const settlers = company.workers.filter(({ id }) => isChosen(operatorIds, id)).map(({ name }) => name);
  return searchDocuments(company, 'staffEntry', { workerIds: workerId, startDate, endDate }).filter(
    (entry) =>
      settlers.includes(String(entry.operator)) &&
      (!pcType || isExpense(entry) === (pcType === '1')) &&
      isChosen(types, entry.type) &&
      matches(condition, String(entry.operator), entry.note),
  );
}

export const staffFundHandlers = handlers({
  '/company/worker/account/list': (asked, context) => page(accounts(asked, context), asked),
  '/company/worker/account/list/sum': (asked, context) =>
    reply({ totalMoney: sum(accounts(asked, context).map(({ money }) => money)) }),
  '/company/worker/account/item/list': (asked, context) =>
    page(
      items(asked, context).map(({ lines: _, kind: __, ...entry }) => entry as Item),
      asked,
    ),
  '/company/worker/account/item/list/sum': (asked, context) =>
    reply({
      totalMoney: sum(
        items(asked, context).map((entry) => (isExpense(entry) ? -1 : 1) * Number(entry.money)),
      ),
    }),
  '/company/worker/account/item/add': (entry, context) =>
    storeDocument(context, 'staffEntry', {
      ...entry,
      workerName: context.company.workers.find(({ id }) => id === entry.workerId)?.name,
      operator: context.user.realname,
    }),
});
