import { RecordViews } from '@/core/records';
import CustomerDebtListScreen from './CustomerDebtListScreen';
import { WorkerDebtListView } from './WorkerDebtListView';

const views = { 业务员欠款: <WorkerDebtListView />, 客户欠款: <CustomerDebtListScreen /> };

export default function CustomerDebtStatsScreen() {
  return <RecordViews views={views} />;
}
