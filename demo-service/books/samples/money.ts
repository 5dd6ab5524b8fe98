import { owedOf } from '../balances';
import { documentsOf } from '../documents';
import { cash, daysAgo } from './parts';
import type { SampleDocuments } from './types';

/** Every third sale on credit was paid since; the last receipts and payments wait for audit. */
export const sampleMoney: SampleDocuments = (company, enter) => {
  const paid = (kind: 'receipt' | 'payment', settled: 'salesOutbound' | 'purchaseReceipt') => {
    const open = documentsOf(company, settled).filter(({ id }) => owedOf(company, id) > 0);
    open.forEach((document, index) => {
      if (index % 3 === 2) return;
      const money = owedOf(company, document.id);
      const { id, code, merchantId, merchantName, totalAmount, type, subType, createdTime } = document;
      const business = { businessId: id, busiCode: code, type, subType, busiCreatedTime: createdTime };
      enter(kind, {
        partnerId: merchantId,
        partnerName: merchantName,
        workerId: kind === 'receipt' ? '4' : 4,
        workerName: '赵敏',
        saleWorkerName: document.companyWorker,
        status: index % 3 ? 1 : 2,
        createdTime: daysAgo(index % 8, index),
        payableMoney: money,
        paidMoney: money,
        discount: 0,
        paymentItemList: [
          {
            ...business,
            busiTotalAmount: totalAmount,
            money,
            fund: 0,
            busiFund: 0,
            busiFees: 0,
            paidMoney: money,
          },
        ],
        paymentAccountList: cash(money),
      });
    });
  };
  paid('receipt', 'salesOutbound');
  paid('payment', 'purchaseReceipt');
};
