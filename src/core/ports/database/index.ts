export {
  createDatabase,
  DatabaseClosed,
  prepared,
  type Sql,
  type SqlDriver,
  type SqlValue,
} from './createDatabase';
export { openDriver, removeFile } from './openDriver';
