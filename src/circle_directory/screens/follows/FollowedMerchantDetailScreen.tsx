import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { getTypeName, gzTP, mdTP, shTP, wlTP } from '@/core/dictionaries';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { ImageThumbView } from '@/core/pickers';
import { type Fact, Facts, type FactsProps, Group, Page, space, Txt } from '@/core/ui';
import { type MerchantInfo, merchantKinds } from '../../rules/merchant';
import { criteriaOf } from '../../rules/rating';
import { Stars } from '../merchants/Stars';

const { store, carrier } = merchantKinds;

function business({ type, subType, storeType, industryType }: MerchantInfo): Fact {
  if (type === carrier) return ['物流类型：', getTypeName(wlTP, subType)];
  if (type === store) return ['门店类型：', getTypeName(mdTP, storeType)];
  return ['行业分类：', industryType];
}

function factsOf(info: MerchantInfo): FactsProps['lines'] {
  const { type = 0, province = '', city = '', county = '' } = info;
  return [
    [['经营类型：', getTypeName(shTP, type)], business(info)],
    [['省市区：', `${province}${city}${county}`]],
    [['地址：', info.address]],
    [
      ['联系人：', info.contactor],
      ['联系电话: ', info.phone],
    ],
    [['评分：', toFixed(info.score)]],
    ...(type < store
      ? [
          [['经营范围：', info.businessScope] as const],
          [['经营品牌：', info.brandStr] as const],
          [['人员规模：', info.workerSize] as const, ['年营业额：', info.turnover] as const],
        ]
      : []),
    [type !== carrier && ['是否关注：', getTypeName(gzTP, info.concernedGroup)]],
  ];
}

/** What a company has published about itself. */
export default function FollowedMerchantDetailScreen() {
  const { id = 0, title } = useRouteParams<'我的关注详情'>();
  useHeader({ title });
  const record = useRecord(() => apiRequest('/business/circle/merchant/publish/detail', { id }));
  return (
    <StoredRecord record={record}>
      {(info) => {
        const { type = 0, gatePhotoImg, score, note, comment } = info;
        return (
          <Page>
            <View style={styles.groups}>
              <Group title={info.name} inset>
                <View style={styles.facts}>
                  <Facts lines={factsOf(info)} />
                  {type !== carrier && gatePhotoImg?.url ? (
                    <>
                      <Txt size={14} color="ink2">
                        {type === store ? '企业照片：' : '门头照：'}
                      </Txt>
                      <ImageThumbView url={gatePhotoImg.url} height={60} />
                    </>
                  ) : null}
                </View>
              </Group>
              <Group inset>
                <View style={styles.facts}>
                  {criteriaOf(type).map(({ name, field }) => (
                    // The one criterion of a carrier is his overall score.
                    <Stars
                      key={field}
                      label={name}
                      value={Number(info[field] ?? (type === carrier ? score : 0) ?? 0)}
                    />
                  ))}
                  <Facts lines={[[['描述：', note]], [['备注：', comment]]]} />
                </View>
              </Group>
            </View>
          </Page>
        );
      }}
    </StoredRecord>
  );
}

const styles = StyleSheet.create({ groups: { gap: space.m }, facts: { gap: space.s } });
