import type { SalesLineCardProps } from './lineCardProps';

export function SalesLineCard(_: SalesLineCardProps) {
  return null;
}
