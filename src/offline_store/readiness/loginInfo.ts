import type { ApiResult } from '@/core/api';
import { deleteDataFromTable, insertDataToTable, selectDataFromTable } from '../access/operations';
import type { Row } from '../schema/rows';

type LoginInfo = Partial<Row<'login_info'>>;

export const getLoginInfo = (): Promise<ApiResult<LoginInfo[]>> => selectDataFromTable('login_info');

/** The table keeps one row. */
export async function saveLoginInfo(record?: LoginInfo): Promise<ApiResult<LoginInfo> | undefined> {
  if (!record) return undefined;
  const [stored] = (await getLoginInfo()).item ?? [];
  return insertDataToTable('login_info', stored ? { ...record, id: stored.id } : record);
}

export async function delLoginInfoById(id?: number): Promise<ApiResult<void> | undefined> {
  return id ? deleteDataFromTable('login_info', 'id', id) : undefined;
}
