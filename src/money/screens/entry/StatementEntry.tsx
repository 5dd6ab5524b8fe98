import { useState } from 'react';
import { StoredRecord, useLock, useRecord, useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { replaceRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { BottomBar, Button, Cell, Group, toast } from '@/core/ui';
import { Amount, FigurePair, lookup, MoneyField, useLookups, useWork } from '@/documents';
import { isNumberText } from '../../rules/deductionInput';
import type { Side } from '../../rules/documentKinds';
import { emptyMoneyDocument, leftToSettle, moneyTotals } from '../../rules/moneyDocument';
import type { ReconciliationStatement } from '../../rules/statement';
import {
  deductsTooMuch,
  openedStatement,
  statementBody,
  statementProblem,
  statementStatus,
} from '../../rules/statementEntry';
import { type ReconciledLine, reconciledLine } from '../../rules/statementLines';
import { BusinessDocumentPicker } from '../picker/BusinessDocumentPicker';
import { statementCalls } from '../statementCalls';
import { entryWords } from './entryWords';
import { MoneyBalance } from './MoneyBalance';
import { MoneyEntry } from './MoneyEntry';
import { openSettled } from './openSettled';
import { useBalance } from './useBalance';

interface Props {
  side: Side;
  /** The statement that is changed. */
  stored?: ReconciliationStatement;
}

const wanted = { workers: lookup.workers };
const openers = { sales: openSettled('sales'), purchase: openSettled('purchase') };

/** Gathers the documents of a customer or supplier that are reconciled together. */
function Statement({ side, stored }: Props) {
  const calls = statementCalls[side];
  const kind = side === 'sales' ? 'salesStatement' : 'purchaseStatement';
  const way = side === 'sales' ? '收' : '付';
  const user = useLogin(({ login }) => login);
  const work = useWork(
    () => (stored ? openedStatement(side, stored) : emptyMoneyDocument<ReconciledLine>()),
    moneyTotals<ReconciledLine>,
  );
  const { document, current, noteHeader } = work;
  const { header, lines, sums } = document;
  const { lists } = useLookups(wanted);
  const balance = useBalance(side, header.partnerId);

  const lock = useLock();
  const [refused, setRefused] = useState(false);
  const { submit } = useSubmit({
    lock,
    checks: [
      () => {
        const { sums: now } = current();
        const unknown = now.fund > 0 || now.fees > 0 ? balance.missing() : undefined;
        const words = unknown ?? statementProblem(side, current(), balance.account);
        setRefused(words !== undefined);
        return words;
      },
    ],
    checkMs: 2000,
    send: (post) => calls.save(post, statementBody(side, current(), { workers: lists.workers, stored })),
    on: {
      0: () => {
        toast.success('保存成功！', 1000);
        refresh(calls.event);
        replaceRoute('对账单列表');
      },
    },
  });

  const deducted = (caption: string, amount: number) =>
    Math.abs(amount) >= 0.01 && ([caption, amount] as const);
  const deductions = [deducted('资金抵扣：', sums.fund), deducted('费用抵扣：', sums.fees)];
  return (
    <MoneyEntry
      kind={kind}
      work={work}
      stored={stored}
      workers={lists.workers}
      account={balance.account}
      partnerFixed={stored !== undefined}
      above={<Cell label="制单人：" value={stored ? stored.createName : user.username} />}
      picker={(partnerId, take, leave) =>
        side === 'sales' ? (
          <BusinessDocumentPicker
            type={3}
            params={{ customerId: partnerId }}
            close={(chosen) => take(chosen.map((one) => reconciledLine(side, one)))}
            leave={leave}
          />
        ) : (
          <BusinessDocumentPicker
            type={4}
            params={{ supplierId: partnerId }}
            close={(chosen) => take(chosen.map((one) => reconciledLine(side, one)))}
            leave={leave}
          />
        )
      }
      typed={(line, field, text) => ({ ...line, [field]: text })}
      counted
      onOpen={openers[side]}
      errorOf={(line) => (refused && deductsTooMuch(line) ? '超过了应结金额' : undefined)}
      saving={lock.busy}
      footer={
        <BottomBar>
          <Button title="完成" busy={lock.busy} onPress={submit} />
        </BottomBar>
      }
    >
      <Group divided>
        <FigurePair
          figures={[
            ['对账单据数量：', lines.length],
            [`应${way}金额：`, sums.money],
          ]}
        />
        <Amount caption={`应${way}余额：`} value={toFixed(leftToSettle(document))} decides />
        {deductions.some(Boolean) && <FigurePair figures={deductions} />}
        <MoneyBalance account={balance.account} />
        {stored?.status === statementStatus.settled && <Cell label="结账时间：" value={stored.settleTime} />}
        <MoneyField
          label={entryWords[kind].discount}
          value={header.discount}
          placeholder="请填写"
          takes={(text) => {
            if (!isNumberText(text)) toast.fail('请输入数字！', 1000);
            return isNumberText(text);
          }}
          onChange={(discount) => noteHeader({ discount })}
        />
      </Group>
    </MoneyEntry>
  );
}

function StoredStatement({ side, id }: { side: Side; id: number }) {
  const record = useRecord(() => statementCalls[side].load(id), id);
  return <StoredRecord record={record}>{(stored) => <Statement side={side} stored={stored} />}</StoredRecord>;
}

/** A new statement, or the stored one with this id. */
export function StatementEntry({ side, id = 0 }: { side: Side; id?: number }) {
  return id > 0 ? <StoredStatement key={id} side={side} id={id} /> : <Statement side={side} />;
}
