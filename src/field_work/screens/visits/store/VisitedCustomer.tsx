import Store from 'lucide-react-native/icons/store';
import { StyleSheet, View } from 'react-native';
import type { NumberLike } from '@/core/numbers';
import { ImageThumbView } from '@/core/pickers';
import { colors, Facts, Figure, Group, radius, space, Txt } from '@/core/ui';

interface Props {
  name: string;
  card?: {
    contactor?: string | null;
    phone?: string | null;
    /** What he has left; he owes it when it is not above 0. */
    money?: NumberLike;
    lastBusiness?: string | null;
    lastVisit?: string | null;
    imgFile?: { url?: string };
  };
}

/** What a salesman should know when he enters a store. */
export function VisitedCustomer({ name, card = {} }: Props) {
  const { contactor, phone, money, lastBusiness, lastVisit, imgFile } = card;
  const holds = Number(money) > 0;
  return (
    <Group inset>
      <View style={styles.head}>
        {imgFile?.url ? (
          <ImageThumbView url={imgFile.url} height={side} />
        ) : (
          <View style={styles.shop}>
            <Store size={28} strokeWidth={1.5} color={colors.ink3} />
          </View>
        )}
        <View style={styles.words}>
          <Txt size={16} bold>
            <Txt size={12} color="ink2" style={styles.caption}>
              {'客户: '}
            </Txt>
            {name}
          </Txt>
          <Figure
            caption={holds ? '资金余额：' : '欠款总额：'}
            value={money ?? ''}
            size={20}
            color={holds || !money ? 'ink' : 'out'}
          />
        </View>
      </View>
      <Facts
        lines={[
          [['联系人：', contactor]],
          [['联系电话：', phone]],
          [['上次订单时间：', lastBusiness]],
          [['上次拜访时间：', lastVisit]],
        ]}
      />
    </Group>
  );
}

const side = 56;

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: space.l, marginBottom: space.m },
  shop: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.field,
    backgroundColor: colors.field,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  caption: { fontWeight: '400' },
});
