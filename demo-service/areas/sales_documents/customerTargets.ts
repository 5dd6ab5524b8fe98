import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day } from '../../clock';
import { handlers, matches, page, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { randomFrom } from '../../sample/random';

type Target = RowOf<ReplyOf<'/customer/target/list'>>;

const targets = (company: Company) =>
  company.table<Target>('customerTargets', () => {
    const random = randomFrom(71);
    const [year = '', month = ''] = day(0).split('-');
    const quarter = Math.ceil(Number(month) / 3);
    const periods = [`${year}-${month}`, `${year}年第${quarter}季度`, `${year}年`];
    return company.customers.slice(0, 25).map(({ name, workerId }, index) => {
      const type = (index % 3) + 1;
      const targetMoney = random.whole(1, 6) * type;
      const completeMoney = random.money(2000, targetMoney * 10_000);
      return {
        id: index + 1,
        customerName: name,
        type,
        targetTime: periods[type - 1],
        targetMoney,
        completeMoney,
        // Ten thousandths of a percent, to two decimals of it.
        complete: Math.round(completeMoney / targetMoney) * 100,
        workerName: company.workers.find(({ id }) => id === workerId)?.name,
      };
    });
  });

export const customerTargetHandlers = handlers({
  '/customer/target/list': ({ condition, ...paging }, { company }) =>
    page(
      targets(company).filter(({ customerName, workerName }) => matches(condition, customerName, workerName)),
      paging,
    ),
  '/customer/target/del': ([id], { company }) =>
    removeRow(targets(company), id) ? reply(null) : refuse('目标不存在或已删除'),
});
