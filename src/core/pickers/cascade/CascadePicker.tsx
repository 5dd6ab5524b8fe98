import { useEffect, useMemo, useState } from 'react';
import type { Choices } from '../../choices';
import { useRegions } from '../../regions';
import { SearchBar } from '../../ui';
import { useLatest } from '../../useLatest';
import type { Choice } from '../records';
import { CascadeSheet, hasLevels } from './CascadeSheet';
import {
  type CascadeFormat,
  type CascadeTree,
  completeCascadeFormat,
  type Preselection,
  preselected,
} from './cascadePath';

interface Props<Record extends Choice = Choice> {
  visible?: boolean;
  /** A tree or a flat list; the regions of China unless given. */
  data?: Choices<Record>;
  format?: Partial<CascadeFormat>;
  /** Follows 请选择. */
  title?: string;
  /** Several records of the top level may be chosen. */
  multiple?: boolean;
  /** A single choice must end on a record with nothing below it. */
  needEnd?: boolean;
  clear?: boolean;
  /** The caller searches: the rows are shown as they come. */
  search?: boolean;
  searchVisible?: boolean;
  chooseData?: Preselection;
  /** The records from the top level down, or the several chosen ones; nothing when the choice stays as it was. */
  close?: (chosen?: Record[]) => void;
  searchPage?: (keyword: string) => void;
}

const noFormat = {};

/** The general chooser: level by level through a tree, or from a flat list. */
export function CascadePicker<Record extends Choice = Choice>({
  visible = false,
  data,
  format = noFormat,
  title = '',
  multiple = false,
  needEnd = true,
  clear = false,
  search = false,
  searchVisible = false,
  chooseData,
  close,
  searchPage,
}: Props<Record>) {
  const regions = useRegions(visible && data === undefined);
  const [keyword, setKeyword] = useState('');
  const [withBox] = useState(searchVisible);
  const latest = useLatest(searchPage);
  useEffect(() => {
    latest.current?.('');
  }, []);

  const { label, value, children } = completeCascadeFormat(format);
  const tree = useMemo<CascadeTree>(
    () => ({ data: data ?? regions, format: { label, value, children }, multiple }),
    [data, regions, label, value, children, multiple],
  );
  if (!visible) return null;

  const type = (typed: string) => {
    setKeyword(typed);
    if (search) searchPage?.(typed);
  };
  return (
    <CascadeSheet
      title={`请选择${title}`}
      height={0.8}
      tree={tree}
      start={preselected(tree, chooseData)}
      needEnd={needEnd && !clear}
      clear={clear}
      refusal={hasLevels(tree) ? '请选择到最后一级！' : `请选择${title}`}
      // Every record handed back is one of `data` or `chooseData`.
      close={(chosen) => close?.(chosen as Record[] | undefined)}
      header={(search || withBox) && <SearchBar value={keyword} onChange={type} placeholder="请输入查询值" />}
      keyword={search ? '' : keyword}
      empty={keyword ? '搜索结果为空' : undefined}
      footer="滑动到底了，没有请搜索"
    />
  );
}
