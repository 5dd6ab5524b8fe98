import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Group, Sheet, space, Txt } from '@/core/ui';
import { CategoryGoodsPicker } from '../goodsPickers/CategoryGoodsPicker';
import { ChildGoodsPicker } from '../goodsPickers/ChildGoodsPicker';
import { QuickGoodsPicker } from '../goodsPickers/QuickGoodsPicker';
import { QuotationGoodsPicker } from '../goodsPickers/QuotationGoodsPicker';
import { SingleGoodsPicker } from '../goodsPickers/SingleGoodsPicker';
import { BrandPicker } from '../recordPickers/BrandPicker';
import { SupplierPicker } from '../recordPickers/SupplierPicker';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { BarcodeScanModal } from '../scanning/BarcodeScanModal';

type Close = (chosen?: readonly object[]) => void;

const pickers: Record<string, (close: Close) => ReactNode> = {
  选择商品与进价: (close) => <CategoryGoodsPicker type={1} close={(lines) => lines && close(lines)} />,
  选择单个商品: (close) => <SingleGoodsPicker type={8} close={close} />,
  选择平台产品: (close) => <SingleGoodsPicker type={15} close={close} />,
  选择报价商品: (close) => <QuotationGoodsPicker close={close} />,
  选择子产品: (close) => <ChildGoodsPicker close={close} />,
  选择品牌: (close) => <BrandPicker close={close} />,
  选择供货商: (close) => <SupplierPicker close={close} />,
  扫码报货: (close) => <BarcodeScanModal type={7} close={(line) => close(line && [line])} />,
  扫码拣货: (close) => <BarcodeScanModal type={9} close={(picked) => close(picked && [picked])} />,
  扫码盘点: (close) => <BarcodeScanModal type={12} close={(counted) => close(counted && [counted])} />,
};

/** Pickers whose choice has no lines of a document yet. */
export function PlainPickers() {
  const [open, setOpen] = useState('');
  const [quick, setQuick] = useState<readonly GoodsLine[]>();
  const [chosen, setChosen] = useState<readonly object[]>();
  const close: Close = (picked) => {
    setChosen(picked);
    setOpen('');
  };
  return (
    <Group title="其他选择" inset>
      <View style={styles.column}>
        {Object.keys(pickers).map((title) => (
          <Button key={title} kind="quiet" title={title} onPress={() => setOpen(title)} />
        ))}
        <Button kind="quiet" title="快速选择商品" onPress={() => setQuick([])} />
      </View>
      <Txt size={12} id="chosen">
        {JSON.stringify(chosen ?? null)}
      </Txt>
      <Sheet visible={open !== ''} height={1} onClose={() => setOpen('')}>
        {pickers[open]?.(close)}
      </Sheet>
      <Sheet visible={quick !== undefined} height={1} onClose={() => setQuick(undefined)}>
        <QuickGoodsPicker
          preProdata={quick}
          close={(goods) => {
            setQuick(goods);
            if (goods) setChosen(goods);
          }}
        />
      </Sheet>
    </Group>
  );
}

const styles = StyleSheet.create({ column: { gap: space.m } });
