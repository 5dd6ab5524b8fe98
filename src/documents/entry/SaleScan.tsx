import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import { useMemo } from 'react';
import { getGoodsKeyWithDate } from '@/core/keys';
import { useHeader } from '@/core/nav';
import { IconButton, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { type GoodsLine, linesFor, type PickedList } from '../rules';
import { recountSaleLine } from '../rules/lines/saleLine';
import { ScanSheet } from '../scanning/ScanSheet';
import { goodsFilter } from './GoodsSheet';
import type { SaleEntrySettings, SalePage } from './saleEntrySettings';
import type { SaleWork } from './useSaleWork';

const scanTypes = { sales: 1, returns: 2, gifts: 3 } as const;

function mergeInto(list: PickedList) {
  const prepare = (line: GoodsLine) => linesFor(list, [line])[0] ?? line;
  return { keyOf: getGoodsKeyWithDate, prepare, requantify: recountSaleLine };
}

interface Props {
  work: SaleWork;
  page: SalePage;
  withDepartment: boolean;
  settings: SaleEntrySettings['scan'];
  open: boolean;
  onOpen: (open: boolean) => void;
  onEdited: () => void;
}

/** The title bar's scan button and the scanner that it opens for the current page. */
export function SaleScan({ work, page, withDepartment, settings, open, onOpen, onEdited }: Props) {
  const { document, change } = work;
  const list = page === 'settlement' ? undefined : page;

  const start = () => {
    if (!document.customerId) toast.info('请先选择客户', 1000);
    else if (withDepartment && !document.header.departId) toast.fail(settings.noDepartment, 1000);
    else onOpen(true);
  };
  const latest = useLatest(start);
  const right = useMemo(
    () =>
      list ? <IconButton icon={ScanBarcode} label="扫码" text onPress={() => latest.current()} /> : null,
    [list],
  );
  useHeader({ right });

  if (!list) return null;
  const { saleDepartId, ...filter } = goodsFilter(document, withDepartment);
  return (
    <ScanSheet
      type={open ? scanTypes[list] : undefined}
      params={settings.byDepartment ? { ...filter, saleDepartId } : filter}
      showPrice={list !== 'gifts'}
      lines={document[list]}
      merge={mergeInto(list)}
      onLines={(lines) => {
        change((old) => ({ ...old, [list]: lines }));
        onEdited();
      }}
      onClose={() => onOpen(false)}
    />
  );
}
