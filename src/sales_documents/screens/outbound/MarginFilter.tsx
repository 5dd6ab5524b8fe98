/*
 * Lets the user set a lower and an upper gross margin for marking goods lines. The hook owns both
 * bounds as text, reads them from device storage once on mounting and writes them back on each
 * accepted change. The fields only show the bounds and report typing to the hook.
 */
import { useEffect, useState } from 'react';
import { addStorage, readJson } from '@/core/storage';
import { Field, FieldRow, Group, space, toast } from '@/core/ui';
import { type GrossMarginThreshold, isBound } from '../../rules/outbound/marginFilter';

const storageKey = 'gross_margin_threshold';

interface Filter {
  bounds: GrossMarginThreshold;
  type: (bound: keyof GrossMarginThreshold, text: string) => void;
}

/** The margins to look for; they stay on the device for the next documents. */
export function useMarginFilter(): Filter {
  const [bounds, setBounds] = useState<GrossMarginThreshold>({ lowGross: '', upGross: '' });
  useEffect(() => {
    // Storage may hold nothing or just one bound; a missing one becomes an empty text.
    void readJson<Partial<GrossMarginThreshold>>(storageKey).then((kept) =>
      setBounds({ lowGross: kept?.lowGross ?? '', upGross: kept?.upGross ?? '' }),
    );
  }, []);
  return {
    bounds,
    type: (bound, text) => {
      // Refused text changes neither state nor storage, so the field keeps showing its last
      // accepted value.
      if (!isBound(text)) {
        toast.fail('请输入数字！', 1000);
        return;
      }
      // One object goes to both state and storage, and it carries the other bound along unchanged.
      const next = { ...bounds, [bound]: text };
      setBounds(next);
      addStorage(storageKey, next);
    },
  };
}

/** Looks for lines that were sold too cheap or too dear. */
export function MarginFilter({ bounds, type }: Filter) {
  const bound = (name: keyof Filter['bounds'], label: string) => (
    <Field
      label={label}
      unit="%"
      placeholder="0"
      value={bounds[name]}
      onChangeText={(text) => type(name, text)}
    />
  );
  return (
    <Group inset={space.m}>
      <FieldRow columns={2}>
        {bound('lowGross', '产品筛选：')}
        {bound('upGross', '≤毛利率≤')}
      </FieldRow>
    </Group>
  );
}
