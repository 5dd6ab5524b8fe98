/*
 * Searches one of three scopes with a single text field. What is typed becomes the keyword after a
 * short pause, or at once when search is pressed, and goes with the user's location to the results
 * of the chosen scope. Products and merchants wait until the first attempt to find the user has
 * ended; certificates don't.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { stepBack, useRouteParams } from '@/core/nav';
import { trimSpace } from '@/core/numbers';
import { useFirstFix } from '@/core/places';
import { colors, IconButton, LoadingRows, Page, space, useInsets } from '@/core/ui';
import { CertificateResults } from './CertificateResults';
import { MerchantResults } from './MerchantResults';
import { ProductResults } from './ProductResults';
import { ScopedSearch, type SearchScope } from './ScopedSearch';
import type { Wanted } from './useResults';

/**
 * The keys are the scopes, so a new scope needs its component here.
 */
const results = { 产品: ProductResults, 商家: MerchantResults, 证件: CertificateResults };

/**
 * In milliseconds.
 */
const typingPause = 200;

/** Products, merchants and certificates of the marketplace; the former two around the user. */
export default function HomeSearchScreen() {
  const { selectedValue = '产品', searchVal = '' } = useRouteParams<'首页搜索页'>();
  // Scope and text take the route's values only as a start; afterwards the user's choice counts.
  const [scope, setScope] = useState<SearchScope>(selectedValue);
  const [text, setText] = useState(searchVal);
  const typed = trimSpace(text) ?? '';
  /** What the results answer: follows the typing at its first pause. */
  const [kw, setKw] = useState(typed);
  // Each change cancels the timer before it: "a" and then "ab" within 200 ms search only for "ab".
  useEffect(() => {
    const pause = setTimeout(() => setKw(typed), typingPause);
    return () => clearTimeout(pause);
  }, [typed]);
  const [presses, setPresses] = useState(0);
  const { position, state } = useFirstFix();
  const insets = useInsets();
  const Results = results[scope];
  // Certificates depend on no place, so they neither wait for a position nor send one.
  const anywhere = scope === '证件';
  const wanted: Wanted = {
    kw,
    location: position && !anywhere ? `${position.latitude},${position.longitude}` : '',
  };
  // Whoever can't be found still gets an answer.
  const placed = anywhere || position !== undefined || state !== 'looking';
  return (
    <Page
      scroll={false}
      banner={
        <View style={[styles.bar, { paddingTop: insets.top }]}>
          <IconButton icon={ChevronLeft} size={26} label="返回" onPress={stepBack} />
          <View style={styles.search}>
            <ScopedSearch
              scope={scope}
              onScope={(chosen) => {
                // The keyword is emptied along with the text; otherwise the new scope would search
                // for the old word until the pause ended.
                setScope(chosen);
                setText('');
                setKw('');
              }}
              text={text}
              onText={setText}
              onSearch={() => {
                setKw(typed);
                // Pressing again with the same text leaves `kw` unchanged, so only this count
                // tells the results of the new press.
                setPresses(presses + 1);
              }}
            />
          </View>
        </View>
      }
    >
      {placed ? (
        <Results key={scope} wanted={wanted} presses={presses} />
      ) : (
        <View style={styles.looking}>
          <LoadingRows />
        </View>
      )}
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
  looking: { padding: space.m },
});
