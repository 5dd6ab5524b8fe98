/*
 * Shows a company's ratings as cards under a header with its name, address and contact. Both come
 * from the same request: the rows go to the list, while the company is kept in state beside it.
 * The first row tells the company's type, and with it the criteria that every card shows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { byTens, GrowingListView, quiet, useGrowingList } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import { RecordCard, type RecordFacts } from '@/core/records';
import { Facts, Group, Page, space } from '@/core/ui';
import type { ListedRating, RatedMerchant } from '../../rules/merchant';
import { listedCriteria } from '../../rules/rating';

interface Props {
  id: number;
  /** The list grows; otherwise it comes whole. */
  paged?: boolean;
}

/** How others rate a company. */
export function MerchantRatingsScreen({ id, paged = false }: Props) {
  const [company, setCompany] = useState<RatedMerchant>();
  const list = useGrowingList<ListedRating, undefined, RatedMerchant>({
    // Unpaged, neither `pageSize` nor `currentPage` is sent, and `growOn: 'never'` comes after
    // `byTens` so that it replaces the setting there. Paged, page 1 is asked for at the wanted
    // size.
    load: async ({ size }) => {
      const answer = await apiRequest('/business/circle/eveluation/list', {
        id,
        ...(paged && { pageSize: size, currentPage: 1 }),
      });
      // An answer without `item` leaves the company from an earlier load in the header.
      if (answer.item) setCompany(answer.item);
      return answer;
    },
    ...byTens,
    ...quiet,
    ...(!paged && { growOn: 'never' }),
    start: 20,
  });
  // With no rows the type falls back to 0, which matters little as there is no card to fill.
  const criteria = listedCriteria(Number(list.rows[0]?.evaluatedCompanyType ?? 0));
  const facts = (rating: ListedRating): RecordFacts => {
    // The scores are laid out two on the first line and the rest on the second: four criteria give
    // two and two, a single one leaves the second line empty.
    const scores = criteria.map(({ name, field }) => ({ label: `${name}：`, value: toFixed(rating[field]) }));
    return {
      name: { label: '综合评分:', value: toFixed(rating.score) },
      lines: [
        scores.slice(0, 2),
        scores.slice(2),
        [{ label: '评价时间:', value: rating.createdTime }],
        [{ label: '评价内容：', value: rating.comment }],
      ],
    };
  };
  // The cards depend on `criteria`, which is no part of a row, so its length is passed as extra
  // data.
  return (
    <Page scroll={false}>
      <GrowingListView
        list={list}
        extraData={criteria.length}
        keyOf={({ id: rating }) => String(rating)}
        empty="还没有评价"
        header={
          company && (
            <View style={styles.company}>
              <Group inset>
                <Facts
                  lines={[
                    [['公司名称:', company.name]],
                    [['公司地址：', company.address]],
                    [
                      ['联系人：', company.contactor],
                      ['联系电话：', company.phone],
                    ],
                  ]}
                />
              </Group>
            </View>
          )
        }
        row={(rating) => <RecordCard row={rating} facts={facts} />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ company: { padding: space.m } });
