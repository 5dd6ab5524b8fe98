export const columns = ['id', 'name', 'barcode', 'unit', 'price', 'categoryId', 'updatedTime'];
export const table = `create table goods (id integer not null primary key autoincrement, name text(512),
  barcode text(512), unit text(512), price real, categoryId integer, updatedTime text(255))`;

/** 200,000 rows of the size that the goods tables have. */
export function goodsRows(): (string | number)[][] {
  return Array.from({ length: 200_000 }, (_, id) => [
    id,
    `溪澄天然饮用水 ${id}`,
    `21${String(id).padStart(11, '0')}`,
    '瓶',
    id / 100,
    id % 40,
    '2026-01-12 09:30:00',
  ]);
}
