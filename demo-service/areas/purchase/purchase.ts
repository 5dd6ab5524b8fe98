import type { NumberLike } from '../../../src/core/numbers';
import {
  balance,
  documentsOf,
  type Entering,
  headerOf,
  linesOf,
  showDocument,
  storeDocument,
  sum,
  supplierAccount,
} from '../../books';
import { handlers, refuse, reply } from '../../handlers';

/** Two presses on an empty page must not leave a receipt that nobody can delete. */
const store = (
  kind: 'purchaseOrder' | 'purchaseReceipt' | 'purchaseReturn',
  header: { merchantId?: NumberLike },
  lines: readonly object[],
  entering: Entering,
) =>
  storeDocument(entering, kind, header, {
    lines,
    problem: () => {
      if (!header.merchantId) return '请选择供货商';
      return lines.length === 0 && '请添加商品';
    },
  });

export const purchaseHandlers = handlers({
  '/common/supplier/get/one': ({ id }, { company }) => {
    const supplier = company.suppliers.find((one) => one.id === Number(id));
    return supplier
      ? reply({ supplier, supplierAccount: supplierAccount(company, supplier.id) })
      : refuse('供货商不存在');
  },
  '/purchase/orient/goods': ({ supplierId }, { company }) =>
    reply(
      documentsOf(company, 'prePayment')
        .filter((payment) => payment.supplierId === supplierId && payment.status > 1)
        .map(({ id, type = 1, companyOrientPaymentGoodsList }) => ({
          companyOrientPayment: { id, type, remainMoney: balance(company, 'supplierPrepaid', id) },
          companyOrientPaymentGoods: companyOrientPaymentGoodsList,
        })),
    ),
  '/app/purchase/save': ({ itemVoList, ...order }, entering) =>
    store('purchaseOrder', order, itemVoList, entering),
  '/purchase/detail': (id, { company }) =>
    showDocument(company, 'purchaseOrder', id, (document) => ({
      ...headerOf(document),
      businessItemList: linesOf(company, document, 'purchase'),
    })),
  '/purchase/save': ({ businessItemList, ...order }, entering) =>
    store('purchaseOrder', order, businessItemList, entering),
  '/inventory/inbound/purchase/save': ({ businessItemList, ...receipt }, entering) =>
    store('purchaseReceipt', receipt, businessItemList, entering),
  '/inventory/inbound/purchase/approve': ({ businessItemList, ...receipt }, entering) =>
    store('purchaseReceipt', receipt, businessItemList, entering),
  '/purchase/return/goods/save/pre/check': ({ merchantId, businessItemList }, { company }) => {
    if (!merchantId) return refuse('请选择供货商');
    const bought = documentsOf(company, 'purchaseReceipt').filter((one) => one.merchantId === merchantId);
    const known = new Set(bought.flatMap(({ lines }) => lines.map(({ goodsId }) => goodsId)));
    const gs = businessItemList.map(({ goodsId }) => goodsId).filter((id) => !known.has(id));
    return { ...reply({ gs, gs2: [] }), code: gs.length > 0 ? 4 : 0 };
  },
  '/purchase/return/goods/check': ({ businessItemList, ...header }, entering) =>
    store('purchaseReturn', header, businessItemList, entering),
  '/batch/purchase/save': (lines, entering) => {
    for (const merchantId of new Set(lines.map((line) => line.merchantId as number))) {
      const own = lines.filter((line) => line.merchantId === merchantId);
      const totalAmount = sum(own.map(({ price, basicNumber }) => Number(price) * Number(basicNumber)));
      const { workerId } = entering.user;
      const header = { merchantId, companyWorkerId: workerId, warehouseId: 1, settlement: 2, totalAmount };
      storeDocument(entering, 'purchaseOrder', { ...header, status: 3 }, { lines: own });
    }
    return reply(null);
  },
  '/purchase/return/goods/save': ({ businessItemList, ...header }, entering) =>
    store('purchaseReturn', header, businessItemList, entering),
});
