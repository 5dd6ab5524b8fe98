export interface OfflinePage<Item> {
  list: Item[];
  /** The page after this one; 0 already on the last but one. */
  nextPage: number;
  pageNum: number;
  pageSize: number;
  pages: number;
  total: number;
}

export function pageOf<Item>(
  list: Item[],
  total: number,
  pageNum: number,
  pageSize: number,
): OfflinePage<Item> {
  const pages = pageSize > 0 ? Math.ceil(total / pageSize) : 0;
  return { list, nextPage: pageNum + 1 < pages ? pageNum + 1 : 0, pageNum, pageSize, pages, total };
}
