import type { ApiResult, ReplyOf } from '@/core/api';
import type { CustomerAccount } from '@/documents/rules';
import { answering, refused } from '../answering';
import { anyOf } from '../conditions';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { usableBalances } from './usableBalances';

type Prepayment = Row<'company_orient_payment'> & { id: number; type: number; remainMoney: number };
type Supplier = Partial<Row<'supplier'>> & ReplyOf<'/common/supplier/get/one'>['supplier'];
type PrepaidGoods = Row<'company_orient_payment_goods'>;

interface SupplierTerms {
  supplier: NonNullable<Supplier>;
  supplierAccount: (CustomerAccount & Row<'supplier_account'>)[];
  companyOrientPayment: Prepayment[];
  companyOrientPaymentGoods: PrepaidGoods[];
}

/** A supplier with what may still be paid from our fund and fees with him, and what we paid him in advance. */
export async function getGhsInfo(supplierId?: number): Promise<ApiResult<SupplierTerms>> {
  if (!supplierId) return refused('缺少参数');
  return answering(async ({ companyId }) => {
    const ofSupplier = 'a where a.supplierId = ? and a.companyId = ? order by a.id';
    const values = [supplierId, companyId];
    const [[supplier = {}], supplierAccount, companyOrientPayment, companyOrientPaymentGoods] =
      await Promise.all([
        store.all<NonNullable<Supplier>>('select * from supplier where id = ? and companyId = ?', values),
        store.all<SupplierTerms['supplierAccount'][number]>(
          `select a.*, ${usableBalances('supplier')} from supplier_account ${ofSupplier}`,
          values,
        ),
        store.all<Prepayment>(`select * from company_orient_payment ${ofSupplier}`, values),
        store.all<PrepaidGoods>(`select * from company_orient_payment_goods ${ofSupplier}`, values),
      ]);
    return { supplier, supplierAccount, companyOrientPayment, companyOrientPaymentGoods };
  });
}

interface PrepaymentWithGoods {
  companyOrientPayment: Prepayment;
  companyOrientPaymentGoods?: PrepaidGoods[];
}

/** Open payments in advance with their goods; none at all while no goods are named. */
export async function getCgdDxyfkGoodsList(supplierId?: number): Promise<ApiResult<PrepaymentWithGoods[]>> {
  if (!supplierId) return refused('缺少参数');
  return answering(async ({ companyId }) => {
    const payments = await store.all<Prepayment>(
      'select * from company_orient_payment where companyId = ? and supplierId = ? and status = 2 order by id',
      [companyId, supplierId],
    );
    const of = anyOf(
      'companyOrientPayment',
      payments.map(({ id }) => id),
    );
    const goods = await store.all<PrepaidGoods>(
      `select * from company_orient_payment_goods where ${of.sql} order by id`,
      of.values,
    );
    if (!goods.length) return [];
    return payments.map((companyOrientPayment) => {
      const own = goods.filter((one) => one.companyOrientPayment === companyOrientPayment.id);
      return { companyOrientPayment, companyOrientPaymentGoods: own.length > 0 ? own : undefined };
    });
  });
}
