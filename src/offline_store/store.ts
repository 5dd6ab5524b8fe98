import { DB_name } from '@/core/constants';
import { createDatabase, openDriver } from '@/core/ports/database';
import { makeTables } from './schema/statements';

/** The offline database of this device with all its tables. Services reach it through here only. */
export const store = createDatabase(async () => {
  const driver = await openDriver(`${DB_name}.db`);
  await driver.exec(makeTables);
  return driver;
});
