/** For the speed test, which also runs without a device. */
export { makeTables } from './schema/statements';
export { type TableName, tables } from './schema/tables';
export { importPage } from './sync/importPage';
