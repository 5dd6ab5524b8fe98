import { imgserver } from '../constants';

/** The service stores picture addresses relative to its image server; whole addresses are taken as they are. */
export function imageUrl(relative?: string | null): string {
  if (!relative) return '';
  return /^(https?|data|blob|file):/.test(relative) ? relative : `${imgserver}${relative}`;
}
