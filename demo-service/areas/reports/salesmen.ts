import { type BookDocument, type KindName, owedOf, searchDocuments, sum, total } from '../../books';
import type { Company } from '../../installation';
import { cents } from '../../sample/random';
import { displaysOf } from '../display/agreements';
import { photosOf } from '../display/photos';
import { visitsOf } from '../field_work/visitRecords';
import { proportionOf } from './flowGoods';
import { moneyOf } from './lineReports';

type Figures = Record<string, number>;

/** Of what was sold, and in yuan for each customer or display. */
const shares = { sale: 0.01, promotion: 0.02, flow: 0.05 };
const rewards = { trade: 3, visit: 2, develop: 30, display: 20, photo: 1 };

/** What each worker sold, whom he visited and what he displayed from one day to another. */
export function workOf(company: Company, startDate: string, endDate: string) {
  const within = (time = '') => time.slice(0, 10) >= startDate && time.slice(0, 10) <= endDate;
  const audited = (kind: KindName, status: number) =>
    searchDocuments(company, kind, { startDate, endDate, status });
  const sales = audited('salesOutbound', 4);
  const returns = audited('salesReturn', 4);
  const receipts = audited('receipt', 2);
  const salesmen = new Map(company.customers.map(({ id, workerId }) => [id, workerId]));

  return company.workers.map(({ id, name }) => {
    const his = <Row extends { workerId?: number }>(rows: readonly Row[]) =>
      rows.filter(({ workerId }) => workerId === id);
    const sold = sales.filter(({ companyWorkerId }) => companyWorkerId === id);
    const lines = sold.flatMap((sale) => sale.lines);
    const billed = (which: (line: BookDocument['lines'][number]) => boolean) =>
      cents(sum(lines.filter(which).map(moneyOf)));
    const salesVolume = billed(({ goodsId }) => proportionOf(goodsId) === undefined);
    const flowVolume = billed(({ goodsId }) => proportionOf(goodsId) !== undefined);
    const promoteVolume = billed(({ promotionId }) => Boolean(promotionId));
    const tradeNumber = new Set(sold.map(({ merchantId }) => merchantId)).size;
    const debt = sum(sold.map((sale) => owedOf(company, sale.id)));
    const visitNumber = his(visitsOf(company)).filter(({ visitDate }) => within(visitDate)).length;
    const developNumber = his(company.customers).filter(({ createdTime }) => within(createdTime)).length;
    const displayNumber = his(displaysOf(company)).filter((display) => within(display.startDate)).length;
    const displayPhotoNumber = his(photosOf(company)).filter((photo) => within(photo.createdTime)).length;
    return {
      workerName: name,
      sales: {
        salesVolume,
        salesReward: cents(salesVolume * shares.sale),
        flowVolume,
        flowReward: cents(flowVolume * shares.flow),
        promoteVolume,
        promoteReward: cents(promoteVolume * shares.promotion),
        tradeNumber,
        tradeReward: tradeNumber * rewards.trade,
        returnsVolume: total(
          returns.filter(({ companyWorkerId }) => companyWorkerId === id),
          'totalAmount',
        ),
        proceeds: sum([total(sold, 'totalAmount'), -debt]),
        debt,
        receivePayment: total(
          receipts.filter(({ partnerId }) => salesmen.get(Number(partnerId)) === id),
          'paidMoney',
        ),
      },
      visits: {
        visitNumber,
        visitReward: visitNumber * rewards.visit,
        developNumber,
        developReward: developNumber * rewards.develop,
      },
      displays: { displayNumber, displayReward: displayNumber * rewards.display },
      photos: { displayPhotoNumber, xx: displayPhotoNumber * rewards.photo },
    };
  });
}

/** What the salesmen did together; nothing where there are none. */
export function inAll(rows: readonly Figures[]): Figures {
  const fields = Object.keys(rows[0] ?? {});
  return Object.fromEntries(fields.map((field) => [field, sum(rows.map((row) => row[field]))]));
}
