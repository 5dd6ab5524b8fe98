/** The region code that an area's id ends in. */
export const regionCode = (areaId: string | number) => String(areaId).slice(-6);

/** The codes of a region from the province down to itself. */
export function regionPath(areaId: string | number): string[] {
  const code = regionCode(areaId);
  const province = `${code.slice(0, 2)}0000`;
  if (code.endsWith('0000')) return [code];
  return code.endsWith('00') ? [province, code] : [province, `${code.slice(0, 4)}00`, code];
}
