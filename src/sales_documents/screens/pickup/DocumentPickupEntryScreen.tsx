/*
 * Form in which a taker is recorded together with the documents taken out, or with a note instead.
 * One `pickup` value holds the whole entry; the rows, the picker and the cards change parts of it,
 * and the checks and the request read it whole. The note field is shown only while no document is
 * chosen. After a successful save the screen returns to the pickup list.
 */
import { StyleSheet, View } from 'react-native';
import { cgjsfsTP, getTypeName, saleStyleTP } from '@/core/dictionaries';
import { FormPage, useFields, useSubmit, useToList } from '@/core/forms';
import { RecordCard, type RecordFacts, useRowActions } from '@/core/records';
import { Group, NoteField, PlusRow, Pointed, space, toast } from '@/core/ui';
import {
  type Pickup,
  type PickupDocumentRow,
  pickupBody,
  pickupProblems,
  pickupStatuses,
} from '../../rules/pickup/documentPickup';
import { PickupDocumentPicker } from './PickupDocumentPicker';
import { TakerRow } from './TakerRow';

/**
 * Captions for `financialStatus` on the cards; an id absent here has no caption of its own in this
 * list.
 */
const financialStates = [
  { id: 2, name: '待对账' },
  { id: 3, name: '待结算' },
  { id: 4, name: '已结算' },
];

/**
 * Maps a chosen document to its card. The three coded values are turned into words through their
 * dictionaries, each with its own: settlement, sale style and status do not share ids.
 */
const facts = (row: PickupDocumentRow): RecordFacts => ({
  name: { label: '客户名称：', value: row.customerName },
  amount: { label: '金额：', value: row.totalAmount },
  lines: [
    [
      { label: '单号：', value: row.code, as: 'word' },
      { label: '数量：', value: row.totalNumber, as: 'number' },
    ],
    [
      { label: '业务员：', value: row.workerName },
      { label: '结算方式：', value: getTypeName(cgjsfsTP, row.settlement) },
    ],
    [
      { label: '销售类型：', value: getTypeName(saleStyleTP, row.saleStyle) },
      { label: '单据状态：', value: getTypeName(pickupStatuses, row.status) },
    ],
    [
      { label: '结算状态：', value: getTypeName(financialStates, row.financialStatus) },
      { label: '订单日期：', value: row.createdDate },
    ],
  ],
  note: { label: '备注：', value: row.note },
});

/**
 * Lives outside the component, so every new entry starts from the same blank value; changes must
 * make new arrays rather than push into this one.
 */
const empty: Pickup = { documents: [], note: '' };

/** Records who takes which documents out, or, where one is not in the system, a note about it. */
export default function DocumentPickupEntryScreen() {
  // `change` takes just the parts that differ. A note typed before documents were chosen stays in
  // `pickup`, though its field is no longer shown.
  const { values: pickup, change, point, problemOf } = useFields(empty);
  const { taker, documents, note } = pickup;
  // Rows are told apart by `code`, here as well as in the card keys and in the deletion, so a code
  // must occur once in the list.
  const { selected, open } = useRowActions<PickupDocumentRow>(
    ({ code }) => code,
    (row) => [
      {
        text: '删除',
        danger: true,
        // Takes the row off this entry only; no request is sent. With codes A, B and C, deleting B
        // leaves A and C, and deleting the last one brings the note field back.
        run: () => change({ documents: documents.filter(({ code }) => code !== row.code) }),
      },
    ],
  );
  const toList = useToList('业务取单');
  // `point` gets the problems of the whole entry, and `problemOf` then hands each one to the field
  // it belongs to.
  const { submit, busy } = useSubmit({
    checks: [() => point(pickupProblems(pickup))],
    send: (post) => post('/worker/business/batch/save', pickupBody(pickup)),
    on: {
      // The toast comes before the return to the list. Other codes have no handler here, so the
      // entry stays as typed.
      0: () => {
        toast.info('保存成功');
        toList();
      },
    },
  });
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group divided>
        <Pointed problem={problemOf('taker')}>
          <TakerRow taker={taker} onChange={(chosen) => change({ taker: chosen })} />
        </Pointed>
        <PlusRow
          label="选择单据"
          picker={(close) => (
            <PickupDocumentPicker
              predata={documents}
              close={(chosen) => {
                // The picker was given the present documents as `predata`, so its answer replaces
                // the list and is not added to it. Leaving through `leave` closes the picker
                // without a change.
                change({ documents: chosen });
                close();
              }}
              leave={close}
            />
          )}
        />
      </Group>
      {documents.length > 0 ? (
        <View style={styles.documents}>
          {documents.map((row) => (
            <RecordCard key={row.code} row={row} facts={facts} selected={row === selected} onPress={open} />
          ))}
        </View>
      ) : (
        <Pointed problem={problemOf('note')}>
          <NoteField
            value={note}
            placeholder="没有找到所需单据时，请备注..."
            maxLength={100}
            onChange={(typed) => change({ note: typed })}
          />
        </Pointed>
      )}
    </FormPage>
  );
}

// The cards bring the page's edge with them.
const styles = StyleSheet.create({ documents: { gap: space.m, marginHorizontal: -space.m } });
