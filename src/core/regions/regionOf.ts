import type { RegionNode } from './regionTree';

type RegionNames = readonly (string | undefined)[];
export type RegionCodes = [province: string | null, city: string | null, district: string | null];

/** The map service often leaves the city of a municipality empty: it is its own only city. */
export function cityNamed(city: string | null | undefined, province: string): string {
  return city || (province.endsWith('市') ? province : '');
}

const named = (nodes: readonly RegionNode[] | undefined, name: string | undefined) =>
  name ? nodes?.find(({ label }) => label === name) : undefined;

/**
 * The codes of the province, city and district that the map service names. Counties that belong to no city stand in
 * the tree under a collective node such as 省直辖县, while the map gives the county's own name as the city.
 */
export function regionOf(tree: readonly RegionNode[], [province, city, district]: RegionNames): RegionCodes {
  const top = named(tree, province);
  if (!top) return [null, null, null];
  const middle = named(top.children, city);
  const last = named(middle?.children, district);
  if (last || (middle && !district)) return [top.id, middle?.id ?? null, last?.id ?? null];
  for (const group of top.children ?? []) {
    const county = isCollective(group) && (named(group.children, district) ?? named(group.children, city));
    if (county) return [top.id, group.id, county.id];
  }
  return [top.id, middle?.id ?? null, null];
}

/** 90 and, in Chongqing, 02 are the codes of no real city. */
function isCollective({ id }: RegionNode): boolean {
  return id.slice(2, 4) === '90' || id === '500200';
}
