import { View } from 'react-native';
import { apiRequest } from '@/core/api';
import { carrierTypes, getTypeName, wlTP } from '@/core/dictionaries';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { ImageThumbView } from '@/core/pickers';
import { Facts, type FactsProps, Group, Page, space } from '@/core/ui';
import { yesOrNo } from '@/core/yesNo';
import type { LogisticsCompany } from '../../rules/logisticsCompany';

/** What the type adds; the caption of its picture comes last, right above it. */
function offer(stored: LogisticsCompany): FactsProps['lines'] {
  const { logisticsCompany: { type, twoWay } = {}, logisticsCompanyBusiList: entries = [] } = stored;
  if (type === carrierTypes.line)
    return [
      [['起点：', entries[0]?.content1]],
      [['终点：', entries[0]?.content2]],
      [['是否往返：', yesOrNo(twoWay)]],
    ];
  if (type === carrierTypes.vehicle) return [[['车牌号：', entries[0]?.content1]], [['行驶证：', '']]];
  return [[['业务区域：', entries.map(({ content1 = '' }) => content1).join('')]], [['企业照片：', '']]];
}

/** One carrier, to be read only. */
export default function LogisticsCompanyDetailScreen() {
  const { id = 0 } = useRouteParams<'物流公司详情'>();
  const record = useRecord(() => apiRequest('/logistics/company/detail', { id }));
  return (
    <StoredRecord record={record}>
      {(stored) => {
        const { logisticsCompany: company = {}, drivingLicenceFile, gatePhotoFile } = stored;
        const { name, contactor, phone, province, city, county, address, type, collect, note } = company;
        const picture = type === carrierTypes.vehicle ? drivingLicenceFile : gatePhotoFile;
        return (
          <Page>
            <Group inset>
              <View style={{ gap: space.s }}>
                <Facts
                  size={15}
                  lines={[
                    [['物流名称：', name]],
                    [
                      ['联系人：', contactor],
                      ['联系电话：', phone],
                    ],
                    [['省市区：', [province, city, county].filter(Boolean).join(',')]],
                    [['地址：', address]],
                    [['物流类型：', getTypeName(wlTP, type)]],
                    [['代收款：', yesOrNo(collect)]],
                    [['备注：', note]],
                    ...offer(stored),
                  ]}
                />
              </View>
              {type !== carrierTypes.line && <ImageThumbView url={picture?.url} height={70} />}
            </Group>
          </Page>
        );
      }}
    </StoredRecord>
  );
}
