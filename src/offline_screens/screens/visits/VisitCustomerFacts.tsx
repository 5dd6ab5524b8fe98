import type { LucideIcon } from 'lucide-react-native';
import Phone from 'lucide-react-native/icons/phone';
import UserRound from 'lucide-react-native/icons/user-round';
import { StyleSheet, View } from 'react-native';
import { colors, flexFrom, Status, space, Txt, useFontScale } from '@/core/ui';
import type { CustomerToVisit } from '@/offline_store';

interface Props {
  customer: Pick<CustomerToVisit, 'customerName' | 'contactor' | 'phone' | 'address' | 'location'>;
  /** His visit has not ended. */
  visiting: boolean;
}

export function VisitCustomerFacts({ customer, visiting }: Props) {
  const { customerName, contactor, phone, address, location } = customer;
  return (
    <>
      <View style={styles.line}>
        <Txt size={16} bold style={styles.name}>
          <Txt size={12} color="ink2" style={styles.caption}>
            {'客户: '}
          </Txt>
          {customerName}
        </Txt>
        {visiting ? <Status kind="audit" text="正在拜访" /> : null}
      </View>
      <View style={[styles.line, styles.wrapping]}>
        <Marked icon={UserRound} text={contactor} />
        <Marked icon={Phone} text={phone} />
      </View>
      <Txt size={14} color={location ? 'accent' : 'ink2'} lines={3}>
        {`地址：${address ?? ''}`}
      </Txt>
    </>
  );
}

/** A phone number with its mark. */
const markedWidth = 124;

function Marked({ icon: Icon, text }: { icon: LucideIcon; text?: string | null }) {
  const { scale } = useFontScale();
  return (
    <View style={[styles.marked, flexFrom(markedWidth * scale)]}>
      <Icon size={16} color={colors.ink3} />
      <Txt size={14} style={styles.name}>{`：${text || '无'}`}</Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wrapping: { flexWrap: 'wrap', rowGap: 0 },
  marked: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, minWidth: 0 },
  caption: { fontWeight: '400' },
});
