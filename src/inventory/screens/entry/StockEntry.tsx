import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatNow } from '@/core/dates';
import { offerActions, type RecordAction } from '@/core/records';
import { BottomBar, Button, Facts, Group, NoteField, space, Txt } from '@/core/ui';
import {
  DocumentGoodsPicker,
  type GoodsList,
  ListEntry,
  linesIn,
  PageSums,
  recountedUnseen,
  type StockLine,
  shownLine,
  useWriter,
} from '@/documents';
import type { StockEntryState } from './useStockEntry';

interface Props {
  entry: StockEntryState;
  /** What the document's button offers beside the two ways to save. */
  actions?: readonly RecordAction[];
  children?: ReactNode;
}

/** The entry of a document that moves goods between or into warehouses, or out of one. */
export function StockEntry({ entry, actions = [], children }: Props) {
  const { kind, work, lists, record, saving, problemOf, wrong } = entry;
  const { document, noteHeader } = work;
  const { header, totals } = document;
  const { realname } = useWriter();
  const warehouse = header[kind.source.field];
  const goods: GoodsList<StockLine> = {
    ...linesIn(work, 'items'),
    Card: kind.Card,
    mark: shownLine,
    recount: recountedUnseen,
    picker: (slot) => <DocumentGoodsPicker type={3} params={{ warehouse }} {...slot} />,
    scan: kind.scan && { type: kind.scan, params: { warehouse }, showPrice: false },
  };
  const isRequired = (required: string) =>
    kind.demands.some(({ field }) => field === required) && !(required === 'subType' && kind.subType);
  const operate = () =>
    offerActions(undefined, [
      { text: '完成', run: () => saving.submit('kept') },
      { text: '审核', run: () => saving.submit('audited') },
      ...actions,
    ]);

  const above = (addGoods: () => void) => (
    <View style={styles.groups}>
      <Group inset>
        <Facts
          lines={[
            [
              ['单号：', header.code ?? '新增后生成'],
              ['制单人：', header.createByName ?? realname],
            ],
            [['时间：', header.createdTime ?? formatNow('yyyy-MM-dd hh:mm:ss')]],
          ]}
        />
      </Group>
      <kind.HeaderRows work={work} lists={lists} isRequired={isRequired} problemOf={problemOf} />
      <Group title="产品" plus={{ label: '添加产品', onPress: addGoods }} />
    </View>
  );
  const below = (
    <View style={styles.groups}>
      <NoteField value={header.note} placeholder="备注信息..." onChange={(note) => noteHeader({ note })} />
      {kind.notice ? (
        <Txt size={14} color="out">
          {kind.notice}
        </Txt>
      ) : null}
    </View>
  );
  const { title, amount } = kind.sums;
  const sums = <PageSums title={title} quantity={totals.quantity} amount={amount && totals.amount} />;
  return (
    <>
      <ListEntry
        record={record}
        saving={saving.busy}
        list={goods}
        missing={() => (warehouse ? undefined : kind.source.missing)}
        empty="请选择产品"
        wrong={wrong}
        above={above}
        below={() => below}
        footer={() => (
          <BottomBar above={sums}>
            <Button title="操作" busy={saving.busy} onPress={operate} />
          </BottomBar>
        )}
      />
      {children}
    </>
  );
}

const styles = StyleSheet.create({ groups: { gap: space.m } });
