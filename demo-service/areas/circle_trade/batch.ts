import { goodsRow } from '../../books/goodsRows';
import { handlers, named, refuse, reply } from '../../handlers';
import { orderFromCart } from './orders';
import { approvedSuppliers } from './suppliers';

export const batchOrderHandlers = handlers({
  '/business/circle/purchase/batch/goods/suppliers': ({ keyword }, { company }) =>
    reply(named(approvedSuppliers(company), keyword).map(({ id, name }) => ({ id, name }))),
  '/business/circle/purchase/batch/goods/submit': (lines, { company }) => {
    const ids = new Set(approvedSuppliers(company).map(({ id }) => id));
    const stray = lines.find(({ merchantId }) => !ids.has(Number(merchantId)));
    if (stray) return refuse(`${stray.goodsName}的供货商不接受批量报货！`);
    for (const { id, onlineId } of approvedSuppliers(company)) {
      const ordered = lines
        .filter(({ merchantId }) => merchantId === id)
        .flatMap(({ goodsId, basicNumber }) => {
          const goods = company.goods.find((one) => one.id === goodsId);
          if (!goods) return [];
          const { unit, price, ...row } = goodsRow(company, goods, 'purchase');
          const count = Number(basicNumber);
          const counts = { saleUnitNumber: count, number: count, numberStr: `${count}${unit}` };
          return [{ ...row, ...counts, unit, price, saleUnit: unit, saleUnitPrice: price }];
        });
      orderFromCart(company, onlineId, ordered);
    }
    return reply(null);
  },
});
