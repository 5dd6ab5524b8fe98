import Pencil from 'lucide-react-native/icons/pencil';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { openRoute } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { showPlace } from '@/core/position';
import { offerActions } from '@/core/records';
import { colors, Facts, Figure, Group, IconButton, space, Txt, touch } from '@/core/ui';
import { type PhotoRow, photoRows, type VisitRecord } from '../../../rules/visits/visitRecord';

interface Props {
  visit: VisitRecord;
  onComment: (visit: VisitRecord) => void;
}

const offerPlace = ({ customerName = '', location }: VisitRecord) =>
  offerActions(undefined, [
    {
      text: '查看拜访位置',
      run: () => showPlace({ name: customerName, location }, '客户没有设置经纬度，无法查看！'),
    },
  ]);

/** One visit as its reader sees it: where and when, what was sold, what the shelves looked like. */
export const VisitCard = memo(function VisitCard({ visit, onComment }: Props) {
  const { customerName, address, businesses = [], totalAmount, inTime, outTime } = visit;
  const { gateImgUrl, note, commentText } = visit;
  return (
    <View style={styles.card}>
      <Group>
        <Pressable
          role="button"
          onPress={() => offerPlace(visit)}
          style={({ pressed }) => [styles.part, pressed && styles.pressed]}
        >
          <Txt size={16} bold>
            <Txt size={12} color="ink2" style={styles.caption}>
              {'客户: '}
            </Txt>
            {customerName}
          </Txt>
          <Facts lines={[[['拜访定位：', address]], [['进店时间：', inTime]], [['离店时间：', outTime]]]} />
          <Figure caption="销售额：" value={totalAmount} />
        </Pressable>
        <View style={styles.orders}>
          <Txt size={14} color="ink2">
            订单：
          </Txt>
          {businesses.map(({ id, code }) => (
            <Pressable
              key={id}
              role="link"
              onPress={() => openRoute('销售单详情', { id })}
              style={styles.order}
            >
              <Txt size={14} color="accent">
                {code}
              </Txt>
            </Pressable>
          ))}
        </View>
        <View style={styles.part}>
          <Photos title="拜访拍照：" files={[{ url: gateImgUrl }]} />
          <Facts lines={[[['备注：', note]]]} />
          <View style={styles.comment}>
            <Txt size={14} color="ink2" style={styles.words}>
              {'批注： '}
              <Txt size={14}>{commentText}</Txt>
            </Txt>
            <IconButton
              icon={Pencil}
              label="修改批注"
              color="accent"
              size={18}
              atEdge
              onPress={() => onComment(visit)}
            />
          </View>
          {photoRows(visit).map((row) => (
            <Photos key={row.title} {...row} />
          ))}
        </View>
      </Group>
    </View>
  );
});

function Photos({ title, count, files }: Omit<PhotoRow, 'count'> & { count?: number }) {
  return (
    <View style={styles.photos}>
      <Txt size={14} color="ink2" style={styles.kind}>
        {`${title} `}
        <Txt size={14}>{count}</Txt>
      </Txt>
      <FileStrip files={files} height={70} scrolls />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.m },
  part: { gap: space.xs, paddingHorizontal: space.l, paddingVertical: space.m },
  pressed: { backgroundColor: colors.field },
  caption: { fontWeight: '400' },
  orders: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: space.l,
    paddingHorizontal: space.l,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.hairline,
    minHeight: touch,
  },
  order: { minHeight: touch, justifyContent: 'center' },
  comment: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, minWidth: 0 },
  photos: { flexDirection: 'row', gap: space.m },
  kind: { minWidth: 100 },
});
