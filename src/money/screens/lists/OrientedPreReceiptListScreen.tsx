import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { BottomBar, Button } from '@/core/ui';
import { orientedRecords } from './orientedRecords';

const records = orientedRecords('receipts');

export default function OrientedPreReceiptListScreen() {
  return (
    <RecordList
      {...records}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增定向预收款', { id: 0 })} />
        </BottomBar>
      }
    />
  );
}
