import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { StoredRecord, useFields, useRecord, useSubmit, useUnsavedForm } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { BottomBar, Button, CellField, EmptyView, Facts, Group, Page, Txt, toast } from '@/core/ui';
import { inspectionBody, inspectionProblem, type ReceivedGoodsLine, shortfall } from '../../rules/shipment';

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
    const { item = [], ...answer } = await apiRequest('/receive/goods/item/list', id);
    return { ...answer, item };
  });
  return <StoredRecord record={record}>{(lines) => <Inspection id={id} lines={lines} />}</StoredRecord>;
}

function Inspection({ id, lines }: { id: number; lines: readonly ReceivedGoodsLine[] }) {
  // By the line's id.
  const { values: accepted, field, point } = useFields<Record<string, string>>({});
  const [sent, setSent] = useState(accepted);
  const { submit, busy } = useSubmit({
    checks: [() => point(inspectionProblem(lines, accepted))],
    send: () => apiRequest('/receive/goods/inspection', inspectionBody(id, lines, accepted)),
    on: {
      0: () => {
        setSent(accepted);
        toast.success('验货成功！', 1000);
      },
    },
  });
  useUnsavedForm(accepted !== sent && !busy);
  return (
    <Page
      footer={
        <BottomBar>
          <Button title="验货结束" busy={busy} onPress={submit} />
        </BottomBar>
      }
    >
      {lines.length === 0 && <EmptyView />}
      {lines.map((line, index) => (
        <Group key={line.id} inset>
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
              [['差异：', counted(shortfall(line, accepted[line.id]))]],
            ]}
          />
          <CellField
            narrow
            label="验收数量："
            placeholder="验收数量"
            keyboard="decimal"
            {...field(String(line.id), lines[index + 1] && String(lines[index + 1]?.id))}
          />
        </Group>
      ))}
    </Page>
  );
}
