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

/**
 * The divisions of one level, by the first digits of their codes: those of the one they belong to. There are 3,000
 * districts, and a phone that looks for them city by city stands still for a second.
 */
function byParent(
  level: Record<string, string>,
  digits: number,
  below?: Map<string, RegionNode[]>,
): Map<string, RegionNode[]> {
  const groups = new Map<string, RegionNode[]>();
  for (const [code, label] of Object.entries(level)) {
    const children = below?.get(code.slice(0, digits + 2));
    const parent = code.slice(0, digits);
    const group = groups.get(parent) ?? [];
    group.push({ label, value: code, id: code, ...(children && { children }) });
    groups.set(parent, group);
  }
  return groups;
}

export function regionTree({ province_list, city_list, county_list }: RegionTable): RegionNode[] {
  const cities = byParent(city_list, 2, byParent(county_list, 4));
  return byParent(province_list, 0, cities).get('') ?? [];
}
