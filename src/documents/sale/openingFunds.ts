import { addStorage, readJson, removeStorage, type StorageKey } from '@/core/storage';
import type { FundFeeSnapshot } from '../rules/sale/saleFunds';

/** The fund and fees that a stored document held when it was opened; they wait on the device beside its draft. */
export const fundsKeptAs = (storageKey: StorageKey) => ({
  of({ id, fund, fees, status, financialStatus }: FundFeeSnapshot): FundFeeSnapshot {
    const held = { id, fund, fees, status, financialStatus };
    addStorage(storageKey, held);
    return held;
  },
  /** Those of another document are gone. */
  async ofDraft(id: number | null | undefined): Promise<FundFeeSnapshot> {
    const held = await readJson<FundFeeSnapshot>(storageKey);
    if (held && held.id === id) return held;
    removeStorage(storageKey);
    return {};
  },
  forget: () => removeStorage(storageKey),
});

export const openingFunds = fundsKeptAs('xsDefaultZjAndFyStorageName');
export const outboundFunds = fundsKeptAs('xsckDefaultZjAndFyStorageName');
