/*
 * Edits a stock-taking unit: its name, warehouse, note and list of products. All of these live in
 * `fields`, and saving checks them, posts the whole unit, refreshes the list of units and goes
 * back. Products come from the picker, which needs a warehouse first, and are turned into lines by
 * `asUnitGoods`. Opening a line puts it into `general`, which shows its child products in a sheet.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFields, useLookups, useSubmit } from '@/core/forms';
import { goBack } from '@/core/nav';
import { refresh } from '@/core/refresh';
import {
  BottomBar,
  Button,
  CellField,
  Group,
  NoteField,
  Page,
  PickerCell,
  Pointed,
  Sheet,
  Switch,
  space,
  toast,
} from '@/core/ui';
import { GoodsLines, QuickGoodsPicker, useAddGoods } from '@/documents';
import {
  asUnitGoods,
  type StockTakingUnitGoods,
  type UnitDraft,
  unitBody,
  unitProblems,
} from '../../rules/taking/unit';
import { ChildGoodsSheet } from './ChildGoodsSheet';
import { textOptions, warehouses } from './takingLists';
import { UnitGoodsCard } from './UnitGoodsCard';

/**
 * One object for all renders, as the lookups are given it each time.
 */
const wanted = { warehouses };

interface Props {
  /** The unit that is changed; nothing for a new one. */
  stored?: UnitDraft;
}

/** The name, the warehouse and the goods of a stock-taking unit. */
export function UnitForm({ stored = {} }: Props) {
  // A new unit starts with an empty name; a stored one brings its own, since its values are spread
  // last.
  const fields = useFields({ name: '', ...stored });
  const { values, change, field, point, problemOf } = fields;
  const { items = [], warehouseId, warehouseName, note } = values;
  const { lists, refilling } = useLookups(wanted);
  const [withStock, setWithStock] = useState(false);
  const [general, setGeneral] = useState<StockTakingUnitGoods>();
  // The text returned here is the reason why no products can be added yet; undefined lets the user
  // go on.
  const adding = useAddGoods<StockTakingUnitGoods>(() => (warehouseId ? undefined : '请先选择仓库！'));

  // The fields are checked within `refilling`, and `point` gets the problems so that they can be
  // shown at their fields through `problemOf`.
  const { submit, busy } = useSubmit({
    checks: [refilling(() => point(unitProblems(values)))],
    send: (post) => post('/inventory/unit/save', unitBody(values)),
    fallback: '保存失败!',
    on: {
      0: () => {
        toast.success('保存成功!');
        refresh('盘点单元');
      },
    },
    next: goBack,
  });

  // The picker gets the same object until the warehouse or the switch changes; without the memo
  // each render would hand it new parameters. The switch goes out as 1 when on and 0 when off, and
  // a missing warehouse as empty text.
  const goodsOf = useMemo(
    () => ({ warehouse: String(warehouseId ?? ''), zeroInventory: withStock ? 1 : 0 }) as const,
    [warehouseId, withStock],
  );
  const above = (
    <View style={styles.groups}>
      <Group divided>
        <CellField {...field('name')} label="盘点单元" required placeholder="请输入名字" />
        <Pointed problem={problemOf('warehouseId')}>
          <PickerCell
            label="仓库"
            required
            options={textOptions(lists.warehouses)}
            value={warehouseId === undefined ? undefined : String(warehouseId)}
            name={warehouseName}
            onPick={(id) => {
              // The name is looked up and stored with the id, because the picker cell shows it and
              // gets only the id from a choice.
              const name = lists.warehouses.find((one) => String(one.id) === id)?.name;
              change({ warehouseId: id, warehouseName: name });
            }}
          />
        </Pointed>
      </Group>
      <Group title="产品" plus={{ label: '添加产品', onPress: () => adding.pick() }} divided>
        <Switch row label="过滤零库存" value={withStock} onChange={setWithStock} />
      </Group>
    </View>
  );
  return (
    <Page
      scroll={false}
      frozen={busy}
      footer={
        <BottomBar>
          <Button title="保存" busy={busy} onPress={submit} />
        </BottomBar>
      }
    >
      <GoodsLines<StockTakingUnitGoods>
        list={{
          lines: items,
          // A line has nothing to edit here, so a replacement is ignored; lines can only be opened
          // or removed.
          replace: () => undefined,
          // Lines are told apart by `key`, so removing one takes out every line that has the same
          // key.
          remove: ({ key }) => change({ items: items.filter((one) => one.key !== key) }),
          open: setGeneral,
          Card: UnitGoodsCard,
        }}
        adding={adding}
        empty="请选择产品"
        above={above}
        below={
          <NoteField value={note} placeholder="请输入备注" onChange={(text) => change({ note: text })} />
        }
      />
      <Sheet visible={adding.by === 'picker'} height={1} onClose={adding.stop}>
        <QuickGoodsPicker
          type={11}
          params={goodsOf}
          preProdata={items}
          close={(chosen) => {
            // The picker is given the present `items`, and its answer takes the place of the whole
            // list instead of being added to it. Closing without an answer leaves the products as
            // they were.
            if (chosen) change({ items: chosen.map(asUnitGoods) });
            else adding.stop();
          }}
        />
      </Sheet>
      <ChildGoodsSheet goods={general} onClose={() => setGeneral(undefined)} />
    </Page>
  );
}

const styles = StyleSheet.create({ groups: { gap: space.m } });
