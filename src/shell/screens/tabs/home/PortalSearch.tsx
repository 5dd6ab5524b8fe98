import { useState } from 'react';
import { ScopedSearch, type SearchScope } from '@/circle_directory';
import { openRoute } from '@/core/nav';

/** Leads into the marketplace search, also with nothing typed. */
export function PortalSearch() {
  const [scope, setScope] = useState<SearchScope>('产品');
  const [text, setText] = useState('');
  return (
    <ScopedSearch
      scope={scope}
      onScope={setScope}
      text={text}
      onText={setText}
      onSearch={() => openRoute('首页搜索页', { selectedValue: scope, searchVal: text })}
    />
  );
}
