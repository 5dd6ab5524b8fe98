/*
 * Lists the records of documents taken out, with their state and times, and leads to a new entry
 * from the bottom bar. Typed text goes to the server as the condition; dates and status are sent
 * without a choice. The event name is the one under which this list is known to the entry form.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { type CardFact, type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { BottomBar, Button, type StatusKind } from '@/core/ui';
import type { DocumentPickup } from '../../rules/pickup/documentPickup';

/**
 * States 1 and 3 look the same on a card, in both word and colour.
 */
const states: Readonly<Record<number, readonly [string, StatusKind]>> = {
  1: ['已还单', 'done'],
  2: ['待还单', 'waiting'],
  3: ['已还单', 'done'],
};

/**
 * `Number` lets a status of '2' find the same entry as 2. A status without an entry leaves value
 * and kind undefined, so the card has the caption without a state.
 */
function stateFact(status: DocumentPickup['status']): CardFact {
  const [value, as] = states[Number(status)] ?? [];
  return { label: '状态：', value, as };
}

/**
 * Stands in for a blank customer or number as well as a missing one, as in records that have only
 * a note.
 */
const unknown = '非系统单据';

const facts = (row: DocumentPickup): RecordFacts => ({
  name: { label: '客户名称：', value: row.customerName || unknown },
  lines: [
    [{ label: '单号：', value: row.businessCode || unknown, as: 'word' }, stateFact(row.status)],
    [
      { label: '取单人：', value: row.takerName, as: 'word' },
      { label: '业务员：', value: row.workerName, as: 'word' },
    ],
    [{ label: '时间：', value: row.createdTime }],
    [{ label: '取单时间：', value: row.takerTime }],
    [{ label: '交账时间：', value: row.backTime }],
    // Whole: of a document that is not in the system it tells everything.
    [{ label: '备注：', value: row.note, as: 'word' }],
  ],
});

/**
 * Always asks for page 1 and varies `size` alone, so each reply is the whole list so far and not a
 * further piece.
 */
const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/worker/business/list', {
    startDate: '',
    endDate: '',
    condition: text,
    currentPage: 1,
    pageSize: size,
    status: null,
  });

export default function DocumentPickupListScreen() {
  return (
    <RecordList
      placeholder="业务员、取单人、客户、业务员"
      behaviour={{ ...byTens, ...whileTyping, ...quiet, start: 20 }}
      event="业务取单"
      load={load}
      facts={facts}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增取单', { id: 0 })} />
        </BottomBar>
      }
    />
  );
}
