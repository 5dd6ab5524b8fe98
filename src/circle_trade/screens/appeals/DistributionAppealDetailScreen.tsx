/*
 * Shows one filed product appeal, read only. The id from the route fetches the record, and its
 * parts are laid out in order: time, brand, outcome and areas, then one group for each of the
 * goods, then the phone, the explanation and the evidence picture.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { ImageThumbView } from '@/core/pickers';
import { Facts, Group, Page } from '@/core/ui';
import { appealState } from '../../rules/appeal';

export default function DistributionAppealDetailScreen() {
  const { id = 0 } = useRouteParams<'产品经销申诉详情'>();
  // The id goes in twice: into the request body, and to `useRecord` beside the loader.
  const record = useRecord(() => apiRequest('/business/circle/goods/appeal/detail', { id }), id);
  // Parts left out of the record fall back to an empty object or list, so the page still draws:
  // the areas join to an empty text, no goods groups appear, and without an evidence url there is
  // no thumbnail. Goods are numbered from 1, by their position.
  return (
    <StoredRecord record={record}>
      {({
        brandName,
        appealAreaList = [],
        productionDealerAppeal: appeal = {},
        productionDealerAppealGoods: goods = [],
        evidenceFiles,
      }) => (
        <Page>
          <Group inset>
            <Facts
              size={15}
              lines={[
                [['申请时间：', appeal.appealTime]],
                [['经营品牌：', brandName]],
                [
                  ['处理结果：', appealState(appeal.status, '未处理')],
                  ['业务区域：', appealAreaList.map(({ name }) => name).join('，')],
                ],
              ]}
            />
          </Group>
          {goods.map((one, index) => (
            <Group inset key={one.id}>
              <Facts
                size={15}
                lines={[
                  [['品名：', one.goodsName]],
                  [
                    ['序号：', index + 1],
                    ['品牌：', one.brandName],
                  ],
                  [
                    ['条码：', one.barcode],
                    ['单位：', one.unit],
                  ],
                  [['箱规：', one.packNorms]],
                ]}
              />
            </Group>
          ))}
          <Group inset>
            <Facts
              size={15}
              lines={[
                [
                  ['申诉人电话：', appeal.phone],
                  ['申诉说明：', appeal.appealNote],
                ],
                [['上传凭证：']],
              ]}
            />
            {evidenceFiles?.url ? <ImageThumbView url={evidenceFiles.url} /> : null}
          </Group>
        </Page>
      )}
    </StoredRecord>
  );
}
