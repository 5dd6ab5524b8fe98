import { day } from '../../clock';
import type { SampleCompany } from '../../sample';
import { owedOf } from '../balances';
import { sum } from '../bills';
import { documentsOf } from '../documents';
import { settledOn } from '../partners';
import type { BookDocument } from '../types';
import { cash, daysAgo } from './parts';
import type { Enter, SampleDocuments } from './types';

const clerk = { workerId: 4, workerName: '赵敏' };

/** Of three open documents one was paid since, one has its receipt waiting for audit, and one is still owed. */
function settle(company: SampleCompany, enter: Enter, kind: 'receipt' | 'payment'): void {
  const settled = kind === 'receipt' ? 'salesOutbound' : 'purchaseReceipt';
  const open = documentsOf(company, settled).filter(({ id }) => owedOf(company, id) > 0);
  open.forEach((document, index) => {
    if (index % 3 === 2) return;
    const money = owedOf(company, document.id);
    const before = settledOn(company, document);
    const item = {
      businessId: document.id,
      busiCode: document.code,
      status: document.status,
      financialStatus: document.financialStatus,
      busiTotalAmount: document.totalAmount,
      fullCutAmount: document.fullCutAmount,
      orientMoney: document.orientMoney,
      busiDiscount: sum([document.fullCutAmount, document.subCost]),
      fund: sum([before.paidMoney, before.fund, before.fees]),
      money,
      busiFund: 0,
      busiFees: 0,
      paidMoney: money,
    };
    enter(kind, {
      ...clerk,
      partnerId: document.merchantId,
      partnerName: document.merchantName,
      companyWorkerId: document.companyWorkerId,
      saleWorkerName: document.companyWorker,
      status: index % 3 ? 1 : 2,
      createdTime: daysAgo(index % 8, index),
      payableMoney: money,
      paidMoney: money,
      discount: 0,
      paymentItemList: [item],
      paymentAccountList: cash(money),
    });
  });
}

function statementLine({ id, code, type, subType, totalAmount, createdTime }: BookDocument) {
  return {
    businessId: id,
    businessCode: code,
    type,
    subType,
    busiCreatedTime: createdTime,
    preFinancialStatus: 1,
    preTotalAmount: totalAmount,
    preTotalSub: 0,
    prePaidMoney: 0,
    preFund: 0,
    preFees: 0,
    fund: 0,
    fees: 0,
  };
}

/** The last document that each side is still owed stands in a statement. */
function reconcile(company: SampleCompany, enter: Enter): void {
  const waiting = new Set(
    documentsOf(company, 'receipt', 'payment').flatMap(({ paymentItemList }) =>
      (paymentItemList as { businessId: number }[]).map(({ businessId }) => businessId),
    ),
  );
  const last = (kind: 'salesOutbound' | 'purchaseReceipt') =>
    documentsOf(company, kind).findLast(({ id }) => owedOf(company, id) > 0 && !waiting.has(id));
  const state = { status: 3, reconcileId: 4, reconcileName: '赵敏', businessNumber: 1, discount: 0 };
  const sale = last('salesOutbound');
  const purchase = last('purchaseReceipt');
  if (sale) {
    const customer = { customerId: sale.merchantId, customerName: sale.merchantName };
    enter('salesStatement', {
      ...state,
      ...customer,
      businessList: [statementLine(sale)],
      createdTime: daysAgo(3),
    });
  }
  if (purchase) {
    const supplier = { supplierId: purchase.merchantId, supplierName: purchase.merchantName };
    enter('purchaseStatement', {
      ...state,
      ...supplier,
      businessList: [statementLine(purchase)],
      createdTime: daysAgo(2),
    });
  }
}

