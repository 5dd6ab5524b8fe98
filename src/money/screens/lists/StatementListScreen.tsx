import { DocumentRecords, RecordViews } from '@/documents';
import { statementRecords } from './statementRecords';

const views = {
  销售对账单: <DocumentRecords {...statementRecords('sales')} />,
  采购对账单: <DocumentRecords {...statementRecords('purchase')} />,
};

export default function StatementListScreen() {
  return <RecordViews views={views} />;
}
