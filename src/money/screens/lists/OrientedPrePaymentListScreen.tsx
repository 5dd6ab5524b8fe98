import { openRoute } from '@/core/nav';
import { BottomBar, Button } from '@/core/ui';
import { DocumentRecords } from '@/documents';
import { orientedRecords } from './orientedRecords';

const records = orientedRecords('payments');

export default function OrientedPrePaymentListScreen() {
  return (
    <DocumentRecords
      {...records}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增定向预付款', { id: 0 })} />
        </BottomBar>
      }
    />
  );
}