/** A customer took both offers for those who pay in advance; one supplier was paid in advance. */
function prepay({ promotions, customers, suppliers, goods }: SampleCompany, enter: Enter): void {
  const customer = customers.find(({ id }) => id === 3);
  for (const { id, code, name, by, thresholds } of promotions.filter(({ type }) => type === 4)) {
    const payMoney = thresholds[0]?.minValue ?? 0;
    enter('preReceipt', {
      customerId: customer?.id,
      customerName: customer?.name,
      contactor: customer?.contactor,
      phone: customer?.phone,
      promotionId: id,
      promotionCode: code,
      name,
      type: by === 'goods' ? 2 : 1,
      payMoney,
      paymentAccountList: cash(payMoney),
      workerId: 2,
      worker: '李晓峰',
      status: 2,
      createdTime: daysAgo(9, id),
    });
  }
  const supplier = suppliers.find(({ id }) => id === 4);
  const covered = goods.filter(({ supplierId }) => supplierId === supplier?.id).slice(0, 3);
  enter('prePayment', {
    supplierId: supplier?.id,
    supplierName: supplier?.name,
    contactor: supplier?.contactor,
    phone: supplier?.phone,
    code: 'YF2025001',
    name: '旺季预付款',
    type: 1,
    payMoney: 5000,
    bonus: 300,
    paymentAccountList: cash(5000),
    workerId: 1,
    worker: '陈立国',
    createdByName: '赵敏',
    companyOrientPaymentGoodsList: covered.map(({ id, name, barcode, brandName, packNorms, unit }) => ({
      id,
      goodsId: id,
      goodsName: name,
      barcode,
      brandName,
      packNorms,
      unit,
      goodsNumber: 0,
    })),
    status: 4,
    createdTime: daysAgo(15),
  });
}

/** An expense in every state, of every type. */
function spend({ customers, workers, goods }: SampleCompany, enter: Enter): void {
  ['门头陈列', '新品试吃', '进场费', '季度返利', '店庆赞助', '端架陈列'].forEach((activityName, index) => {
    const status = [4, 1, 2, 3, 5, 6][index] ?? 4;
    const customer = customers[index * 5];
    const worker = workers.find(({ id }) => id === customer?.workerId);
    const applyMoney = 200 + index * 50;
    const createdTime = daysAgo(18 - index * 2, index);
    enter('expense', {
      customerId: customer?.id,
      customerName: customer?.name,
      worker: worker?.name,
      departName: '饮品事业部',
      activityName,
      type: (index % 5) + 1,
      subType: index === 1 ? 2 : undefined,
      status,
      applyMoney,
      applyDate: createdTime,
      startDate: day(-10),
      endDate: day(20),
      createdTime,
      costGoodsVoList: goods
        .slice(index, index + 2)
        .map(({ id, name, barcode, brandName, packNorms, unit }) => ({
          id,
          goodsId: id,
          goodsName: name,
          barcode,
          brandName,
          packNorms,
          unit,
          number: 12,
        })),
      auditMoney: [2, 3].includes(status) ? applyMoney : undefined,
      costMoney: status === 3 ? applyMoney : undefined,
      costTime: status === 3 ? daysAgo(4) : undefined,
    });
  });
}

/** Last month's wages, and an incentive for the salesmen. */
function payStaff({ workers }: SampleCompany, enter: Enter): void {
  for (const { id, name, jobTitleId } of workers) {
    const entry = { workerId: id, workerName: name, operator: '赵敏' };
    const salesman = jobTitleId === 2;
    if (salesman)
      enter('staffEntry', {
        ...entry,
        type: 2,
        money: 260 + id * 15,
        note: '新客户开发激励',
        createdTime: daysAgo(12),
      });
    enter('staffEntry', {
      ...entry,
      type: 4,
      money: 5200 + id * 100,
      note: '上月工资',
      createdTime: daysAgo(11),
    });
    enter('staffEntry', {
      ...entry,
      type: 1,
      money: 5000,
      accountId: 2,
      note: '工资发放',
      createdTime: daysAgo(10),
    });
  }
}

export const sampleMoney: SampleDocuments = (company, enter) => {
  settle(company, enter, 'receipt');
  settle(company, enter, 'payment');
  reconcile(company, enter);
  prepay(company, enter);
  spend(company, enter);
  payStaff(company, enter);
};
