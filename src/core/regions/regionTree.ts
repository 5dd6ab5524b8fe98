/** One division of China; three levels: province, city, district. */
export interface RegionNode {
  label: string;
  value: string;
  id: string;
  children?: RegionNode[];
}

interface RegionTable {
  province_list: Record<string, string>;
  city_list: Record<string, string>;
  county_list: Record<string, string>;
}

/** A division's code begins with the digits of the one it belongs to. */
function nodes(lists: Record<string, string>[], parent = ''): RegionNode[] {
  const [level = {}, ...deeper] = lists;
  return Object.entries(level)
    .filter(([code]) => code.startsWith(parent))
    .map(([code, label]) => {
      const children = deeper.length > 0 ? nodes(deeper, code.slice(0, parent.length + 2)) : [];
      return { label, value: code, id: code, ...(children.length > 0 && { children }) };
    });
}

export function regionTree({ province_list, city_list, county_list }: RegionTable): RegionNode[] {
  return nodes([province_list, city_list, county_list]);
}
