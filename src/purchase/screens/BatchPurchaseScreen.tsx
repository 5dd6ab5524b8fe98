import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useRef, useState } from 'react';
import type { Ask } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { BottomBar, Cell, Group, IconButton, Sheet } from '@/core/ui';
import {
  CategoryGoodsPicker,
  type GoodsList,
  ListEntry,
  lineContext,
  linesIn,
  SaveButton,
  type StockLine,
  SuppliedCard,
  SupplierPicker,
  shownLine,
  stockGoods,
  useLookups,
  useToList,
  useWork,
  useWrongLines,
} from '@/documents';
import {
  type BatchPurchase,
  batchBody,
  batchProblem,
  withSupplier,
  wrongInBatch,
} from '../rules/batchPurchase';

const wanted = { suppliers: (ask: Ask) => ask('/common/supplier/list', {}) };
const empty = (): BatchPurchase => ({ header: {}, lines: [] });
const same = (purchase: BatchPurchase) => purchase;

export default function BatchPurchaseScreen() {
  const work = useWork(empty, same);
  const { document, current, note } = work;
  const { lists, refilling } = useLookups(wanted);
  const { suppliers } = lists;
  /** The line that is to get another supplier. */
  const [changing, setChanging] = useState<StockLine>();
  /** The lines that a refused save has looked at. Goods that were picked since have no price yet. */
  const tested = useRef<readonly (string | undefined)[]>([]);
  const { wrong, refuse } = useWrongLines(() =>
    wrongInBatch(
      { ...document, lines: document.lines.filter(({ key }) => tested.current.includes(key)) },
      lineContext(),
    ),
  );
  const markWrong = () => {
    tested.current = current().lines.map(({ key }) => key);
    refuse();
  };
  const toList = useToList('采购订单列表');

  // The goods may be there before the list that names their suppliers.
  useEffect(() => {
    note((old) => ({ ...old, lines: old.lines.map((line) => withSupplier(line, suppliers)) }));
  }, [suppliers, note]);

  const { submit, busy } = useSubmit({
    checks: [refilling(() => batchProblem(current(), lineContext()), markWrong)],
    send: (post) => post('/batch/purchase/save', batchBody(current())),
    on: { 0: toList },
  });

  const own = linesIn(work, 'lines');
  const goods: GoodsList<StockLine> = {
    ...stockGoods,
    ...own,
    Card: SuppliedCard,
    open: setChanging,
    mark: (line) => withSupplier(shownLine(line), suppliers),
    picker: (slot) => <CategoryGoodsPicker type={10} {...slot} />,
    scan: { type: 14, params: {} },
  };
  return (
    <>
      <ListEntry
        saving={busy}
        list={goods}
        empty="没有商品"
        wrong={wrong}
        below={(addGoods) => (
          <Group>
            <Cell
              label="产品"
              right={<IconButton icon={Plus} label="添加产品" color="accent" atEdge onPress={addGoods} />}
            />
          </Group>
        )}
        footer={() => (
          <BottomBar>
            <SaveButton title="保存" busy={busy} onPress={submit} />
          </BottomBar>
        )}
      />
      <Sheet visible={changing !== undefined} height={1} onClose={() => setChanging(undefined)}>
        {changing ? (
          <SupplierPicker
            close={(chosen) => {
              const [supplier] = chosen ?? [];
              const line = current().lines.find(({ key }) => key === changing.key);
              if (supplier && line) {
                own.replace({ ...line, merchantId: supplier.id, merchantName: supplier.name });
              }
              setChanging(undefined);
            }}
          />
        ) : null}
      </Sheet>
    </>
  );
}
