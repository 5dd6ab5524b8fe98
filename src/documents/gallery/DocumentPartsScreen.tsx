import { useState } from 'react';
import { Button, Group, Page, Sheet } from '@/core/ui';
import { DocumentGoodsPicker } from '../goodsPickers/DocumentGoodsPicker';
import { SaleUnitGoodsPicker } from '../goodsPickers/SaleUnitGoodsPicker';
import { PurchaseLineCard } from '../lineCards/PurchaseLineCard';
import { SalesLineCard } from '../lineCards/SalesLineCard';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { HeaderAndMoney } from './HeaderAndMoney';
import { PlainPickers } from './PlainPickers';
import { ScanPanels } from './ScanPanels';

type Open = 'purchase' | 'order' | undefined;

/** Parts of documents at work, for development. */
export default function DocumentPartsScreen() {
  const [open, setOpen] = useState<Open>();
  const [purchase, setPurchase] = useState<readonly GoodsLine[]>([]);
  const [order, setOrder] = useState<readonly GoodsLine[]>([]);
  const close = () => setOpen(undefined);
  const replaced = (lines: readonly GoodsLine[], index: number, line: GoodsLine) =>
    lines.map((old, place) => (place === index ? line : old));

  return (
    <Page>
      <HeaderAndMoney />
      <Group title="采购商品" inset>
        <Button title="选择采购商品" onPress={() => setOpen('purchase')} />
      </Group>
      {purchase.map((line, index) => (
        <PurchaseLineCard
          key={index}
          data={line}
          index={index}
          computedPrice={1}
          onChange={(next) => setPurchase(replaced(purchase, index, next))}
          onDel={() => setPurchase(purchase.filter((_, place) => place !== index))}
        />
      ))}
      <Group title="商圈订单" inset>
        <Button title="选择订货商品" onPress={() => setOpen('order')} />
      </Group>
      {order.map((line, index) => (
        <SalesLineCard
          key={index}
          data={line}
          index={index}
          onChange={(next) => setOrder(replaced(order, index, next))}
        />
      ))}
      <ScanPanels />
      <PlainPickers />
      <Sheet visible={open === 'purchase'} height={1} onClose={close}>
        <DocumentGoodsPicker
          type={3}
          preProdata={purchase}
          close={(lines) => (lines ? setPurchase(lines) : close())}
        />
      </Sheet>
      <Sheet visible={open === 'order'} height={1} onClose={close}>
        <SaleUnitGoodsPicker
          type={20}
          preProdata={order}
          close={(lines) => {
            setOrder(lines);
            close();
          }}
        />
      </Sheet>
    </Page>
  );
}
