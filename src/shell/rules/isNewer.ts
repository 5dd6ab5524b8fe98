/** Compares as plain text, as the operator numbers his releases: 1.2.8 comes after 1.2.74, 1.2.100 does not. */
export function isNewer(released: unknown, installed: string): boolean {
  return typeof released === 'string' && released > installed;
}
