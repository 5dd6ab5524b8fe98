import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { searchDocuments, sum, total } from '../../books';
import { day } from '../../clock';
import { handlers, matches, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { randomFrom, twoDigits } from '../../sample/random';

type Target = RowOf<ReplyOf<'/customer/target/list'>>;

interface StoredTarget extends Target {
  id: number;
  customerId: number;
  targetMoney: number;
  startDate: string;
  endDate: string;
  /** What the customer bought since then, as far as the books don't reach back. */
  before: number;
}

const targets = (company: Company) =>
  company.table<StoredTarget>('customerTargets', () => {
    const random = randomFrom(71);
    const [year = '', month = ''] = day(0).split('-');
    const quarter = Math.ceil(Number(month) / 3);
    const periods = [
      [`${year}-${month}`, month, month],
      [`${year}年第${quarter}季度`, twoDigits(quarter * 3 - 2), twoDigits(quarter * 3)],
      [`${year}年`, '01', '12'],
    ] as const;
    return company.customers.slice(0, 25).map(({ id: customerId, name, workerId }, index) => {
      const type = (index % 3) + 1;
      const targetMoney = random.whole(1, 6) * type;
      const before = random.money(2000, targetMoney * 10_000);
      const [targetTime, firstMonth, lastMonth] = periods[index % 3] ?? periods[0];
      const startDate = `${year}-${firstMonth}-01`;
      return {
        id: index + 1,
        customerId,
        customerName: name,
        type,
        targetTime,
        targetMoney,
        startDate,
        endDate: `${year}-${lastMonth}-31`,
        // The first sale of the books is 40 days old.
        before: startDate < day(-40) ? before : 0,
        workerName: company.workers.find(({ id }) => id === workerId)?.name,
      };
    });
  });

function shown(
  company: Company,
  { customerId, startDate, endDate, before, ...target }: StoredTarget,
): Target {
  const asked = { customerIds: [customerId], startDate, endDate, status: 4 };
  const completeMoney = sum([before, total(searchDocuments(company, 'salesOutbound', asked), 'totalAmount')]);
  // Ten thousandths of a percent, to two decimals of it.
  return { ...target, completeMoney, complete: Math.round(completeMoney / target.targetMoney) * 100 };
}

export const customerTargetHandlers = handlers({
  '/customer/target/list': ({ condition, ...paging }, { company }) => {
    const found = targets(company).filter(({ customerName, workerName }) =>
      matches(condition, customerName, workerName),
    );
    return page(
      found.map((target) => shown(company, target)),
      paging,
    );
  },
  '/customer/target/del': ([id], { company }) =>
    removeRow(targets(company), id) ? reply(null) : refuse('目标不存在或已删除'),
});
