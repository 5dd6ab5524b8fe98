import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { RecordCard, type RecordFacts } from '@/core/records';
import { BottomBar, Button, Page, Sheet } from '@/core/ui';
import type { SoldDocument } from '../../contract';

interface Props {
  visible: boolean;
  /** The warehouse that the goods were sold from. */
  warehouseId?: number;
  onClose: (chosen?: SoldDocument) => void;
}

const facts = (document: SoldDocument): RecordFacts => ({
  name: { label: '', value: document.merchantName || document.customerName },
  lines: [
    [
      { label: '单号：', value: document.code },
      { label: '采购员:', value: document.companyWorker },
    ],
    [
      { label: '总数量:', value: document.totalNumber, as: 'number' },
      { label: '总金额:', value: document.totalAmount, as: 'number' },
    ],
    [{ label: '创建时间:', value: document.createdTime }],
  ],
});

/** Chooses the sales document whose goods are moved. */
export function SalesDocumentSheet({ visible, onClose, warehouseId }: Props) {
  return (
    <Sheet visible={visible} title="选择单据" height={0.9} onClose={() => onClose()}>
      <Choice warehouseId={warehouseId} onClose={onClose} />
    </Sheet>
  );
}

function Choice({ warehouseId, onClose }: Omit<Props, 'visible'>) {
  const [chosen, setChosen] = useState<SoldDocument>();
  const list = useGrowingList<SoldDocument>({
    load: () => apiRequest('/inventory/allocate/order/sale/list', { warehouseId }),
    growOn: 'never',
  });
  return (
    <Page
      scroll={false}
      footer={
        <BottomBar>
          <Button title="确定" onPress={() => onClose(chosen)} />
        </BottomBar>
      }
    >
      <GrowingListView
        list={list}
        extraData={chosen}
        row={(document) => (
          <RecordCard
            row={document}
            facts={facts}
            selected={document.id === chosen?.id}
            onPress={() => setChosen(document.id === chosen?.id ? undefined : document)}
          />
        )}
      />
    </Page>
  );
}
