/*
 * Joins the search bar to a picker for what is searched. The parent holds scope and text; only
 * whether the picker is open is kept here, and picking a scope reports it without starting a
 * search.
 */
import { useState } from 'react';
import { ColumnPicker, ScopeButton, SearchBar } from '@/core/ui';

/**
 * The keys are the scopes, the picker's labels and its values at once, and their order here is the
 * order in the picker; the texts are the placeholders.
 */
const scopes = {
  产品: '品名/品牌/条码/生产厂家',
  商家: '公司名/品牌/品名/联系人/电话/地名',
  证件: '品牌/品名/条码/生产厂家',
};
export type SearchScope = keyof typeof scopes;

const options = (Object.keys(scopes) as SearchScope[]).map((scope) => ({ label: scope, value: scope }));

interface Props {
  scope: SearchScope;
  onScope: (scope: SearchScope) => void;
  text: string;
  onText: (text: string) => void;
  onSearch: () => void;
}

/** The search of the marketplace, with what is searched at its left. */
export function ScopedSearch({ scope, onScope, text, onText, onSearch }: Props) {
  const [choosing, setChoosing] = useState(false);
  return (
    <>
      <SearchBar
        value={text}
        onChange={onText}
        placeholder={scopes[scope]}
        onSearch={onSearch}
        left={<ScopeButton label="搜索范围" scope={scope} onPress={() => setChoosing(true)} />}
      />
      <ColumnPicker
        visible={choosing}
        title="搜索范围"
        options={options}
        value={scope}
        onPick={(picked) => {
          onScope(picked);
          setChoosing(false);
        }}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}
