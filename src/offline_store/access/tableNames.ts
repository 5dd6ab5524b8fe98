const beforeTable = ['from', 'update', 'into', 'join', 'table'];

/** The tables that a statement names, in lower case; what stands in parentheses after `from` is no table. */
export function getTableNameInSql(sql: string | null | undefined): string[] {
  const words = (sql ?? '').toLowerCase().split(/[\s+]+/);
  const named = words.flatMap((word, place) => (beforeTable.includes(word) ? (words[place + 1] ?? []) : []));
  return [...new Set(named.filter((name) => name && !name.startsWith('(')))];
}

/** COMPANY_GOODS -> companyGoods. */
export function toLowerAndHump(text: string | null | undefined): string | undefined {
  const [first, ...later] = (text ?? '').toLowerCase().split('_').filter(Boolean);
  return first && first + later.map((piece) => piece.charAt(0).toUpperCase() + piece.slice(1)).join('');
}
