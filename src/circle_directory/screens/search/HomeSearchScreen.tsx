import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack, useRouteParams } from '@/core/nav';
import { trimSpace } from '@/core/numbers';
import { useFirstFix } from '@/core/places';
import { colors, IconButton, LoadingRows, Page, useInsets } from '@/core/ui';
import { CertificateResults } from './CertificateResults';
import { MerchantResults } from './MerchantResults';
import { ProductResults } from './ProductResults';
import { ScopedSearch, type SearchScope } from './ScopedSearch';

/** What a list of results answers. */
export interface Wanted {
  kw: string;
  /** A position text; empty where the user can't be found. */
  location: string;
}

const results = { 产品: ProductResults, 商家: MerchantResults, 证件: CertificateResults };

/** Products, merchants and certificates of the marketplace; the former two around the user. */
export default function HomeSearchScreen() {
  const { selectedValue = '产品', searchVal = '' } = useRouteParams<'首页搜索页'>();
  const [scope, setScope] = useState<SearchScope>(selectedValue);
  const [text, setText] = useState(searchVal);
  /** Each press of the search button begins a list anew. */
  const [press, setPress] = useState(0);
  const { position, state } = useFirstFix();
  const insets = useInsets();
  const Results = results[scope];
  const wanted: Wanted = {
    kw: trimSpace(text) ?? '',
    location: position ? `${position.latitude},${position.longitude}` : '',
  };
  // Whoever can't be found still gets an answer.
  const placed = scope === '证件' || position !== undefined || state !== 'looking';
  return (
    <Page
      scroll={false}
      banner={
        <View style={[styles.bar, { paddingTop: insets.top }]}>
          <IconButton icon={ChevronLeft} size={26} label="返回" onPress={goBack} />
          <View style={styles.search}>
            <ScopedSearch
              scope={scope}
              onScope={(chosen) => {
                setScope(chosen);
                setText('');
              }}
              text={text}
              onText={setText}
              onSearch={() => setPress(press + 1)}
            />
          </View>
        </View>
      }
    >
      {placed ? <Results key={`${scope} ${press}`} wanted={wanted} /> : <LoadingRows />}
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.group,
  },
  search: { flex: 1 },
});
