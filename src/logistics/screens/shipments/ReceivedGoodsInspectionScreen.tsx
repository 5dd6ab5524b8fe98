import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord, useSubmit } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { BottomBar, Button, CellField, EmptyView, Facts, Group, Page, toast } from '@/core/ui';
import {
  type Accepted,
  inspectionBody,
  inspectionProblem,
  type ReceivedGoodsLine,
  shortfall,
} from '../../rules/shipment';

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
  const [accepted, setAccepted] = useState<Accepted>({});
  const { submit, busy } = useSubmit({
    checks: [() => inspectionProblem(lines, accepted)],
    send: () => apiRequest('/receive/goods/inspection', inspectionBody(id, lines, accepted)),
    on: { 0: () => toast.success('验货成功！', 1000) },
  });
  return (
    <Page
      footer={
        <BottomBar>
          <Button title="验货结束" busy={busy} onPress={submit} />
        </BottomBar>
      }
    >
      {lines.length === 0 && <EmptyView />}
      {lines.map((line) => (
        <Group key={line.id} inset>
          <Facts
            lines={[
              [['商品名：', line.goodsName]],
              [
                ['条码：', line.barcode],
                ['箱规：', line.packNorms],
              ],
              [
                ['单位：', line.unit],
                ['批次：', line.batch],
              ],
              [
                ['数量：', line.basicNumber],
                ['件数：', line.numberStr],
              ],
              [['差异：', shortfall(line, accepted[line.id])]],
            ]}
          />
          <CellField
            narrow
            label="验收数量："
            placeholder="验收数量"
            keyboard="decimal"
            value={accepted[line.id]}
            onChangeText={(text) => setAccepted((old) => ({ ...old, [line.id]: text }))}
          />
        </Group>
      ))}
    </Page>
  );
}
