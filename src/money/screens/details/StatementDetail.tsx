import { formatDate } from '@/core/dates';
import { useRecord } from '@/core/forms';
import { toFixed } from '@/core/numbers';
import type { CustomerAccount, DetailPart, DetailSection } from '@/documents';
import { DocumentDetail, unlessZero } from '@/documents';
import { documentKind, type Side } from '../../rules/documentKinds';
import { leftToSettle } from '../../rules/moneyDocument';
import type { ReconciliationStatement } from '../../rules/statement';
import { openedStatement, type StatementWork, statementStatus } from '../../rules/statementEntry';
import type { ReconciledLine } from '../../rules/statementLines';
import { useBalance } from '../entry/useBalance';
import { statementCalls } from '../statementCalls';
import { statementState } from '../statementState';
import { Vouchers } from './Vouchers';

/** What the details of the two kinds call what is paid and owed. */
const words = {
  sales: { partner: '客户:', paid: '已收金额:', owed: '应收金额:', sum: '应收金额:', left: '应收余额:' },
  purchase: { partner: '供货商:', paid: '已付金额:', owed: '应付余额:', sum: '应付金额:', left: '应付余额:' },
} as const;

const linePart =
  (side: Side) =>
  (line: ReconciledLine, index: number): DetailPart => ({
    title: { number: index + 1, caption: '源单号:', text: line.busiCode },
    facts: [
      [
        ['单据金额:', toFixed(line.busiTotalAmount)],
        ['优惠额:', toFixed(line.busiDiscount)],
      ],
      [
        [words[side].paid, toFixed(line.busiReceived)],
        [words[side].owed, toFixed(line.money)],
      ],
      [unlessZero('已抵扣资金:', line.preFund), unlessZero('已抵扣费用:', line.preFees)],
      [
        ['资金抵扣:', toFixed(line.fund)],
        ['费用抵扣:', toFixed(line.fees)],
      ],
      [
        ['结算状态:', statementState(line.financialStatus)],
        ['单据类型:', documentKind(side, line)?.name],
      ],
      [['单据时间:', line.createdTime]],
      [['备注:', line.note]],
    ],
  });

/** Nothing is there until the balance is known. */
const balance = (amount?: number) => (amount === undefined ? '–' : toFixed(amount));

function totals(
  side: Side,
  work: StatementWork,
  stored: ReconciliationStatement,
  account: CustomerAccount,
): DetailSection {
  const { lines, sums, header } = work;
  return [
    {
      amounts: [
        ['对账单据数量:', lines.length],
        [words[side].sum, toFixed(sums.money)],
      ],
    },
    {
      amounts: [
        ['资金抵扣:', toFixed(sums.fund)],
        ['费用抵扣:', toFixed(sums.fees)],
      ],
    },
    { amounts: [['优惠额:', toFixed(header.discount)]] },
    { decides: [words[side].left, toFixed(leftToSettle(work))] },
    {
      amounts: [
        [`${(account.money ?? 0) < 0 ? '总欠款' : '资金余额'}:`, balance(account.money)],
        ['费用余额:', balance(account.cost)],
      ],
    },
    {
      facts: [
        [stored.status === statementStatus.settled && ['结账时间:', stored.settleTime]],
        [['备注:', stored.note]],
      ],
    },
  ];
}

/** A stored statement for reading, with the partner's balances of today. */
export function StatementDetail({ side, id = 0 }: { side: Side; id?: number }) {
  const record = useRecord(() => statementCalls[side].load(id), id);
  const stored = record.value;
  const work = stored && openedStatement(side, stored);
  const { account } = useBalance(side, work?.header.partnerId);
  const sections: DetailSection[] =
    stored && work
      ? [
          [
            {
              title: { caption: words[side].partner, text: work.header.partnerName },
              facts: [
                [['单号:', stored.code]],
                [['结算状态:', statementState(stored.status)]],
                [['对账时间:', stored.createdTime && formatDate(stored.createdTime, 'yyyy-MM-dd hh:mm:ss')]],
                [
                  ['对账人:', stored.reconcileName],
                  ['制单人:', stored.createName],
                ],
              ],
            },
          ],
          work.lines.map(linePart(side)),
          totals(side, work, stored, account),
          [<Vouchers key="vouchers" caption="对账凭证:" vouchers={work.vouchers} />],
        ]
      : [];
  return <DocumentDetail record={record} sections={sections} />;
}
