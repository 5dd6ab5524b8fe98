import { useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { getTypeName, shTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { phoneReg } from '@/core/numbers';
import { RecordCard, type RecordFacts } from '@/core/records';
import { alertBox, colors, openSheet, Page, Sheet, space } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useNewest } from '@/core/useNewest';
import type { MerchantInfo } from '../../rules/merchant';

const facts = ({ name, type, contactor = '', phone = '', address }: MerchantInfo): RecordFacts => ({
  name: { label: '', value: `${name}（${getTypeName(shTP, type)}）` },
  lines: [[{ label: '联系人：', value: `${contactor}（${phone}）` }], [{ label: '地址:', value: address }]],
});

interface Props {
  id: number;
  kind: number;
  /** The number of a record that the user took from here. */
  known?: string;
  /** The form is being saved: its merchant is settled. */
  busy: boolean;
  onTakeOver: (chosen: MerchantInfo) => void;
}

interface PublishedBefore {
  /** The telephone number was changed. */
  typed: (phone: string) => void;
  /** The user went to the number, as it stands. */
  focused: (phone?: string) => void;
}

/**
 * Looks up what was published before under a telephone number. The user may change one of these records instead, or lay
 * one of another kind over the form.
 */
export function usePublishedBefore({ id, kind, known = '', ...form }: Props): PublishedBefore {
  const begin = useNewest();
  // The form goes on changing while the service looks.
  const latest = useLatest(form);
  /** Offered last: the user could never change the number if each tap on it offered the same again. */
  const offered = useRef(known);

  const offer = (chosen: MerchantInfo, close: () => void) => {
    const { type = 0 } = chosen;
    const isOther = type !== kind;
    const takeOver = () => {
      close();
      latest.current.onTakeOver(chosen);
    };
    const edit = () => {
      close();
      openRoute('发布商户信息', { id: chosen.id, type });
    };
    alertBox({
      title: '确认',
      text: ['请选择操作：', isOther && '覆盖：在当前类型中修改！', '修改：跳转到已有经营类型页面修改！']
        .filter(Boolean)
        .join('\n'),
      buttons: [
        { text: '取消' },
        ...(isOther ? [{ text: '覆盖', onPress: takeOver }] : []),
        { text: '修改', onPress: edit },
      ],
    });
  };

  const lookUp = async (phone: string) => {
    const isNewest = begin();
    if (!phoneReg.test(phone)) return;
    const { code, item = [] } = await apiRequest('/business/circle/merchant/publish/list/by/phone', phone);
    const others = item.filter((one) => one.id !== id);
    if (!isNewest() || latest.current.busy || code !== 0 || others.length === 0) return;
    offered.current = phone;
    Keyboard.dismiss();
    openSheet((close) => (
      <Sheet visible height={2 / 3} title={`${phone} 已有商户信息`} closeWith="关闭" onClose={close}>
        <Page>
          <View style={styles.records}>
            {others.map((one) => (
              <RecordCard key={one.id} row={one} facts={facts} onPress={() => offer(one, close)} />
            ))}
          </View>
        </Page>
      </Sheet>
    ));
  };

  return {
    typed: (phone) => {
      if (phoneReg.test(phone)) Keyboard.dismiss();
      void lookUp(phone);
    },
    focused: (phone = '') => {
      if (phone !== offered.current) void lookUp(phone);
    },
  };
}

// The cards bring the page's edge with them.
const styles = StyleSheet.create({
  records: { gap: space.m, marginHorizontal: -space.m, backgroundColor: colors.ground },
});
