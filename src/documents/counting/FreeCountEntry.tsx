import Plus from 'lucide-react-native/icons/plus';
import { useMemo, useState } from 'react';
import { stepBack } from '@/core/nav';
import { offerActions } from '@/core/records';
import { alertBox, BottomBar, Button } from '@/core/ui';
import { DocumentEntry, GoodsLines, type GoodsList, useAddGoods } from '../entry';
import { AddGoodsSheets } from '../entry/AddGoodsSheets';
import { DocumentGoodsPicker } from '../goodsPickers/DocumentGoodsPicker';
import { findLines, type StockTakingTask, taskStates } from '../rules/counting/countTask';
import { type FreeLine, isGeneral, namesOf, recounted } from '../rules/counting/freeLines';
import { CountBanner } from './CountBanner';
import { CountSheet } from './CountSheet';
import { confirmEnd } from './countDialogs';
import { freeCards } from './freeCards';
import { type FreeCountKeeper, useFreeCount } from './useFreeCount';

const onlySingle = { excludeType: 1 } as const;

function refuseGeneral(scanned: readonly FreeLine[]): string | undefined {
  const general = scanned.filter(isGeneral);
  return general.length > 0 ? `选择的：${namesOf(general)}是总产品，不能添加！` : undefined;
}

interface Props {
  task?: StockTakingTask;
  keeper: FreeCountKeeper;
}

/** Counts whatever lies in a warehouse, with or without a network. */
export function FreeCountEntry({ task, keeper }: Props) {
  const count = useFreeCount(task?.id ?? 0, keeper);
  const { open, lines, setLines, busy } = count;
  const { warehouseId } = task ?? {};
  const [text, setText] = useState('');
  const found = useMemo(() => findLines(lines, text), [lines, text]);
  const adding = useAddGoods<FreeLine>(() => undefined);

  const goods: GoodsList<FreeLine> = {
    lines,
    replace: (line) => setLines(lines.map((old) => (old.key === line.key ? line : old))),
    remove: (line) => setLines(lines.filter(({ key }) => key !== line.key)),
    refill: (next) => {
      const general = next.filter(isGeneral);
      setLines(next.filter((line) => !isGeneral(line)));
      if (general.length > 0) {
        alertBox({ title: '提示', text: `选择的：${namesOf(general)}是总产品已被过滤，不能添加！` });
      }
    },
    open: count.edit,
    mark: recounted,
    recount: recounted,
    Card: freeCards[keeper.onDevice ? 'numbered' : 'plain'][open ? 'open' : 'readOnly'],
    picker: (slot) => (
      <DocumentGoodsPicker type={17} params={onlySingle} warehouseId={warehouseId} {...slot} />
    ),
    scan: {
      type: 13,
      params: { warehouse: warehouseId, ...onlySingle },
      showPrice: false,
      refuse: refuseGeneral,
    },
  };
  const operate = () =>
    offerActions(undefined, [
      {
        text: '完成',
        run: async () => {
          if (await confirmEnd()) count.complete();
        },
      },
      { text: '保存', run: count.save },
    ]);

  const banner = (
    <CountBanner
      text={text}
      onType={setText}
      lines={[
        [
          ['盘点编号：', task?.code],
          ['盘点次数：', task?.times],
        ],
        [
          ['盘点仓库：', task?.warehouseName],
          ['盘点人：', task?.workerName],
        ],
        [
          ['创建时间：', task?.createdTime?.slice(0, 10)],
          ['盘点责任人：', task?.chargerName],
        ],
      ]}
    />
  );
  const footer = (
    <BottomBar>
      {open ? (
        <>
          <Button kind="quiet" title="产品" icon={Plus} onPress={() => adding.pick()} />
          <Button title="操作" busy={busy} onPress={operate} />
        </>
      ) : (
        <Button title="返回" onPress={stepBack} />
      )}
    </BottomBar>
  );
  const body = (
    <GoodsLines
      list={{ ...goods, lines: found }}
      adding={adding}
      empty={lines.length > 0 ? '没有找到产品' : '请添加产品'}
    />
  );
  const scans = !keeper.onDevice && open && task?.status === taskStates.counting;
  return (
    <>
      <DocumentEntry
        banner={banner}
        record={count.record}
        saving={busy}
        back={keeper.tasks.back}
        pages={[{ name: 'lines', body, footer, onScan: scans ? adding.scan : undefined }]}
      />
      <AddGoodsSheets list={goods} adding={adding} />
      <CountSheet
        entries={count.entries}
        kind={keeper.kind}
        label="清点"
        showStock={false}
        busy={busy}
        onChange={count.setEntries}
        onSave={count.saveGoods}
        onCancel={() => count.setEntries(undefined)}
      />
    </>
  );
}
