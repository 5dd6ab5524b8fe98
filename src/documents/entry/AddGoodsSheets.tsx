import { useEffect, useRef } from 'react';
import { companyHas } from '@/core/company';
import { randomString } from '@/core/numbers';
import { Sheet } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { scannedKey } from '../rules/scanning/mergeScanned';
import { ScanSheet } from '../scanning/ScanSheet';
import type { GoodsList } from './goodsList';
import type { AddGoods } from './useAddGoods';

interface Props<Line extends GoodsLine> {
  list: GoodsList<Line>;
  adding: AddGoods<Line>;
}

/** The picker and the scanner of a list, over the whole window. */
export function AddGoodsSheets<Line extends GoodsLine>({ list, adding }: Props<Line>) {
  const { lines, given = [], mark, recount, refill, picker, scan, endFrom = 0 } = list;
  const { by, addKey, stop, view } = adding;
  /** Once the picked goods stand on the page, the list goes to its last line. */
  const toEnd = useRef(false);
  const own = (line: Line): Line => ({ ...mark(line), key: randomString(10) });
  const take = (picked?: Line[]) => {
    stop();
    if (!picked) return;
    toEnd.current = lines.length >= endFrom && !addKey;
    refill(picked.map(own), 'picker');
  };
  const last = given.length + lines.length - 1;
  useEffect(() => {
    if (!toEnd.current) return;
    toEnd.current = false;
    // What stands below the lines stays below: the user looks for his goods.
    requestAnimationFrame(() =>
      view.current?.scrollToIndex({ index: last, viewPosition: 1, animated: true }),
    );
  });
  return (
    <>
      <Sheet visible={by === 'picker'} height={1} onClose={stop}>
        {by === 'picker' ? picker({ preProdata: lines, addKey, close: take }) : null}
      </Sheet>
      {scan ? (
        <ScanSheet<Line>
          {...scan}
          type={by === 'scanner' ? scan.type : undefined}
          lines={lines}
          merge={{
            keyOf: scan.keyOf ?? scannedKey(companyHas('batchEnable')),
            prepare: own,
            requantify: recount,
          }}
          onLines={(merged) => refill(merged, 'scanner')}
          onClose={stop}
        />
      ) : null}
    </>
  );
}
