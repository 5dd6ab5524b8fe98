import { floatEq4, toFixed } from '@/core/numbers';
import { asShown, settlementMode } from '@/documents/rules';
import {
  figureOf,
  firstWords,
  type GivenAccount,
  type GivenHeader,
  type GivenLine,
  worthOf,
} from './givenDocument';

export type Deal = '销售' | '采购';

export interface GivenOrder extends GivenHeader {
  readonly itemVoList?: readonly GivenLine[] | null;
  readonly businessAccountList?: readonly GivenAccount[] | null;
}

const missing = (value: unknown) => value === undefined || value === null;

/** Why an order of sold (bought), returned and given lines can't be stored, in the words for the user. */
export function orderProblem(order: GivenOrder, deal: Deal): string | undefined {
  const lines = order.itemVoList ?? [];
  const accounts = order.businessAccountList ?? [];
  const ofKind = (gift: number) => lines.filter((line) => figureOf(line, 'gift') === gift);
  const [sold, gifts, returned] = [ofKind(0), ofKind(1), ofKind(2)];
  const prepaid = figureOf(order, 'settlement') === settlementMode.prepaid;
  const [subCost, fund, fees] = ['subCost', 'fund', 'fees'].map((field) => figureOf(order, field)) as [
    number,
    number,
    number,
  ];
  const [came, back] = [worthOf(sold), worthOf(returned)];
  const off = figureOf(order, 'orientMoney') + figureOf(order, 'fullCutAmount');
  const net = toFixed(came.basic - off - back.basic, 6);
  const netSold = toFixed(came.sold - off - back.sold, 6);
  const beyond = (limit: number) => toFixed(subCost - limit, 4);
  const noAccount = deal === '销售' ? '销账户收款金额不能为空！' : '账户收款金额不能为空！';
  const accountProblems = (wrong: (money: number) => boolean, words: string) =>
    accounts.flatMap((account) => {
      const money = figureOf(account, 'money');
      return [[!account.accountId || !money, noAccount] as const, [wrong(money), words] as const];
    });

  const more = `${deal}总额大于退货总额，`;
  const less = `${deal}总额小于等于退货总额，`;
  const difference = `${deal}额与退货额之差！`;
  return firstWords([
    [
      lines.some((line) => !gifts.includes(line) && (missing(line.basicNumber) || missing(line.price))),
      '产品必须有价格和数量!',
    ],
    [prepaid && returned.length > 0, '先款后货时，不能同时进行退货！'],
    [prepaid && subCost < 0, `只有${deal}订单时，优惠不能小于0！`],
    [!prepaid && gifts.length > 0 && sold.length === 0, `没有${deal}单时，不能有赠品！`],
    [came.basic < 0, `${deal}单金额小于0!`],
    [back.basic < 0, `${deal}退货单金额小于0!`],
    ...(net > 0
      ? ([
          [fund < 0, `${more}使用资金不能小于0！`],
          [fees < 0, `${more}使用费用不能小于0！`],
          ...accountProblems((money) => money < 0, `${more}账户收款金额不能小于0！`),
          [
            beyond(asShown(Math.max(net, netSold))) > floatEq4,
            `${deal}额大于等于退货额时，优惠额不能大于${difference}`,
          ],
          [subCost < 0, `${deal}额大于等于退货额时，优惠额不能小于0！`],
        ] as const)
      : ([
          ...accountProblems((money) => money > 0, `${less}账户收款金额不能大于0！`),
          [
            beyond(-asShown(-Math.min(net, netSold))) < -floatEq4,
            `${deal}额小于等于退货额时，优惠额不能小于${difference}`,
          ],
          [fund > 0, `${deal}小于等于退货总额，不能使用资金！`],
          [fees > 0, `${deal}小于等于退货总额，不能使用费用！`],
        ] as const)),
  ]);
}
