/*
 * Shows the daily views of the company with their sum, between a line on the membership and a
 * fixed text about it. Two requests go out on opening: one fills the table, the other is made only
 * for the message it may bring. Neither waits for the other, and the page is drawn before they
 * answer.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { Group, Page, space, Txt, toast } from '@/core/ui';
import { useItem } from '@/core/useAnswer';
import { totalViews } from '../../rules/customerData';

/** How often others looked at the company in the marketplace, and what a membership offers. */
export default function EnterprisePromotionScreen() {
  // Empty until the answer is there; the table then has just its heading and a sum row without a
  // sum.
  const records = useItem(true, () => apiRequest('/business/circle/enterprise/promotion/view/record', {}));
  useEffect(() => {
    // Nothing is shown on code 0, nor on another code that comes without a message. The empty
    // dependency list keeps this to one request per opening.
    void apiRequest('/business/circle/enterprise/promotion/remind/record', {}).then(({ code, msg }) => {
      if (code !== 0 && msg) toast.fail(msg);
    });
  }, []);
  return (
    <Page>
      <Group inset>
        <Txt>会员时长：天</Txt>
      </Group>
      <Group inset title="浏览记录">
        <Row cells={['序号', '日期', '浏览量']} />
        {records?.map(({ id, browseDate, browseNumber }, index) => (
          <Row key={id} cells={[index + 1, browseDate, browseNumber]} />
        ))}
        <Row bold cells={['合计：', '', records && totalViews(records)]} />
      </Group>
      <Group inset title="会员推广简介：">
        <Txt>
          企业充值成为金牌会员后，客户在平台内可以轻松找到您，通过网页浏览器也能搜索到您的企业和产品。与自己建设网站相比，投入的费用更低，推广的效果更好，有助于提升企业的知名度，帮助企业开拓更大的市场。
        </Txt>
        <Txt>备注：用户在所有区域都能搜到你的产品</Txt>
      </Group>
    </Page>
  );
}

/**
 * Heading, days and sum all pass through here, which keeps their columns in line. The index is a
 * fitting key, as the cells never change places.
 */
function Row({ cells, bold }: { cells: readonly (string | number | null | undefined)[]; bold?: boolean }) {
  return (
    <View style={styles.row}>
      {cells.map((cell, place) => (
        <View key={place} style={place === 1 ? styles.wide : styles.narrow}>
          <Txt bold={bold}>{cell}</Txt>
        </View>
      ))}
    </View>
  );
}

/**
 * With three cells the shares are 3 + 6 + 3 = 12, so the date in the middle takes half the width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: space.s },
  narrow: { flex: 3 },
  wide: { flex: 6 },
});
