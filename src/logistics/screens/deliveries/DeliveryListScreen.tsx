import { apiRequest } from '@/core/api';
import { getTypeName } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { daysOf, daysTab, searchedTab, stateTab } from '@/core/pickers';
import { type RecordFacts, RecordList, removeDocument } from '@/core/records';
import { BottomBar, Button, confirm, type StatusKind } from '@/core/ui';
import { customerTab, warehouseTab } from '@/documents';
import { type DeliveryItem, deliveryStates, openDelivery } from '../../rules/delivery';
import { answerForCustomer } from './DeliveryAnswerSheet';

const tabs = [
  customerTab,
  searchedTab('送货人', (kw) => apiRequest('/logistics/delivery/deliveryman/list', { limit: null, kw })),
  warehouseTab('出库仓库'),
  stateTab('配送状态', deliveryStates),
  daysTab('出库时间'),
];

const kinds: Readonly<Record<number, StatusKind>> = { 1: 'waiting', 3: 'done', 4: 'warning' };

const facts = (item: DeliveryItem): RecordFacts => ({
  name: { label: '客户名称：', value: item.merchantName },
  amount: { label: '金额：', value: toFixed(item.totalAmount) },
  lines: [
    [
      { label: '单号：', value: item.code, as: 'word' },
      { label: '送货人：', value: item.deliverymanName, as: 'word' },
    ],
    [
      { label: '出库仓库：', value: item.warehouseName, as: 'word' },
      {
        label: '配送状态：',
        value: getTypeName(deliveryStates, item.deliveryStatus),
        as: kinds[item.deliveryStatus ?? 0],
      },
    ],
    [
      { label: '箱数：', value: item.numberStr, as: 'number' },
      { label: '线路：', value: item.lineName, as: 'word' },
    ],
    [{ label: '地址：', value: item.merchantAddress, as: 'word' }],
    [
      { label: '司机电话：', value: item.phone },
      { label: '客户电话： ', value: item.merchantPhone },
    ],
    !!(item.weight || item.volume) && [
      { label: '重量：', value: item.weight },
      { label: '体积： ', value: item.volume },
    ],
    [{ label: '出库时间：', value: item.outboundTime }],
    // Until the customer has answered, nobody has done anything.
    item.deliveryStatus !== openDelivery && [
      { label: '操作人： ', value: item.signerName },
      { label: '操作时间：', value: item.receiveDate },
    ],
    !!item.signNote && [{ label: '操作留言：', value: item.signNote }],
  ],
  note: { label: '备注：', value: item.deliveryNote, whole: true },
});

async function remove({ id, merchantName = '' }: DeliveryItem, reload: () => void): Promise<void> {
  const text = `确定删除客户：${merchantName} 的配送吗？`;
  if (!(await confirm({ title: '删除确认', text }))) return;
  if (await removeDocument(() => apiRequest('/logistics/delivery/del', [id]))) reload();
}

/** The documents that the company's own people deliver, with what their customers said. */
export default function DeliveryListScreen() {
  return (
    <RecordList
      placeholder="单号、商品、线路"
      tabs={tabs}
      freshFilter
      behaviour={{ search: { on: 'submit', size: 'keep' } }}
      load={({ text, size, filters }) =>
        apiRequest('/logistics/delivery/list', {
          currentPage: 1,
          pageSize: size,
          kw: text,
          customerIds: filters.客户 ?? [],
          workerIds: filters.送货人 ?? [],
          warehouseIds: filters.出库仓库 ?? [],
          status: filters.配送状态?.[0],
          ...daysOf(filters.出库时间),
        })
      }
      facts={facts}
      title={({ logisticsCode }) => logisticsCode}
      actions={(item, { reload }) =>
        item.deliveryStatus === openDelivery
          ? [
              { text: '修改配送', run: () => answerForCustomer(item, reload) },
              { text: '删除', danger: true, run: () => remove(item, reload) },
            ]
          : []
      }
      event="配送管理"
      back={null}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增配送')} />
        </BottomBar>
      }
    />
  );
}
