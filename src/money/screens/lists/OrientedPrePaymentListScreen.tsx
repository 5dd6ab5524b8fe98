import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { BottomBar, Button } from '@/core/ui';
import { orientedRecords } from './orientedRecords';

const records = orientedRecords('payments');

export default function OrientedPrePaymentListScreen() {
  return (
    <RecordList
      {...records}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增定向预付款', { id: 0 })} />
        </BottomBar>
      }
    />
  );
}
