export { createDatabase, type Database, type Sql, type SqlValue, type Written } from './createDatabase';
export { openDriver } from './openDriver';
