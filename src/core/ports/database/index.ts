export {
  createDatabase,
  type Database,
  DatabaseClosed,
  type Sql,
  type SqlValue,
  type Written,
} from './createDatabase';
export { openDriver } from './openDriver';
