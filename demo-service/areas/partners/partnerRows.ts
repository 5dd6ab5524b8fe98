import type { BodyOf } from '../../../src/core/api/contract';
import type { StoredFile } from '../../../src/core/storedFile';
import { now } from '../../clock';
import { refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { companyId } from '../../sample/people';

// What the records of customers and suppliers have in common.

type Row = Company['customers'][number] | Company['suppliers'][number];

export const nameIn = (rows: readonly { id: number; name: string }[], id: number | undefined) =>
  rows.find((row) => row.id === id)?.name;

export const nextId = (ids: readonly number[]) => Math.max(0, ...ids) + 1;
/** A file that was just sent, else the one that the record has. */
export const keptFile = (file: StoredFile | undefined, old: StoredFile | undefined) =>
  file ? { ...file, id: Date.now() % 1_000_000_000 } : old;

/** The columns of the sample tables that both forms fill. */
export function sharedColumns(sent: BodyOf<'/customer/save'> | BodyOf<'/supplier/save'>) {
  return {
    name: sent.name ?? '',
    contactor: sent.contactor ?? '',
    phone: sent.phone ?? '',
    settlement: sent.settlement ?? 2,
    provinceId: Number(sent.provinceId),
    province: sent.province ?? '',
    cityId: Number(sent.cityId),
    city: sent.city ?? '',
    countyId: Number(sent.countyId),
    county: sent.county ?? '',
    address: sent.address ?? '',
    location: sent.location ?? '',
    note: sent.note ?? '',
  };
}

export const newRow = (id: number) => ({
  id,
  companyId,
  onlineId: 0,
  pinyin: '',
  pyjc: '',
  valid: 1,
  createdTime: now(),
});

/** Puts a changed or new row where its table has it. */
export function putRow<Row extends { id: number }>(rows: Row[], row: Row): void {
  const place = rows.findIndex(({ id }) => id === row.id);
  if (place < 0) rows.push(row);
  else rows[place] = row;
}

export function changeRow<Row extends { id: number }>(rows: Row[], wanted: number, edit: (row: Row) => void) {
  const row = rows.find(({ id }) => id === wanted);
  if (!row) return refuse<null>('记录不存在或已删除');
  edit(row);
  return reply(null);
}

export const switchValid = (row: { valid: number }) => {
  row.valid = row.valid === 1 ? 0 : 1;
};
export const unrelate = (row: { onlineId: number }) => {
  row.onlineId = 0;
};

export const newestFirst = <Row extends { id: number }>(rows: readonly Row[]) =>
  [...rows].sort((a, b) => b.id - a.id);

/** A member company that has the name and number of the partner it is. */
export const companyBehind = ({ name, contactor, phone, address, city }: Row, id: number) => ({
  id,
  name,
  contactor,
  phone,
  address: city + address,
});
