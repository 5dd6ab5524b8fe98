/*
 * Searches merchants by region, industry and text, and shows them as a list, with a map above it
 * if wanted. The region comes from useRegionHere or from the picker and feeds the filters; without
 * a province the search is not ready. Map and list share the same loaded rows, so the map shows no
 * merchant that the list has not fetched.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { mapChoices } from '@/core/choices';
import { byTens, GrowingListView, ListSearch, quiet, useGrowingList, whileTyping } from '@/core/lists';
import { RegionPicker } from '@/core/pickers';
import { RecordCard, type RecordFacts, useRowActions } from '@/core/records';
import { useRegions } from '@/core/regions';
import {
  Cell,
  colors,
  EmptyView,
  LoadingRows,
  Page,
  PickerCell,
  space,
  TabHeaderView,
  toast,
} from '@/core/ui';
import { useIndustries } from '@/core/useIndustries';
import type { FoundMerchant } from '../../rules/merchant';
import { MerchantMap } from './MerchantMap';
import { ratingActions } from './rateMerchant';
import { useRegionHere } from './useRegionHere';

/**
 * A score that is 0, missing or not a number reads 未评价, while 4.5 reads 4.5分. Missing contacts
 * read 无 here, but are passed on as they are in the brief facts.
 */
const facts = (row: FoundMerchant): RecordFacts => ({
  name: { label: '', value: row.name },
  amount: { label: '', value: Number(row.score) ? `${row.score}分` : '未评价' },
  lines: [
    [
      { label: '联系人：', value: row.contactor || '无' },
      { label: '联系电话：', value: row.phone || '无' },
    ],
    [{ label: '业务区域:', value: row.businessScope, lines: 1 }],
    [{ label: '行业分类:', value: row.industryType, lines: 1 }],
    [{ label: '经营品牌:', value: row.brandStr, lines: 1 }],
    [{ label: '评价人数:', value: row.eveluationNumber }],
  ],
});

/**
 * Used while the map is open, when it takes part of the screen's height.
 */
const briefFacts = (row: FoundMerchant): RecordFacts => ({
  name: { label: '', value: row.name },
  lines: [
    [
      { label: '联系人：', value: row.contactor },
      { label: '联系电话：', value: row.phone },
    ],
    [{ label: '评价人数：', value: row.eveluationNumber }],
  ],
});

/** Other companies by region, industry and name, as a list or on the map. */
export default function MerchantSearchScreen() {
  const { region, choose, position, looking } = useRegionHere();
  const [choosing, setChoosing] = useState(false);
  const [industry, setIndustry] = useState('');
  const [onMap, showMap] = useState(false);
  const industries = useIndustries(0);
  const regions = useRegions(choosing);
  // Region levels are taken by position: province, city, county. A choice of only two levels
  // leaves `countyId` as '', and an empty region makes all three ''.
  const [provinceId = '', cityId = '', countyId = ''] = region.map(({ value }) => value);
  const filters = {
    provinceId,
    cityId,
    countyId,
    industryType: industry,
  };
  // `size` counts from the first row, as page 1 is asked for again at each load. The search
  // settings of `whileTyping` are copied, with `submitSize` set for this list alone. `ready` holds
  // back loading until a province is known.
  const list = useGrowingList<FoundMerchant, typeof filters>({
    load: ({ text, size, filters: asked }) =>
      apiRequest('/business/circle/info/search/merchant/list', {
        ...asked,
        condition: text,
        currentPage: 1,
        pageSize: size,
      }),
    ...byTens,
    ...quiet,
    start: 20,
    search: { ...whileTyping.search, submitSize: { add: 5 } },
    filters,
    ready: provinceId !== '',
  });
  // The reload is passed on to the row actions, so that a new rating can show up in the list.
  const { selected, open } = useRowActions<FoundMerchant>(
    () => undefined,
    (row) => ratingActions(row, list.reload),
  );

  const turn = (index: number) => {
    // Only the way to the map is barred without a region; tab 0 can be chosen at any time, and a
    // refused turn leaves `onMap` as it was.
    if (index === 1 && region.length === 0) toast.info('请先选择省市区', 1000);
    else showMap(index === 1);
  };
  // Below the banner there are three cases: with a province the list, without one the loading rows
  // while the position is looked for, and otherwise a request to choose. A province already known
  // keeps the list on show even while `looking` is true.
  return (
    <Page
      scroll={false}
      banner={
        <View style={styles.banner}>
          <ListSearch list={list} placeholder="公司名称、联系方式、品牌" />
          <Cell
            label="省市区"
            value={region.flatMap(({ label }) => label || []).join(',')}
            placeholder={looking ? '正在定位' : '请选择'}
            onPress={() => setChoosing(true)}
          />
          <PickerCell
            label="行业分类"
            options={mapChoices(industries, ({ id, name }) => ({ value: String(id), label: name }))}
            value={industry}
            onPick={setIndustry}
          />
          <TabHeaderView data={['文字列表', '地图显示']} value={onMap ? 1 : 0} onChange={turn} />
        </View>
      }
    >
      {onMap && <MerchantMap position={position} region={region} merchants={list.rows} />}
      {provinceId ? (
        <GrowingListView
          list={list}
          extraData={selected}
          row={(row) => (
            <RecordCard
              row={row}
              facts={onMap ? briefFacts : facts}
              selected={row === selected}
              onPress={open}
            />
          )}
        />
      ) : looking ? (
        <View style={styles.looking}>
          <LoadingRows />
        </View>
      ) : (
        <EmptyView title="请先选择省市区" />
      )}
      <RegionPicker
        visible={choosing}
        chooseEnd={false}
        chooseData={region}
        close={(chosen) => {
          // A choice with at least one level replaces the region. An empty one changes nothing and
          // closes the picker, provided a province is already set.
          if (chosen?.length) choose(chosen);
          // Without the regions there is nothing to choose, and no other way out.
          else if (!provinceId && regions.length > 0) {
            // Returning here skips the closing below, so the picker stays open until a region is
            // chosen.
            toast.fail('请选择省市区！', 2000);
            return;
          }
          setChoosing(false);
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  looking: { padding: space.m },
  banner: { borderBottomWidth: 1, borderBottomColor: colors.line, backgroundColor: colors.group },
});
