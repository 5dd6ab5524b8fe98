import { balance, documentsOf, storeDocument, supplierAccount } from '../books';
import { handlers, refuse, reply } from '../handlers';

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
    storeDocument(entering, 'purchaseOrder', order, itemVoList),
  '/purchase/return/goods/save': ({ businessItemList, ...header }, entering) =>
    storeDocument(entering, 'purchaseReturn', header, businessItemList),
});
