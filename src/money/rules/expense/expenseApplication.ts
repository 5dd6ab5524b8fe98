import { exact, type NumberLike, numberOf } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import type { StoredFile } from '@/core/storedFile';
import { type GoodsLine, sentAmount } from '@/documents/rules';
import { isAmount } from '../isAmount';
import { expenseType, promotionType } from './customerExpense';

export interface ExpenseLine
  extends Pick<
    GoodsLine,
    'id' | 'goodsId' | 'goodsName' | 'barcode' | 'brandName' | 'packNorms' | 'unit' | 'number'
  > {
  money: NumberLike;
}

/** All that the form holds; what is checked and sent depends on the type. */
export interface ExpenseApplication {
  type: number;
  customerId?: number;
  customerName?: string;
  shopId?: number;
  shopName?: string;
  activityName: string;
  applyMoney: string;
  subType?: number;
  expectedSales: string;
  lowestSales: string;
  rebateProduct: string;
  ratio: string;
  entryDate: string;
  startDate: string;
  endDate: string;
  note: string;
  receipt: StoredFile[];
  voucher: StoredFile[];
  goods: ExpenseLine[];
}

type Field = keyof ExpenseApplication;

export const newApplication = (
  today: string,
  customer: { customerId?: number; customerName?: string } = {},
): ExpenseApplication => ({
  type: expenseType.storeEntry,
  ...customer,
  activityName: '',
  applyMoney: '',
  expectedSales: '',
  lowestSales: '',
  rebateProduct: '',
  ratio: '',
  entryDate: today,
  startDate: today,
  endDate: today,
  note: '',
  receipt: [],
  voucher: [],
  goods: [],
});

/** Whether goods stand in an expense, and what is typed about them. */
export const hasGoods = ({ type }: ExpenseApplication): boolean =>
  type === expenseType.promotion || type === expenseType.storeEntry;
export const hasPrice = ({ type, subType }: Pick<ExpenseApplication, 'type' | 'subType'>): boolean =>
  type === expenseType.promotion && subType === promotionType.nearDate;
export const hasQuantity = (of: Pick<ExpenseApplication, 'type' | 'subType'>): boolean =>
  hasPrice(of) || (of.type === expenseType.promotion && of.subType === promotionType.tasting);

export const madeUp = ({ number, money }: { number?: NumberLike; money?: NumberLike }): number =>
  exact(numberOf(number) * numberOf(money));

/** The lines follow the goods chosen in the picker; whoever stays keeps what was typed. */
export const withChosen = (lines: readonly ExpenseLine[], chosen: readonly GoodsLine[]): ExpenseLine[] =>
  chosen.map((row) => {
    const { id, goodsId, goodsName, barcode, brandName, packNorms, unit } = row;
    const known = lines.find((line) => line.goodsId === goodsId);
    return known ?? { id, goodsId, goodsName, barcode, brandName, packNorms, unit, number: 0, money: 0 };
  });

export function applicationProblems(form: ExpenseApplication): Problem<Field>[] {
  const { type, subType, applyMoney, expectedSales, startDate, endDate, goods } = form;
  const customer = [!form.customerId, 'customerId', '客户名称必填，请选择!'] as const;
  const activity = [!form.activityName, 'activityName', '活动名称必填，请填写!'] as const;
  const amount = [!(numberOf(applyMoney) > 0), 'applyMoney', '费用金额必填，请填写！'] as const;
  const chosen = [goods.length === 0, 'goods', '促销商品必填，请选择！'] as const;
  const dates = [startDate > endDate, 'endDate', '结束日期不能小于开始日期，请选择！'] as const;
  switch (type) {
    case expenseType.promotion:
      return problemsOf<Field>(
        customer,
        activity,
        amount,
        [!subType, 'subType', '促销费用类型必填，请选择！'],
        [
          !isAmount(expectedSales) || numberOf(expectedSales) < 0,
          'expectedSales',
          '预估销售额必填，请填写！',
        ],
        chosen,
        dates,
      );
    case expenseType.storeEntry:
      return problemsOf<Field>(
        customer,
        [!form.entryDate, 'entryDate', '进场时间必填，请选择！'],
        activity,
        amount,
        [!form.receipt[0]?.url, 'receipt', '收货单必填，请上传！'],
        [!form.voucher[0]?.url, 'voucher', '扣款凭证必填，请上传！'],
        chosen,
      );
    case expenseType.rebate:
      return problemsOf<Field>(
        customer,
        activity,
        [!/^\d+$/.test(form.ratio), 'ratio', '返利比例为正整数，请填写！'],
        dates,
      );
    default:
      return problemsOf<Field>(customer, activity, amount);
  }
}

/** The goods as the service keeps them. Those of a store entry have no quantities at all. */
function sentGoods(form: ExpenseApplication) {
  const priced = hasPrice(form);
  return form.goods.map(({ number, money, ...goods }) => ({
    ...goods,
    ...(form.type === expenseType.promotion && {
      number: hasQuantity(form) ? sentAmount(number) : null,
      money: priced ? sentAmount(money) : null,
      total: priced ? madeUp({ number, money }) : null,
    }),
  }));
}

export function applicationBody(form: ExpenseApplication) {
  const { type, customerId, customerName, activityName, applyMoney, note, startDate, endDate } = form;
  const every = { type, customerId, customerName, activityName, note };
  switch (type) {
    case expenseType.promotion: {
      const { subType, expectedSales: salesMoney } = form;
      return {
        ...every,
        applyMoney,
        subType,
        salesMoney,
        startDate,
        endDate,
        costGoodsVoList: sentGoods(form),
      };
    }
    case expenseType.storeEntry: {
      const { shopId = '', shopName = '', entryDate, receipt: receiptList, voucher: voucherList } = form;
      const shop = { shopId, shopName, startDate: entryDate, receiptList, voucherList };
      return { ...every, applyMoney, ...shop, costGoodsVoList: sentGoods(form) };
    }
    case expenseType.rebate: {
      const { ratio, rebateProduct, lowestSales } = form;
      return { ...every, startDate, endDate, ratio, rebateProduct, salesMoney: numberOf(lowestSales) };
    }
    default:
      return { ...every, applyMoney };
  }
}

export type ExpenseBody = ReturnType<typeof applicationBody>;
