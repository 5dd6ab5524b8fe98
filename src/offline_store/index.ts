export { deleteSqliteTable } from './deleteSqliteTable';
export { getOfflineInfo } from './getOfflineInfo';
