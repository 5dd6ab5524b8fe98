import type { SampleCompany } from '../../sample';
import { cents, randomFrom } from '../../sample/random';
import { documentsOf } from '../documents';
import { amountOf, cash, daysAgo, keeper, ofCustomer, sampleLine } from './parts';
import type { Enter, SampleDocuments } from './types';

/** Forty orders of the last weeks in every state; the first 25 are delivered, every second of them for cash. */
function orders(company: SampleCompany, enter: Enter): void {
  const random = randomFrom(59);
  for (let index = 0; index < 40; index++) {
    const worker = company.workers[[1, 4, 5][index % 3] ?? 1];
    const first = random.whole(0, 300);
    const lines = Array.from({ length: random.whole(1, 6) }, (_, step) =>
      sampleLine(company, first + step * 4 + 3, random.whole(2, 30), 'sale'),
    );
    const totalAmount = amountOf(lines);
    const paidMoney = index < 25 && index % 2 ? totalAmount : 0;
    const header = {
      ...ofCustomer(company, ((index * 3) % 60) + 1),
      ...keeper,
      companyWorkerId: worker?.id,
      departId: worker?.salePartmentId,
      createByName: worker?.name,
      createdTime: daysAgo(40 - index, index),
      status: 1,
      warehouseId: 1,
      saleStyle: (index % 3) + 1,
      settlement: 2 + (index % 3),
      invoice: 2,
      totalAmount,
      paidMoney,
      businessAccountList: paidMoney ? cash(paidMoney) : [],
      note: index % 9 === 0 ? '下午两点后送货' : null,
    };
    enter('salesOrder', header, lines);
  }
  for (const { id } of documentsOf(company, 'salesOrder')) {
    const status = id <= 25 ? 4 : ((id - 1) % 3) + 1;
    const { outboundId } = enter('salesOrder', { id, status: Math.min(status, 3) });
    if (status === 4) enter('salesOutbound', { id: Number(outboundId), status });
  }
}

export const sampleSales: SampleDocuments = (company, enter) => {
  orders(company, enter);
  const delivered = documentsOf(company, 'salesOutbound').filter(({ status }) => status === 4);
  delivered.forEach((sale, index) => {
    const [line] = sale.lines;
    if (!line || index % 5) return;
    const price = Number(line.reservedNumber5);
    const about = { ...ofCustomer(company, Number(sale.merchantId)), ...keeper, warehouseId: 1 };
    const created = { createdTime: daysAgo(30 - index, index), status: index % 2 ? 3 : 4 };
    const back = { ...line, number: 1, basicNumber: 1, numberStr: `1${line.unit}` };
    enter(
      'salesReturn',
      { ...about, ...created, saleStyle: 1, reservedStr1: '临期退货', totalAmount: price },
      [back],
    );
    if (index % 10) return;
    // Sold too dear by a tenth.
    const now = cents(price * 0.9);
    const adjusted = { ...line, reservedNumber3: price, reservedNumber5: now, price: now };
    const totalAmount = cents(Number(line.number) * (now - price));
    enter('salesAdjustment', { ...about, ...created, warehouseId: undefined, totalAmount }, [adjusted]);
  });
};

/** Sales straight from the van, paid at once: so that today and yesterday have sales on every day of the month. */
export const sampleVanSales: SampleDocuments = (company, enter) => {
  for (let index = 0; index < 8; index++) {
    // Two goods sell in every part of the town.
    const lines = [300, 307, 310 + index * 5].map((place) =>
      sampleLine(company, place, 6 + 17 * (index % 5), 'sale'),
    );
    const totalAmount = amountOf(lines);
    const header = {
      ...ofCustomer(company, 71 + ((index * 21) % 130)),
      ...keeper,
      createdTime: daysAgo(index % 2, index),
      status: 4,
      warehouseId: 1,
      saleStyle: 1,
      settlement: 2,
      totalAmount,
      paidMoney: totalAmount,
      businessAccountList: cash(totalAmount),
    };
    enter('salesOutbound', header, lines);
  }
};
