import { type ReactNode, type Ref, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar, Button, Group, Sheet, space, Txt } from '@/core/ui';
import type { CountRecord } from '../rules/datedRows/counting';
import type { Picking } from '../rules/datedRows/picking';
import type { GoodsLine } from '../rules/lines/goodsLine';
import type { CartLine } from '../rules/scanning/cartLine';
import { ScanCartLinePanel } from '../scanPanels/ScanCartLinePanel';
import { ScanCircleOrderPanel } from '../scanPanels/ScanCircleOrderPanel';
import { ScanPickingPanel } from '../scanPanels/ScanPickingPanel';
import { ScanSalesQuantityPanel } from '../scanPanels/ScanSalesQuantityPanel';
import { ScanStockQuantityPanel } from '../scanPanels/ScanStockQuantityPanel';
import { ScanStockTakingPanel } from '../scanPanels/ScanStockTakingPanel';
import type { ScanPanelHandle } from '../scanPanels/scanPanelProps';

const soySauce: GoodsLine = {
  goodsId: 1,
  goodsName: '陶巷酿造酱油',
  barcode: '2100345000302',
  norms: '500ml×12',
  packNorms: '1箱=12瓶',
  unit: '瓶',
  gus: [
    { unitName: '瓶', value: 1, unitPrice: 8.8 },
    { unitName: '箱', value: 12, unitPrice: 102 },
  ],
  price: 8.8,
  saleUnit: '瓶',
  saleUnitPrice: 8.8,
  maxUnit: '箱',
  sgpbs: [{ produceDate: '2026-01-02', batch: 'A1', baseNumber: 50, warehouseName: '主仓库' }],
};
const scanned = [soySauce];
const picked = [{ ...soySauce, basicNumber: 30, items: [{ unit: '瓶', basicNumber: 30, price: 8.8 }] }];
const counted = [{ ...soySauce, id: 7, key: '7', stock: 50, produceDate: '2026-01-02', batch: 'A1' }];

interface Panel<Result> {
  title: string;
  view: (childRef: Ref<ScanPanelHandle<Result>>) => ReactNode;
}

function PanelSheet<Result>({ title, view }: Panel<Result>) {
  const panel = useRef<ScanPanelHandle<Result>>(null);
  const [open, setOpen] = useState(false);
  const [result, setResult] = useState<Result>();
  const add = async () => {
    const data = await panel.current?.getData();
    if (!data) return;
    setResult(data);
    setOpen(false);
  };
  return (
    <>
      <Button title={title} kind="quiet" onPress={() => setOpen(true)} />
      {result ? (
        <Txt size={12} role="status">
          {JSON.stringify(result)}
        </Txt>
      ) : null}
      <Sheet
        visible={open}
        title={title}
        height={0.8}
        onClose={() => setOpen(false)}
        footer={
          <BottomBar>
            <Button title="添加" onPress={add} />
          </BottomBar>
        }
      >
        {view(panel)}
      </Sheet>
    </>
  );
}

export function ScanPanels() {
  return (
    <Group title="扫码" inset>
      <View style={styles.column}>
        <PanelSheet<GoodsLine[]>
          title="销售扫码"
          view={(childRef) => <ScanSalesQuantityPanel data={scanned} childRef={childRef} />}
        />
        <PanelSheet<GoodsLine[]>
          title="采购扫码"
          view={(childRef) => <ScanStockQuantityPanel data={scanned} childRef={childRef} />}
        />
        <PanelSheet<CartLine>
          title="报货扫码"
          view={(childRef) => <ScanCartLinePanel data={scanned} childRef={childRef} />}
        />
        <PanelSheet<GoodsLine[]>
          title="订单扫码"
          view={(childRef) => <ScanCircleOrderPanel data={scanned} childRef={childRef} />}
        />
        <PanelSheet<Picking>
          title="拣货扫码"
          view={(childRef) => <ScanPickingPanel data={picked} childRef={childRef} />}
        />
        <PanelSheet<CountRecord>
          title="盘点扫码"
          view={(childRef) => <ScanStockTakingPanel data={counted} childRef={childRef} />}
        />
      </View>
    </Group>
  );
}

const styles = StyleSheet.create({ column: { gap: space.m } });
