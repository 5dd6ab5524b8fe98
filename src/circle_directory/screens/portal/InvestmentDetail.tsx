/*
 * Loads one investment post by id and shows its terms, its goods and the sales staff with their
 * regions. The company's own screen and the portal's screen both use it and differ only in the two
 * functions they pass. These run inside StoredRecord, so they get the loaded post and need no
 * state of their own.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { Facts, Group, Page, space, Txt } from '@/core/ui';
import { GoodsPicture, goodsPictureSide } from '@/documents';
import type { InvestmentPost, OfferedGoods } from '../../rules/posts';

interface Props {
  id?: number;
  /**
   * Title of the first group: the company sees the post's title, the portal builds one from the
   * company's name.
   */
  heading: (post: InvestmentPost) => string;
  /**
   * Text after 招商状态: the company's screen turns the stored status into text, the portal takes the
   * words of `validity`.
   */
  state: (post: InvestmentPost) => string;
}

/** An invitation to partners: its terms, the goods, who looks after which region. */
export function InvestmentDetail({ id, heading, state }: Props) {
  const record = useRecord(() => apiRequest('/business/circle/investment/detail', { id }));
  return (
    <StoredRecord record={record}>
      {(post) => {
        const { investmentAreaStr, days, firstReleaseTime, endTime, content } = post;
        // A missing list becomes an empty one, so that `map` below has something to run on and the
        // group simply shows no rows.
        const { investmentGoods = [], saleWorkerList = [] } = post;
        return (
          <Page>
            <View style={styles.groups}>
              <Group title={heading(post)} inset>
                <View style={styles.facts}>
                  <Facts
                    lines={[
                      [['招商区域：', investmentAreaStr]],
                      [['天        数：', days]],
                      [
                        ['发布时间：', firstReleaseTime],
                        ['结束时间：', endTime],
                      ],
                      [['招商说明：', content]],
                      [['招商状态：', state(post)]],
                    ]}
                  />
                </View>
              </Group>
              <Group title="商品列表" divided>
                {investmentGoods.map((goods) => (
                  <GoodsRow key={goods.goodsId} goods={goods} />
                ))}
              </Group>
              <Group title="区域管理" divided>
                {saleWorkerList.map(({ workerName, workArea, phone }, index) => (
                  <View key={index} style={styles.row}>
                    <Facts
                      lines={[
                        [
                          ['业务员：', workerName],
                          ['销售区域：', workArea],
                        ],
                        [['联系电话：', phone]],
                      ]}
                    />
                  </View>
                ))}
              </Group>
              <Group title="招商政策" inset>
                <Txt>{content}</Txt>
              </Group>
            </View>
          </Page>
        );
      }}
    </StoredRecord>
  );
}

/**
 * `beside` tells Facts how much width is already taken: the picture's side plus the gap after it.
 * That gap is the one in `styles.goods`, so change both together.
 */
function GoodsRow({ goods: { url = '', name, barcode, unit, packNorms, price } }: { goods: OfferedGoods }) {
  return (
    <View style={[styles.row, styles.goods]}>
      <GoodsPicture url={url} />
      <View style={styles.words}>
        <Txt bold>{name}</Txt>
        <Facts
          size={12}
          beside={goodsPictureSide + space.m}
          lines={[
            [
              ['条码：', barcode],
              ['单位：', unit],
            ],
            [
              ['箱规：', packNorms],
              ['零售价：', price],
            ],
          ]}
        />
      </View>
    </View>
  );
}

/**
 * GoodsRow puts `goods` after `row`, so its gap of `space.m` replaces `space.xs`; the rows of the
 * sales staff keep the small one.
 */
const styles = StyleSheet.create({
  groups: { gap: space.m },
  facts: { gap: space.s },
  row: { gap: space.xs, padding: space.l },
  goods: { flexDirection: 'row', gap: space.m },
  words: { flex: 1, gap: 2 },
});
