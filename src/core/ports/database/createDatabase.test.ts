import { createDatabase } from './createDatabase';
import { openDriver } from './openMemoryDriver';

const pause = () => new Promise((resolve) => setTimeout(resolve, 5));

async function goodsTable() {
  const database = createDatabase(openDriver);
  await database.run('create table goods (id text primary key, name text, stock real)');
  return database;
}

const namesOf = async (sql: { all: Awaited<ReturnType<typeof goodsTable>>['all'] }) =>
  (await sql.all<{ name: string }>('select name from goods order by id')).map(({ name }) => name);

test('a read from outside waits for the transaction that is running', async () => {
  const database = await goodsTable();
  const writing = database.transaction(async (sql) => {
    await sql.run("insert into goods values ('1', '茶', 1)");
    await pause();
    await sql.run("insert into goods values ('2', '酒', 2)");
  });
  expect(await namesOf(database)).toEqual(['茶', '酒']);
  await writing;
});

test('a failing statement takes back the whole transaction, and the next one works', async () => {
  const database = await goodsTable();
  const failing = database.transaction(async (sql) => {
    await sql.run("insert into goods values ('1', '茶', 1)");
    await sql.run("insert into goods values ('1', '酒', 2)");
  });
  await expect(failing).rejects.toThrow(/UNIQUE/);
  expect(await namesOf(database)).toEqual([]);
  await database.run("insert into goods values ('1', '水', 3)");
  expect(await namesOf(database)).toEqual(['水']);
});

test('a transaction that has ended refuses further statements', async () => {
  const database = await goodsTable();
  const late = await database.transaction(
    async (sql) => () => sql.run("insert into goods values ('1', '茶', 1)"),
  );
  await expect(late()).rejects.toThrow('ended');
  expect(await namesOf(database)).toEqual([]);
});

test('many rows keep their values: long ids as text, nothing as null', async () => {
  const database = await goodsTable();
  const rows = Array.from({ length: 4500 }, (_row, index) => [
    `10000000000000${10000 + index}`,
    null,
    index / 4,
  ]);
  await database.insertRows('goods', ['id', 'name', 'stock'], rows);
  expect(await database.all('select count(*) as count, sum(stock) as stock from goods')).toEqual([
    { count: 4500, stock: (4499 * 4500) / 8 },
  ]);
  expect(await database.all("select * from goods where id = '1000000000000014499'")).toEqual([
    { id: '1000000000000014499', name: null, stock: 1124.75 },
  ]);
});
