import { type GoodsIdentity, getGoodsKey } from '@/core/keys';

/** Pickers and scan panels refuse two lines that share goods, production date and batch. */
export function getGoodsDateBatchKey(line: GoodsIdentity & { batch?: string | null }): string {
  return `${getGoodsKey(line)}_${line.produceDate || 'nodate'}-${line.batch || 'nobatch'}`;
}
