import { ScrollView, StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { colors, Facts, Figure, LoadingRows, Refused, Sheet } from '@/core/ui';
import type { GeneralProduct } from '../../rules/generalProduct';

interface Props {
  /** Hidden without one. */
  product?: GeneralProduct;
  onClose: () => void;
}

/** The goods that a general product stands for. */
export function ChildrenSheet({ product, onClose }: Props) {
  return (
    <Sheet visible={product !== undefined} height={0.7} onClose={onClose} closeWith="返回">
      {product ? (
        <ScrollView contentContainerStyle={styles.content}>
          <Figure caption="总产品名称：" value={product.name} size={17} captionSize={12} />
          <Children id={product.id} />
        </ScrollView>
      ) : null}
    </Sheet>
  );
}

function Children({ id }: { id: number }) {
  const { value, state, msg, retry } = useRecord(() => apiRequest('/company/general/goods/detail', id));
  if (!value) return state === 'loading' ? <LoadingRows /> : <Refused text={msg} onRetry={retry} />;
  return value.map((child, index) => (
    <View key={child.id ?? index} style={styles.child}>
      <Facts
        lines={[
          [['产品名称：', child.name]],
          [
            ['编码：', child.code],
            ['箱规：', child.packNorms],
          ],
          [
            ['单位：', child.unit],
            ['条码：', child.barcode],
          ],
        ]}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  content: { padding: 12, gap: 8 },
  child: { paddingTop: 8, borderTopWidth: 1, borderTopColor: colors.line, gap: 2 },
});
