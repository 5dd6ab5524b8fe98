import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { equal, numberOf } from '../../../src/core/numbers';
import {
  type Asked,
  type BookDocument,
  balance,
  deleteDocument,
  type Entering,
  findDocument,
  headerOf,
  pageOfDocuments,
  searchDocuments,
  showDocument,
  storeDocument,
  sum,
} from '../../books';
import { orientType } from '../../books/goodsRows';
import { handlers, refuse, reply } from '../../handlers';
import type { SampleCompany } from '../../sample';

type Kind = 'preReceipt' | 'prePayment';
type Prepayment = ReplyOf<'/customer/orient/payment/detail'>;
type Promotion = ReplyOf<'/customer/orient/payment/promotion/list'>[number];

function goodsOf({ goods }: SampleCompany, goodsId: number) {
  const { name, barcode, brandName, packNorms, unit } = goods.find(({ id }) => id === goodsId) ?? {};
  return { id: goodsId, goodsId, goodsName: name, barcode, brandName, packNorms, unit };
}

/** What customers can pay for in advance. */
const promotionsOf = (company: SampleCompany): Promotion[] =>
  company.promotions
    .filter(({ type, status }) => type === 4 && status === 1)
    .map(({ id, name, by, thresholds, goodsIds }) => ({
      id,
      name,
      subType: orientType[by ?? 'money'],
      ranges: thresholds.map(({ minValue, promotionValue }, index) => ({
        id: id * 10 + index,
        minValue,
        promotionValue,
      })),
      giftList: thresholds.flatMap(({ gifts }, index) =>
        gifts.map(({ goodsId, number }) => ({
          ...goodsOf(company, goodsId),
          rangeId: id * 10 + index,
          number,
        })),
      ),
      goodsList: goodsIds.map((goodsId) => goodsOf(company, goodsId)),
    }));

const workerIn = ({ workers }: SampleCompany, workerId?: number) =>
  workers.find(({ id }) => id === workerId)?.name;

/** A customer pays exactly what a promotion asks for; the service knows what that brings him. */
function storePreReceipt(payment: BodyOf<'/customer/orient/payment/save'>, entering: Entering) {
  const { company } = entering;
  const promotion = promotionsOf(company).find(({ id }) => id === payment.promotionId);
  const customer = company.customers.find(({ id }) => id === payment.customerId);
  const tier = promotion?.ranges?.find(({ minValue }) => equal(minValue, payment.payMoney));
  if (!customer) return refuse<null>('请选择客户');
  if (!promotion || !tier) return refuse<null>('活动不存在或已结束');
  const gifts = (promotion.giftList ?? []).filter(({ rangeId }) => rangeId === tier.id);
  return storeDocument(entering, 'preReceipt', {
    ...payment,
    name: promotion.name,
    type: promotion.subType,
    promotionCode: company.promotions.find(({ id }) => id === promotion.id)?.code,
    customerName: customer.name,
    contactor: customer.contactor,
    phone: customer.phone,
    worker: workerIn(company, payment.workerId),
    money: sum([payment.payMoney, tier.promotionValue]),
    customerOrientPaymentGoodsList: gifts.map(({ number, rangeId: _, ...goods }) => ({
      ...goods,
      goodsNumber: numberOf(number),
    })),
  });
}

function storePrePayment(payment: BodyOf<'/company/orient/payment/save'>, entering: Entering) {
  const { company } = entering;
  const supplier = company.suppliers.find(({ id }) => id === payment.supplierId);
  if (!supplier) return refuse<null>('请选择供货商');
  const { contactor, phone } = supplier;
  const lines = payment.companyOrientPaymentGoodsList;
  const last = Math.max(0, ...lines.map(({ id }) => numberOf(id)));
  const companyOrientPaymentGoodsList = lines.map((line, index) => ({
    ...line,
    id: line.id || last + index + 1,
  }));
  const answer = storeDocument(entering, 'prePayment', {
    ...payment,
    contactor,
    phone,
    companyOrientPaymentGoodsList,
  });
  // The buyer gives these records their numbers, also later.
  const stored = answer.code === 0 && payment.id ? findDocument(company, payment.id) : undefined;
  if (stored) stored.code = payment.code;
  return answer;
}

/** A record with what is left of it, in money or in pieces. */
function shown(company: SampleCompany, payment: BookDocument): Prepayment {
  const account = payment.kind === 'preReceipt' ? 'customerPrepaid' : 'supplierPrepaid';
  const left = balance(company, account, payment.id);
  const { createByName, ...header } = headerOf(payment);
  return {
    ...(header as Prepayment),
    createdByName: createByName,
    ...(payment.type === orientType.goods ? { remainNumber: left } : { remainMoney: left }),
  };
}

function list(company: SampleCompany, kind: Kind, { type, ...asked }: Asked & { type?: number | string }) {
  const found = searchDocuments(company, kind, asked).filter(
    (payment) => !type || payment.type === Number(type),
  );
  return pageOfDocuments<Prepayment>(found, asked, (payment) => shown(company, payment));
}

function remove(company: SampleCompany, kind: Kind, id: number) {
  const drawn = company.accountMovements.some(
    ({ account, ownerId, documentId }) => account.endsWith('Prepaid') && ownerId === id && documentId !== id,
  );
  return drawn ? refuse<null>('已有单据使用，不能删除') : deleteDocument(company, kind, id);
}

export const prepaymentHandlers = handlers({
  '/customer/orient/payment/list': (asked, { company }) => list(company, 'preReceipt', asked),
  '/company/orient/payment/list': (asked, { company }) => list(company, 'prePayment', asked),
  '/customer/orient/payment/detail': ({ id }, { company }) =>
    showDocument(company, 'preReceipt', id, (payment) => shown(company, payment)),
  '/company/orient/payment/detail': ({ id }, { company }) =>
    showDocument(company, 'prePayment', id, (payment) => ({
      ...shown(company, payment),
      companyOrientPaymentGoodsList: (shown(company, payment).companyOrientPaymentGoodsList ?? []).map(
        ({ goodsId = 0, ...line }) => ({ ...goodsOf(company, goodsId), ...line }),
      ),
    })),
  '/customer/orient/payment/promotion/list': (_, { company }) => reply(promotionsOf(company)),
  '/customer/orient/payment/save': storePreReceipt,
  '/customer/orient/payment/check': storePreReceipt,
  '/company/orient/payment/save': storePrePayment,
  '/company/orient/payment/check': storePrePayment,
  '/customer/orient/payment/del': ({ id }, { company }) => remove(company, 'preReceipt', id),
  '/company/orient/payment/del': ({ id }, { company }) => remove(company, 'prePayment', id),
});
