import { DB_name } from '@/core/constants';
import { createDatabase, openDriver, prepared, removeFile } from '@/core/ports/database';
import { emptyLeft } from './leftData';
import { makeSchema } from './schema/makeSchema';

const file = `${DB_name}.db`;

/** The offline database of this device with all its tables. Services reach it through here only. */
export const store = createDatabase(
  async () =>
    prepared(await openDriver(file), async (driver) => {
      await makeSchema(driver);
      await emptyLeft(driver);
    }),
  () => removeFile(file),
);
