import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { pageSizefiftyNum } from '@/core/constants';
import { useOrStored, useSubmit, useUnsavedForm } from '@/core/forms';
import { toFixed } from '@/core/numbers';
import { BottomBar, Button, Facts, Group, NoteField, openSheet, Page, Sheet, toast } from '@/core/ui';
import { boxesOf, type DeliveryItem } from '../../rules/delivery';

const received = 3;
const refused = 4;

/** Records whether the customer took the goods. */
export function answerForCustomer(item: DeliveryItem, onDone: () => void): void {
  openSheet((close) => (
    <Sheet visible title="修改配送状态" height={2 / 3} cross onClose={close}>
      <AnswerForm
        item={item}
        onDone={() => {
          close();
          onDone();
        }}
      />
    </Sheet>
  ));
}

async function statusOf({ id, code = '' }: DeliveryItem): Promise<number | undefined> {
  const nobody = { customerIds: [], workerIds: [], warehouseIds: [] };
  const { item } = await apiRequest('/logistics/delivery/list', {
    currentPage: 1,
    pageSize: pageSizefiftyNum,
    kw: code,
    ...nobody,
  });
  return item?.list?.find((one) => one.id === id)?.deliveryStatus;
}

function AnswerForm({ item, onDone }: { item: DeliveryItem; onDone: () => void }) {
  const [note, setNote] = useState(item.note);
  const orStored = useOrStored();
  const { submit, busy, sending } = useSubmit({
    send: (_, status: number) =>
      orStored(
        apiRequest('/logistics/delivery/sign', { id: item.id, status, note }),
        async () => (await statusOf(item)) === status,
      ),
    on: {
      0: (_, status) => {
        toast.success(status === received ? '签收成功' : '拒收成功！', 1000);
        onDone();
      },
    },
  });
  useUnsavedForm(note !== item.note);
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          <Button
            title="客户拒绝收货"
            kind="danger"
            busy={sending === refused}
            onPress={() => submit(refused)}
          />
          <Button title="客户收货" busy={sending === received} onPress={() => submit(received)} />
        </BottomBar>
      }
    >
      <Group inset>
        <Facts
          size={15}
          lines={[
            [['客户名称：', item.merchantName]],
            [
              ['单号：', item.code],
              ['客户电话:', item.merchantPhone],
            ],
            [['出库仓库：', item.warehouseName]],
            [['地址：', item.merchantAddress]],
            [
              ['金额：', toFixed(item.totalAmount)],
              ['箱数：', boxesOf(item)],
            ],
            [
              ['送货人:', item.deliverymanName],
              ['司机电话:', item.phone],
            ],
          ]}
        />
      </Group>
      <NoteField label="留言" placeholder="留言" lines={3} maxLength={100} value={note} onChange={setNote} />
    </Page>
  );
}
