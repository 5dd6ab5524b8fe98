import { pageSizeNum } from '@/core/constants';
import { anyOf, type Condition, every, where } from '../conditions';
import type { OfflinePage } from '../rules/pageOf';
import { store } from '../store';

/** What every goods list can be asked. */
export interface GoodsQuery {
  keyword?: string | null;
  /** A category; its goods and those of the categories below it. */
  goodsTypeId?: number | null;
  goodsIdList?: readonly number[] | null;
  /** Only goods with this valid flag. */
  goodsValid?: number | null;
  page?: number;
  pageSize?: number;
  paging?: number;
}

/** How a text is found in the goods of a list: `initials` with % where more letters may stand. */
export interface GoodsSearch {
  initials: (text: string) => string;
  barcodeEndings: boolean;
}

const searchFor = (text: string, { initials, barcodeEndings }: GoodsSearch): Condition =>
  where(
    `name like ? or pinyin like ? or pyjc like ? or barcode like ?${barcodeEndings ? ' or barcode like ?' : ''}`,
    `%${text}%`,
    `%${text}%`,
    initials(text),
    `${text}%`,
    ...(barcodeEndings ? [`%${text}`] : []),
  );

/** The rows of `company_goods` that a question is about. */
export function wantedGoods(companyId: number, query: GoodsQuery, search: GoodsSearch): Condition {
  const { keyword, goodsTypeId, goodsIdList, goodsValid } = query;
  const text = keyword?.trim();
  return every(
    where('companyId = ?', companyId),
    text && searchFor(text, search),
    (goodsTypeId ?? 0) > 0 &&
      where(
        `categoryId in (select part.id from category whole join category part on part.companyId = whole.companyId
           and part.lft between whole.lft and whole.rgt and coalesce(part.lvl, 0) >= coalesce(whole.lvl, 0)
         where whole.id = ? and whole.companyId = ?)`,
        goodsTypeId ?? 0,
        companyId,
      ),
    goodsIdList?.length && anyOf('id', goodsIdList),
    typeof goodsValid === 'number' && where('valid = ?', goodsValid),
  );
}

/** One page of goods and how many there are in all; a page size of 0 gives every row. */
export async function goodsPage<Goods>(
  columns: Condition,
  wanted: Condition,
  { page = 1, pageSize = pageSizeNum }: GoodsQuery,
): Promise<Pick<OfflinePage<Goods>, 'list' | 'total'>> {
  const before = (page - 1) * pageSize;
  // Without the order an index that SQLite finds handy would mix the pages.
  const list = await store.all<Goods>(
    `select ${columns.sql} from company_goods where ${wanted.sql} order by id limit ? offset ?`,
    [...columns.values, ...wanted.values, pageSize || -1, before],
  );
  // The last page tells the number; only a full one is worth looking through all goods again.
  const isLast = list.length < pageSize || !pageSize;
  if (isLast && (list.length > 0 || !before)) return { list, total: before + list.length };
  const [count] = await store.all<{ total: number }>(
    `select count(*) as total from company_goods where ${wanted.sql}`,
    wanted.values,
  );
  return { list, total: count?.total ?? 0 };
}

/** Who may not see what goods cost the company gets nothing. */
export const arrivePriceFor = (companyId: number, roleId = 0): Condition =>
  where(
    `case when exists (select 1 from role_stock_price_type
       where companyId = ? and roleId = ? and priceTypeId = -1) then arrivePrice end as arrivePrice`,
    companyId,
    roleId,
  );
