import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { openRoute } from '@/core/nav';
import { ColumnPicker, colors, SearchBar, Txt, touch } from '@/core/ui';

const scopes = {
  产品: '品名/品牌/条码/生产厂家',
  商家: '公司名/品牌/品名/联系人/电话/地名',
  证件: '品牌/品名/条码/生产厂家',
};
type Scope = keyof typeof scopes;

const options = (Object.keys(scopes) as Scope[]).map((scope) => ({ label: scope, value: scope }));

/** Leads into the marketplace search, also with nothing typed. */
export function PortalSearch() {
  const [scope, setScope] = useState<Scope>('产品');
  const [choosing, setChoosing] = useState(false);
  const [text, setText] = useState('');
  return (
    <>
      <SearchBar
        value={text}
        onChange={setText}
        placeholder={scopes[scope]}
        onSearch={() => openRoute('首页搜索页', { selectedValue: scope, searchVal: text })}
        left={
          <Pressable
            role="button"
            aria-label={`搜索范围 ${scope}`}
            onPress={() => setChoosing(true)}
            style={styles.scope}
          >
            <Txt bold>{scope}</Txt>
            <ChevronDown size={16} strokeWidth={2.2} color={colors.ink2} />
          </Pressable>
        }
      />
      <ColumnPicker
        visible={choosing}
        title="搜索范围"
        options={options}
        value={scope}
        onPick={(picked) => {
          setScope(picked);
          setChoosing(false);
        }}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  scope: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minWidth: 62,
    minHeight: touch,
  },
});
