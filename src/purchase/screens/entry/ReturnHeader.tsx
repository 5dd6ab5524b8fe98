import { useOnDevice } from '@/core/api';
import { optionsOf } from '@/core/choices';
import { returnStyleTP } from '@/core/dictionaries';
import { Cell, CellField, DateCell, PickerCell } from '@/core/ui';
import { HandlerRow, type Work } from '@/documents';
import type { PurchaseLookups } from '../../rules/document/purchaseBody';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';
import { returnReasons } from '../../rules/purchaseReturn';
import { BuyerRow, WarehouseRow } from './HeaderRows';
import { SupplierBar } from './SupplierBar';

interface Props {
  work: Work<PurchaseDocument>;
  lists: PurchaseLookups;
  maker?: string;
  onSupplier: (supplier: { id: number; name?: string }) => void;
}

const reasons = returnReasons.map((label) => ({ value: label, label }));

const captions = { partner: '供货商：', choose: '', mark: '：' } as const;
const captionsOnDevice = { partner: '供货商名称：', choose: '选择', mark: '' } as const;

/** To whom goods go back, and how. */
export function ReturnHeader({ work, lists, maker, onSupplier }: Props) {
  const { document, noteHeader } = work;
  const { header } = document;
  const onDevice = useOnDevice();
  const { partner, choose, mark } = onDevice ? captionsOnDevice : captions;
  const receiver = (
    label: string,
    field: 'merchantWorker' | 'merchantPhone' | 'merchantAddress',
    keyboard?: 'phone',
  ) => (
    <CellField
      label={`${label}${mark}`}
      placeholder={`请输入${label}`}
      keyboard={keyboard}
      value={header[field] ?? ''}
      onChangeText={(text) => noteHeader({ [field]: text })}
    />
  );
  return (
    <SupplierBar
      caption={partner}
      label={partner}
      name={header.merchantName}
      hint={header.merchantName ? '查看供货商' : '添加供货商'}
      onSupplier={onSupplier}
      fixed={onDevice}
      headerFollows
      always={onDevice}
    >
      <BuyerRow work={work} lists={lists} label={`${choose}采购员${mark}`} />
      <PickerCell
        label={`${choose}退货方式${mark}`}
        options={optionsOf(returnStyleTP)}
        value={header.saleStyle}
        onPick={(saleStyle) => noteHeader({ saleStyle })}
      />
      <PickerCell
        label={`${choose}退货类型${mark}`}
        options={reasons}
        value={reasons.find(({ value }) => value === header.reservedStr1)?.value}
        name={header.reservedStr1}
        onPick={(reservedStr1) => noteHeader({ reservedStr1 })}
      />
      <Cell label="制单人：" value={maker} />
      <DateCell
        label={`退货时间${mark}`}
        value={header.reservedStr6 ?? header.createdTime}
        onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
      />
      <HandlerRow work={work} lookups={lists} label={`出库人${mark}`} />
      <WarehouseRow work={work} lists={lists} label={`出库仓库${mark}`} />
      {receiver('收货人', 'merchantWorker')}
      {receiver('收货电话', 'merchantPhone', 'phone')}
      {receiver('收货地址', 'merchantAddress')}
    </SupplierBar>
  );
}
