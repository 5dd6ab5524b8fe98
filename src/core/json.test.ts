import { fromJson, toJson } from './json';
import { without } from './keys';

interface Order {
  lines?: { note?: string }[];
  customer?: { name: string };
  departId?: number;
}

const text = '{"lines":[{"note":null,"batch":""}],"customer":null,"places":[1]}';

test('null is undefined here, so that default values cover it, and null again on the way back', () => {
  const order = fromJson<Order>(text);
  const { customer = { name: '散客' }, lines: [{ note = '无' } = {}] = [] } = order ?? {};
  expect([customer.name, note]).toEqual(['散客', '无']);
  expect(toJson(order)).toBe(text);
  expect(fromJson('null')).toBeUndefined();
});

test('lists come without the nulls that stand for no row', () => {
  expect(fromJson('[null,{"lines":[{"id":1},null,null,{"id":0}]},null]')).toEqual([
    { lines: [{ id: 1 }, { id: 0 }] },
  ]);
});

test('a changed copy keeps what it does not change; a field without a value of our own is left out', () => {
  const order = { ...fromJson<Order>(text), departId: undefined };
  const { lines = [] } = order;
  const changed = {
    ...order,
    customer: { name: '好又多' },
    lines: lines.map((line) => ({ ...line, gift: 1 })),
  };
  expect(toJson(changed)).toBe(
    '{"lines":[{"note":null,"batch":"","gift":1}],"customer":{"name":"好又多"},"places":[1]}',
  );
  expect(toJson(without(order, ['lines', 'departId']))).toBe('{"customer":null,"places":[1]}');
});

test('computed numbers leave without the noise of binary fractions', () => {
  const sums = { sum: 1.1 * 12345678.9, left: 0.1 + 0.2 - 0.3 };
  expect(toJson({ basicNumber: 1.1 * 12, ...sums, id: 900719925474, note: '1.10' })).toBe(
    '{"basicNumber":13.2,"sum":13580246.79,"left":0,"id":900719925474,"note":"1.10"}',
  );
});
