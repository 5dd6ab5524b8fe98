/*
 * Loads the goods lines of a signed shipment, takes an accepted quantity for each, and sends them
 * together. The quantities live in one record keyed by line id, held by `Inspection`; a card gets
 * only its own entry and reports typing through `onCount`. Problems are pointed out at the fields
 * before anything is sent. After a success the screen stays open, and the sent quantities become
 * the new point of comparison.
 */
import { memo, useCallback, useState } from 'react';
import { apiRequest } from '@/core/api';
import { StoredRecord, useFields, useRecord, useSubmit, useUnsavedForm } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import {
  BottomBar,
  Button,
  CellField,
  type CellFieldProps,
  EmptyView,
  Facts,
  Group,
  Page,
  Txt,
  toast,
} from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useDrawnParts } from '@/documents';
import { inspectionBody, inspectionProblems, type ReceivedGoodsLine, shortfall } from '../../rules/shipment';

/** What is compared with the goods in hand. */
const counted = (value: string | number | undefined) => (
  <Txt size={16} bold>
    {value}
  </Txt>
);

/** What the receiver accepts of the goods that he has signed for. */
export default function ReceivedGoodsInspectionScreen() {
  const { id = 0 } = useRouteParams<'验货'>();
  const record = useRecord(async () => {
    // A missing item becomes an empty list, which leads to the empty view further down. The rest
    // of the answer is passed on unchanged.
    const { item = [], ...answer } = await apiRequest('/receive/goods/item/list', id);
    return { ...answer, item };
  });
  return <StoredRecord record={record}>{(lines) => <Inspection id={id} lines={lines} />}</StoredRecord>;
}

function Inspection({ id, lines }: { id: number; lines: readonly ReceivedGoodsLine[] }) {
  // By the line's id.
  const { values: accepted, change, field, point } = useFields<Record<string, string>>({});
  const latest = useLatest(change);
  // The function has to stay the same between renders, or `memo` would redraw each card at every
  // digit. Going through `latest` lets it still reach the current `change`.
  const onCount = useCallback((line: number, count: string) => latest.current({ [line]: count }), []);
  // The cards come from `drawn[0]`, which may be absent, while the checks and the request use
  // `lines` in full. A line therefore counts even when it has no card on screen.
  const { drawn } = useDrawnParts([lines]);
  // The quantities last sent, starting as the same object as `accepted`. The two are compared by
  // identity, so the form begins as saved.
  const [sent, setSent] = useState(accepted);
  const { submit, busy } = useSubmit({
    checks: [() => point(inspectionProblems(lines, accepted))],
    send: () => apiRequest('/receive/goods/inspection', inspectionBody(id, lines, accepted)),
    on: {
      0: () => {
        // Without this the form would still count as unsaved after a successful inspection.
        setSent(accepted);
        toast.success('验货成功！', 1000);
      },
    },
  });
  useUnsavedForm(accepted !== sent);
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <Button title="验货结束" busy={busy} onPress={submit} />
        </BottomBar>
      }
    >
      {lines.length === 0 && <EmptyView />}
      {drawn[0]?.map((line, index) => {
        // Taken from the full list, so it is known even if the next card is not drawn. With ids 7
        // and 8, the field of 7 leads on to '8', and the field of 8 has no next one.
        const following = lines[index + 1]?.id;
        const { value, error, inputRef, next } = field(
          String(line.id),
          following ? String(following) : undefined,
        );
        // The props are passed one by one, not as a fresh object, because `memo` compares them
        // singly.
        return <LineCard key={line.id} {...{ line, value, error, inputRef, next, onCount }} />;
      })}
    </Page>
  );
}

interface LineProps extends Pick<CellFieldProps, 'value' | 'error' | 'inputRef' | 'next'> {
  line: ReceivedGoodsLine;
  /**
   * Takes the line's id first, so that one function can serve all the cards.
   */
  onCount: (id: number, count: string) => void;
}

/** A digit typed for one line leaves the others as they are. */
const LineCard = memo(({ line, value, onCount, ...input }: LineProps) => (
  <Group inset>
    <Facts
      lines={[
        [['商品名：', counted(line.goodsName)]],
        [
          ['条码：', line.barcode],
          ['箱规：', line.packNorms],
        ],
        [
          ['单位：', line.unit],
          ['批次：', line.batch],
        ],
        [
          ['数量：', counted(line.basicNumber)],
          ['件数：', line.numberStr],
        ],
        [['差异：', counted(shortfall(line, value))]],
      ]}
    />
    <CellField
      narrow
      label="验收数量："
      placeholder="验收数量"
      keyboard="decimal"
      value={value}
      onChangeText={(text) => onCount(line.id, text)}
      {...input}
    />
  </Group>
));
