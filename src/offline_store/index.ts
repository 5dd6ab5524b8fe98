import './contract';

export { selectLoginInfo } from './answering';
export { offlineAnswers } from './answers';
export { deleteSqliteTable } from './deleteSqliteTable';
export { saveXsd } from './documents/saleOrders';
export { getOfflineInfo } from './getOfflineInfo';
export { syncCategory } from './sync/syncCategory';
export { unsentWork } from './unsentWork';
export { ywdUpload } from './uploads/uploadDocuments';
