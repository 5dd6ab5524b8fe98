import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { ColumnPicker, colors, SearchBar, Txt, touch } from '@/core/ui';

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
          onScope(picked);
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
