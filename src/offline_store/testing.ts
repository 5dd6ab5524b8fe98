/** For the speed test and the demo service, which run without a device. */
export { columnsOf, tableNamed } from './schema/rows';
export { makeTables } from './schema/statements';
export { type TableName, tables } from './schema/tables';
export { importPage } from './sync/importPage';
