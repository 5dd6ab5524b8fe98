import { openDriver } from '@/core/ports/database';
import { makeSchema } from './makeSchema';
import { columnsOf } from './rows';

test('an order that waits in the tables of an earlier version is still there, and takes the new columns', async () => {
  const driver = await openDriver('');
  await driver.exec(`create table business (id integer not null primary key autoincrement, note text(900));
    create table goods_price (id integer not null primary key autoincrement, price real);
    create table synch_log (id integer not null primary key, type integer, updatedTime text(20));
    insert into synch_log values (4, 3, '2026-01-02 08:00:00');
    insert into business (id, note) values (1000000000007, '下午送')`);
  await makeSchema(driver);
  await driver.run('update business set departName = ?', ['一部']);
  expect(await driver.all('select id, note, departName from business')).toEqual([
    { id: 1e12 + 7, note: '下午送', departName: '一部' },
  ]);
  const columns = await driver.all<{ name: string }>("select name from pragma_table_info('business')");
  expect(columns).toHaveLength(columnsOf('business').size);
  // The new columns are fetched whole, once.
  expect(await driver.all('select * from synch_log')).toEqual([]);
  await driver.exec('insert into synch_log (id, type) values (4, 3)');
  await makeSchema(driver);
  expect(await driver.all('select type from synch_log')).toEqual([{ type: 3 }]);
});
