import { RecordList, RecordViews } from '@/core/records';
import { statementRecords } from './statementRecords';

const views = {
  销售对账单: <RecordList {...statementRecords('sales')} />,
  采购对账单: <RecordList {...statementRecords('purchase')} />,
};

export default function StatementListScreen() {
  return <RecordViews views={views} />;
}
