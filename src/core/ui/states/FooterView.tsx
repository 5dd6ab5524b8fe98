import { StyleSheet } from 'react-native';
import { pageSizefiftyNum } from '../../constants';
import { Txt } from '../Txt';
import { footerText } from './footerText';

interface Props {
  /** The number of rows that the service has. */
  total?: number;
  /** The number of rows that the list has grown to. */
  pageSize?: number;
  title?: string;
}

/** The last line of a list: whether there is more to load. */
export function FooterView({ total = 0, pageSize = pageSizefiftyNum, title }: Props) {
  const words = footerText(total, pageSize, title);
  if (!words) return null;
  return (
    <Txt size={12} color="ink2" align="center" style={styles.footer}>
      {words}
    </Txt>
  );
}

const styles = StyleSheet.create({ footer: { padding: 12 } });
