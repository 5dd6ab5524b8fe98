import type { PurchaseLineCardProps } from './lineCardProps';

export function PurchaseLineCard(_: PurchaseLineCardProps) {
  return null;
}
