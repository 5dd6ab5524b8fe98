import { useMemo } from 'react';
import { useRegions } from '../../regions';
import { textOf } from '../records';
import { CascadeSheet } from './CascadeSheet';
import { type CascadeTree, completeCascadeFormat, preselected } from './cascadePath';

/** One level of a chosen region. */
export interface RegionChoice {
  label: string;
  value: string;
}

interface Props {
  visible?: boolean;
  title?: string;
  /** Only a choice down to the last level may be handed back. */
  chooseEnd?: boolean;
  /** The present region, from the province down. */
  chooseData?: readonly { label?: string; value?: string | number | null }[];
  /** Nothing when the region stays as it was. */
  close?: (region?: RegionChoice[]) => void;
}

const format = completeCascadeFormat();

/** Province, city and district. */
export function RegionPicker({
  visible = false,
  title = '请选择省市区',
  chooseEnd = true,
  chooseData,
  close,
}: Props) {
  const data = useRegions(visible);
  const tree = useMemo<CascadeTree>(() => ({ data, format, multiple: false }), [data]);
  if (!visible) return null;
  const present = (chooseData ?? []).filter(({ value }) => value);
  const { path } = preselected(tree, present);
  return (
    <CascadeSheet
      title={title}
      height={2 / 3}
      tree={tree}
      start={{ path, level: Math.max(0, present.length - 1) }}
      needEnd={chooseEnd}
      refusal="请选择到最后一级！"
      close={(chosen) =>
        close?.(chosen?.map((node) => ({ label: textOf(node, 'label'), value: textOf(node, 'value') })))
      }
    />
  );
}
