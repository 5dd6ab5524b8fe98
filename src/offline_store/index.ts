export { deleteSqliteTable } from './deleteSqliteTable';
export { getOfflineInfo, type OfflineInfo } from './getOfflineInfo';
