/*
 * Loads one goods record by the id of the route and shows it for reading in three cards: basic
 * facts, prices, and the rest with the photos. StoredRecord hands the loaded record to
 * GoodsDetail, which turns it into lines of one or two label and value pairs. The number of prices
 * varies, so they are formatted first and then cut into lines by pairs.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { getTypeName, shfsTP } from '@/core/dictionaries';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { numberOf } from '@/core/numbers';
import { ImageThumbView } from '@/core/pickers';
import { type Fact, FieldCard, Page, Txt } from '@/core/ui';
import { perUnit } from '@/core/units';
import type { CompanyGoods } from '../rules/goodsTypes';

/**
 * The order follows the image types: place 0 is type 1, which is why the lookup below adds 1 to
 * the index.
 */
const photoNames = ['正面：', '侧面:', '俯视:'];

export default function GoodsDetailScreen() {
  const { id = 0 } = useRouteParams<'商品详情'>();
  const record = useRecord(() => apiRequest('/company/goods/detail', id));
  return <StoredRecord record={record}>{(goods) => <GoodsDetail goods={goods} />}</StoredRecord>;
}

/**
 * Even places yield a slice of two and odd places yield nothing, so [a, b, c] becomes [[a, b],
 * [c]] and an empty list stays empty. The slice is wrapped in a further array because flatMap
 * takes one level away.
 */
function pairs<Item>(items: readonly Item[]): Item[][] {
  return items.flatMap((_, index) => (index % 2 === 0 ? [items.slice(index, index + 2)] : []));
}

function GoodsDetail({ goods }: { goods: CompanyGoods }) {
  const { unit, step, companyGoodsImgVoList: images, goodsPriceVoList: prices } = goods;
  // Prices get two decimals before the unit is joined on, so 12.5 reads 12.50 元.
  const priceFacts = (prices ?? []).map(
    ({ priceTypeName, price, unit: per }): Fact => [
      `${priceTypeName ?? ''}: `,
      perUnit(`${numberOf(price).toFixed(2)} 元`, per),
    ],
  );
  // Gives undefined when the list, the image or its file is missing; the label and the thumbnail
  // are rendered all the same.
  const photoOf = (type: number) =>
    images?.find(({ companyGoodsImg }) => companyGoodsImg?.type === type)?.miniioFile?.url;
  // Values that stand alone may be undefined, but those built into a text need the fallback to '',
  // or the word undefined would be printed.
  return (
    <Page>
      <FieldCard
        title="基本信息"
        lines={[
          [['产品名称：', goods.name]],
          [['产品编码：', goods.code]],
          [['产品条码：', goods.barcode]],
          [
            ['类别：', goods.categoryName],
            ['品牌:', goods.brandName],
          ],
          [
            ['基本单位:', unit],
            ['箱规:', goods.packNorms],
          ],
          [
            ['保质期：', `${goods.days ?? ''}天`],
            ['产地：', goods.productionPlace],
          ],
          [
            ['所属部门:', goods.departName],
            ['存储条件：', goods.storeCondition],
          ],
          [['生产厂商：', goods.producer]],
          [['供货商：', goods.goodsSupplier?.supplierName]],
        ]}
      />
      <FieldCard
        title="价格信息"
        lines={[
          [
            ['成本价：', goods.arrivePrice],
            ['最近采购价：', goods.reserved4],
          ],
          [['零售价：', goods.price]],
          ...pairs(priceFacts),
        ]}
      />
      <FieldCard
        title="其他信息"
        lines={[
          [
            ['规格:', goods.norms],
            ['品类:', goods.classiTitle],
          ],
          [
            ['报货单位：', `${step ?? ''} ${unit ?? ''}`],
            ['排序:', goods.indx],
          ],
          [['售后方式:', getTypeName(shfsTP, goods.afterSale)]],
          [['备注:', goods.note]],
        ]}
      >
        <View style={styles.photos}>
          {photoNames.map((name, index) => (
            <View key={name} style={styles.photo}>
              <Txt color="ink2">{name}</Txt>
              <ImageThumbView url={photoOf(index + 1)} />
            </View>
          ))}
        </View>
      </FieldCard>
    </Page>
  );
}

/**
 * The equal flex gives the three photos the same share of the row.
 */
const styles = StyleSheet.create({
  photos: { flexDirection: 'row', gap: 12, marginTop: 4 },
  photo: { flex: 1, gap: 4 },
});
