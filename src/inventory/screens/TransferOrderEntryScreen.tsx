import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useState } from 'react';
import type { Ask } from '@/core/api';
import { formatNow } from '@/core/dates';
import { type Post, useDraft, useLock, useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { replaceRoute } from '@/core/nav';
import { BottomBar, Button, Cell, DateCell, Group, IconButton, PickerCell } from '@/core/ui';
import {
  AddGoodsSheets,
  DocumentEntry,
  DocumentGoodsPicker,
  GoodsLines,
  type GoodsList,
  lineContext,
  linesIn,
  lookup,
  MovedCard,
  NoteField,
  offerActions,
  optionsOf,
  PageSums,
  type StockLine,
  stockGoods,
  useAddGoods,
  useLookups,
  useWork,
} from '@/documents';
import {
  emptyTransfer,
  type Transfer,
  transferProblem,
  transferTotals,
  wrongInTransfer,
} from '../rules/transfer';

const wanted = {
  workers: lookup.workers,
  warehouses: (ask: Ask) => ask('/common/warehouse/access/list', {}),
};

export default function TransferOrderEntryScreen() {
  const { workerId, realname } = useLogin(({ login }) => login);
  const work = useWork(emptyTransfer, transferTotals);
  const { document, current, note, noteHeader } = work;
  const { header } = document;
  const { lists, refilling } = useLookups(wanted);
  const [refused, setRefused] = useState(false);
  // A client opened right on this screen is still signing in.
  useEffect(() => {
    noteHeader({ exPersonId: current().header.exPersonId ?? workerId });
  }, [workerId, current, noteHeader]);
  const adding = useAddGoods<StockLine>(() => (header.warehouseId1 ? undefined : '请先选择出库仓库！'));
  const draft = useDraft<{ B: Transfer['header']; P: StockLine[] }>({
    key: 'dbbusinessStorage',
    offered: () => ({ text: '当期有一个正在进行的调拨单，是否继续？', ok: '继续', cancel: '新增调拨' }),
    read: ({ B, P }) => note(() => ({ header: B, items: P })),
    write: () => (current().items.length > 0 ? { B: current().header, P: current().items } : undefined),
  });

  const lock = useLock();
  const save = (path: '/inventory/allocate/order/by/goods/save' | '/inventory/allocate/order/approve') => ({
    lock,
    checks: [
      refilling(
        () => transferProblem(current(), lineContext()),
        () => setRefused(true),
      ),
    ],
    draft,
    send: (post: Post) => post(path, { ...current().header, items: current().items }),
    on: {
      0: () => {
        refresh('调拨单列表');
        replaceRoute('调拨单列表');
      },
    },
  });
  const done = useSubmit(save('/inventory/allocate/order/by/goods/save'));
  const audit = useSubmit(save('/inventory/allocate/order/approve'));
  const operate = () =>
    offerActions(undefined, [
      { text: '完成', run: done.submit },
      { text: '审核', run: audit.submit },
    ]);

  const goods: GoodsList<StockLine> = {
    ...stockGoods,
    ...linesIn(work, 'items'),
    Card: MovedCard,
    mark: (line) => ({ ...line, gift: 0 }),
    picker: (slot) => (
      <DocumentGoodsPicker type={3} params={{ warehouse: header.warehouseId1 ?? null }} {...slot} />
    ),
  };
  return (
    <>
      <DocumentEntry
        saving={lock.busy}
        pages={[
          {
            name: 'transfer',
            body: (
              <GoodsLines
                list={goods}
                adding={adding}
                empty="请选择产品"
                wrong={refused ? wrongInTransfer(document, lineContext()) : undefined}
                above={
                  <Group divided>
                    <Cell label="单号：" value={header.code ?? '新增后生成'} />
                    <Cell label="制单人：" value={header.createByName ?? realname} />
                    <Cell label="时间：" value={header.createdTime ?? formatNow('yyyy-MM-dd hh:mm:ss')} />
                    <PickerCell
                      label="调拨员："
                      options={optionsOf(lists.workers)}
                      value={header.exPersonId}
                      onPick={(exPersonId) => noteHeader({ exPersonId })}
                    />
                    <PickerCell
                      label="出库仓库："
                      options={optionsOf(lists.warehouses)}
                      value={header.warehouseId1}
                      onPick={(warehouseId1) => noteHeader({ warehouseId1 })}
                    />
                    <PickerCell
                      label="入库仓库："
                      options={optionsOf(lists.warehouses)}
                      value={header.warehouseId}
                      onPick={(warehouseId) => noteHeader({ warehouseId })}
                    />
                    <DateCell
                      label="调拨时间"
                      value={header.reservedStr6 ?? header.createdTime}
                      onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
                    />
                    <Cell
                      label="产品"
                      right={
                        <IconButton
                          icon={Plus}
                          label="添加产品"
                          color="accent"
                          onPress={() => adding.pick()}
                        />
                      }
                    />
                  </Group>
                }
                below={
                  <NoteField
                    value={header.note}
                    placeholder="备注信息..."
                    onChange={(text) => noteHeader({ note: text })}
                  />
                }
              />
            ),
            footer: (
              <BottomBar
                above={<PageSums title="合计：" quantity={header.totalNumber} amount={header.totalAmount} />}
              >
                <Button title="操作" busy={lock.busy} onPress={operate} />
              </BottomBar>
            ),
          },
        ]}
      />
      <AddGoodsSheets list={goods} adding={adding} />
    </>
  );
}
