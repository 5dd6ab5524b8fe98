/*
 * Lets a user gather a partner's documents into a reconciliation statement, for sales or purchase.
 * StatementEntry loads the stored statement, if any, and Statement edits a working copy of it
 * through MoneyEntry. The side runs through everything: it picks the service calls, the wording,
 * the rules and the picker's parameters. Saving runs the checks against the partner's balance and
 * the opening sums, then sends the current copy and returns to the list.
 */
import { useState } from 'react';
import type { Ask } from '@/core/api';
import { orSay, StoredOrNew, useLookups, useSubmit, useToList } from '@/core/forms';
import { useHeader } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { Cell, Group, toast } from '@/core/ui';
import { Amount, FigurePair, lookup, MoneyField, useWork, useWriter } from '@/documents';
import type { Side } from '../../rules/documentKinds';
import { emptyMoneyDocument, leftToSettle, moneyTotals } from '../../rules/moneyDocument';
import type { ReconciliationStatement } from '../../rules/statement';
import {
  deductsTooMuch,
  openedStatement,
  reconcilerOf,
  statementBody,
  statementProblems,
  statementStatus,
} from '../../rules/statementEntry';
import { type ReconciledLine, reconciledLine } from '../../rules/statementLines';
import { statementCalls } from '../statementCalls';
import { deductionSums } from './deductionSums';
import { entryWords } from './entryWords';
import { MoneyBalance } from './MoneyBalance';
import { MoneyEntry } from './MoneyEntry';
import { takesAmount } from './takesAmount';
import { useBalance } from './useBalance';
import { useMoneyChecks } from './useMoneyChecks';

interface Props {
  side: Side;
  /** The statement that is changed. */
  stored?: ReconciliationStatement;
}

/**
 * The kind selects wording and amount checks, while the service calls and statement rules are
 * selected by the side itself.
 */
const kinds = { sales: 'salesStatement', purchase: 'purchaseStatement' } as const;
const wanted = { workers: (ask: Ask) => orSay(lookup.workers(ask)) };

/** Gathers the documents of a customer or supplier that are reconciled together. */
function Statement({ side, stored }: Props) {
  const calls = statementCalls[side];
  const kind = kinds[side];
  // Fills the captions: 应收金额 for sales, 应付金额 for purchase.
  const way = side === 'sales' ? '收' : '付';
  const user = useWriter();
  const work = useWork(
    () => (stored ? openedStatement(side, stored) : emptyMoneyDocument<ReconciledLine>()),
    moneyTotals<ReconciledLine>,
  );
  const { document, current, noteHeader } = work;
  const { header, lines, sums } = document;
  // useState keeps the sums of the first render, and no setter is taken, so later edits leave them
  // alone. statementProblems can thus compare the document now with the one that was opened; for a
  // new statement these are the sums of an empty document.
  const [before] = useState(sums);
  const { lists, refilling } = useLookups(wanted);
  const balance = useBalance(side, header.partnerId);

  const toList = useToList('对账单列表', { event: calls.event });
  // The rules receive the document, the partner's account and the opening sums; what they find
  // comes back as refused, which the lines and the balance both show.
  const { check, refused } = useMoneyChecks(work, balance, (now, account) =>
    statementProblems(side, now, account, before),
  );
  const { submit, busy } = useSubmit({
    checks: [refilling(check)],
    checkMs: 2000,
    // current() is read when the request is made, as document here belongs to an earlier render.
    // The stored statement goes along so that statementBody can tell a change from a new one.
    send: (post) => calls.save(post, statementBody(side, current(), { workers: lists.workers, stored })),
    on: {
      // The toast is raised before leaving for the list.
      0: () => {
        toast.success('保存成功！', 1000);
        toList();
      },
    },
  });

  // Typing puts the text as it stands into the named field and touches nothing else on the line,
  // unlike payments, which pass through typedLine. The settlement time appears only on a stored
  // statement whose status is settled, and the discount field is shown even without lines.
  return (
    <MoneyEntry
      kind={kind}
      work={work}
      stored={stored}
      workers={lists.workers}
      workerName={reconcilerOf(header, { workers: lists.workers, stored })}
      account={balance.account}
      above={<Cell label="制单人：" value={stored ? stored.createName : user.username} />}
      picker={{
        type: side === 'sales' ? 3 : 4,
        // The partner's id goes under a name that depends on the side: partner 7 becomes {
        // customerId: 7 } for sales and { supplierId: 7 } for purchase.
        params: (partnerId) => (side === 'sales' ? { customerId: partnerId } : { supplierId: partnerId }),
        toLine: (document) => reconciledLine(side, document),
      }}
      typed={(line, { field, text }) => ({ ...line, [field]: text })}
      refused={refused}
      tooMuch={deductsTooMuch}
      save={{ title: '完成', busy, onPress: submit }}
    >
      <Group divided>
        <FigurePair
          figures={[
            ['对账单据数量：', lines.length],
            [`应${way}金额：`, sums.money],
          ]}
        />
        <Amount caption={`应${way}余额：`} value={toFixed(leftToSettle(document))} decides />
        {deductionSums(sums)}
        <MoneyBalance account={balance.account} refused={refused} />
        {stored?.status === statementStatus.settled && <Cell label="结账时间：" value={stored.settleTime} />}
        <MoneyField
          label={entryWords[kind].discount}
          value={header.discount}
          placeholder="请填写"
          signed={sums.money < 0}
          takes={(text) => takesAmount(text, kind)}
          onChange={(discount) => noteHeader({ discount })}
        />
      </Group>
    </MoneyEntry>
  );
}

/** A new statement, or the stored one with this id. */
export function StatementEntry({ side, id = 0 }: { side: Side; id?: number }) {
  // A sales statement with id 12 is titled 修改销售对账单; with id 0 the title is passed as undefined.
  useHeader({ title: id > 0 ? `修改${entryWords[kinds[side]].document}` : undefined });
  // The requested id is written over the loaded one, so the form works with the id it was opened
  // by, whatever the answer holds.
  return (
    <StoredOrNew id={id} load={statementCalls[side].load}>
      {(stored) => <Statement side={side} stored={stored && { ...stored, id }} />}
    </StoredOrNew>
  );
}
