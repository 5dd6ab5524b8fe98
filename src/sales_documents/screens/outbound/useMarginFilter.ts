/*
 * Holds the lower and upper margin bound as typed text and keeps them in device storage. The state
 * starts blank, is filled once from storage after mounting, and is written back on each accepted
 * edit.
 */
import { useEffect, useState } from 'react';
import { addStorage, readJson } from '@/core/storage';
import { toast } from '@/core/ui';
import { type GrossMarginThreshold, isBound } from '../../rules/outbound/marginFilter';

const storageKey = 'gross_margin_threshold';

export interface MarginFilter {
  bounds: GrossMarginThreshold;
  type: (bound: keyof GrossMarginThreshold, text: string) => void;
}

/** The margins to look for; they stay on the device for the next documents. */
export function useMarginFilter(): MarginFilter {
  const [bounds, setBounds] = useState<GrossMarginThreshold>({ lowGross: '', upGross: '' });
  useEffect(() => {
    // Nothing kept, or only one bound kept, still yields two strings, so the fields never receive
    // `undefined`.
    void readJson<Partial<GrossMarginThreshold>>(storageKey).then((kept) =>
      setBounds({ lowGross: kept?.lowGross ?? '', upGross: kept?.upGross ?? '' }),
    );
  }, []);
  return {
    bounds,
    // Refused text changes neither state nor storage, so the last accepted bound stays. An
    // accepted one is stored together with the other bound.
    type: (bound, text) => {
      if (!isBound(text)) {
        toast.fail('请输入数字！', 1000);
        return;
      }
      const next = { ...bounds, [bound]: text };
      setBounds(next);
      addStorage(storageKey, next);
    },
  };
}
