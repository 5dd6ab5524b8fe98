export {
  createDatabase,
  type Database,
  DatabaseClosed,
  prepared,
  type Sql,
  type SqlDriver,
  type SqlValue,
  type Written,
} from './createDatabase';
export { openDriver, removeFile } from './openDriver';
