import { imgserver } from '../constants';

/** The service stores picture addresses relative to its image server; whole addresses are taken as they are. */
export function imageUrl(relative?: string | null): string {
  if (!relative) return '';
  if (/^(https?|data|blob|file):/.test(relative)) return relative;
  // In an address it would end the path.
  return `${imgserver}${relative.replaceAll('#', '%23')}`;
}
