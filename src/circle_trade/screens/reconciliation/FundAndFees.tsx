/*
 * Shows a month's opening and closing funds and fees as one card, and the documents behind them in
 * a sheet. The summary comes in ready loaded through `record`, and Figures draws the card once
 * there is a value. Pressing the card opens the sheet, where two dates narrow the documents that
 * FundDocuments loads by itself. The open flag and both dates live in FundAndFees, above the
 * sheet, so that closing the sheet does not reset the chosen days.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import { RecordCard, type RecordFacts } from '@/core/records';
import { DateCell, Group } from '@/core/ui';
import {
  documentKind,
  monthStatus,
  type ReconciliationFundDetail,
  type ReconciliationFundSummary,
  usedMoney,
} from '../../rules/reconciliation';
import { BehindSheet, Figures, type FiguresProps, type Month } from './month';

const documentFacts = (document: ReconciliationFundDetail): RecordFacts => ({
  lines: [
    [
      { label: '单号:', value: document.busiCode, as: 'word' },
      { label: '业务员:', value: document.operator },
    ],
    [
      { label: '单据类型:', value: documentKind(document), as: 'word' },
      { label: '数量:', value: document.totalNumber, as: 'number' },
    ],
    [{ label: '单据金额:', value: toFixed(document.busiTotalAmount), as: 'number' }],
    [
      { label: '资金明细:', value: toFixed(document.money), as: 'number' },
      { label: '费用明细:', value: toFixed(document.cost), as: 'number' },
    ],
    [
      { label: '营销部门:', value: document.departName },
      { label: '时间:', value: document.createdTime },
    ],
  ],
  note: { label: '备注:', value: document.note, whole: true },
});

/**
 * The two change lines are worked out here from the opening and closing amounts; usedMoney takes
 * the opening amount first, so the order of the arguments matters.
 */
const fundFacts = (funds: ReconciliationFundSummary): RecordFacts => ({
  lines: [
    [
      { label: '月份：', value: funds.reconMonth, as: 'word' },
      { label: '对账状态：', value: monthStatus(funds.status), as: 'word' },
    ],
    [
      { label: '期初资金：', value: toFixed(funds.money), as: 'number' },
      { label: '期末资金：', value: toFixed(funds.lastMoney), as: 'number' },
    ],
    [{ label: '资金变动额：', value: usedMoney(funds.money, funds.lastMoney), as: 'number' }],
    [
      { label: '期初费用:', value: toFixed(funds.cost), as: 'number' },
      { label: '期末费用：', value: toFixed(funds.lastCost), as: 'number' },
    ],
    [{ label: '费用变动额：', value: usedMoney(funds.cost, funds.lastCost), as: 'number' }],
    [{ label: '定向预收款期末余额：', value: toFixed(funds.lastOrientMoney), as: 'number' }],
  ],
});

export function FundAndFees({ month, record }: FiguresProps<ReconciliationFundSummary>) {
  const [open, setOpen] = useState(false);
  // An empty string means that no day was picked; FundDocuments turns it into null for the
  // service.
  const [startDate, setStart] = useState('');
  const [endDate, setEnd] = useState('');
  return (
    <Figures record={record}>
      {(funds) => (
        <>
          <RecordCard row={funds} facts={fundFacts} onPress={() => setOpen(true)} />
          <BehindSheet visible={open} title="资金与费用明细" onClose={() => setOpen(false)}>
            <Group divided>
              <DateCell label="开始时间" value={startDate} onPick={setStart} />
              <DateCell label="结束时间" value={endDate} onPick={setEnd} />
            </Group>
            <FundDocuments month={month} startDate={startDate} endDate={endDate} />
          </BehindSheet>
        </>
      )}
    </Figures>
  );
}

/**
 * The rest pattern gathers the two dates into `days`, which serves as the list's filters as it is.
 * The month stays outside them and is read straight from the props.
 */
function FundDocuments({ month, ...days }: { month: Month; startDate: string; endDate: string }) {
  const list = useGrowingList<ReconciliationFundDetail, typeof days, ReconciliationFundDetail[]>({
    growOn: 'never',
    pull: 'none',
    filters: days,
    // The service gives a plain array without page or size, so this list has nothing to grow by.
    // With a start date picked and no end date, the request carries that start date and an endDate
    // of null.
    load: ({ filters }) =>
      apiRequest('/business/circle/reconciliation/fund/detail', {
        busiType: null,
        startDate: filters.startDate || null,
        endDate: filters.endDate || null,
        supplierCompanyId: month.supplierId,
        reconMonth: month.reconMonth,
      }),
  });
  return <GrowingListView list={list} row={(row) => <RecordCard row={row} facts={documentFacts} />} />;
}
