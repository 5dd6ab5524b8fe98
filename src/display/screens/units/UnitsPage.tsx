import MapPin from 'lucide-react-native/icons/map-pin';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendPhotos } from '@/core/pickers';
import { BottomBar, Button, colors, Page, space, Txt } from '@/core/ui';

interface Props {
  /** Where the salesman stands, which goes with his photos. */
  address: string | undefined;
  /** How many photos wait for reception. */
  unsent: number;
  children: ReactNode;
}

/** The displays that are to be photographed. */
export function UnitsPage({ address, unsent, children }: Props) {
  return (
    <Page
      banner={
        <View style={styles.place}>
          <MapPin size={18} color={colors.accent} />
          <Txt size={14} color="ink2" style={styles.address}>
            {`地址:${address ?? '暂未发现定位,请开启定位'}`}
          </Txt>
        </View>
      }
      footer={
        unsent > 0 && (
          <BottomBar>
            <Button title={`上传未发送的照片（${unsent}）`} onPress={sendPhotos} />
          </BottomBar>
        )
      }
    >
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    backgroundColor: colors.group,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  address: { flex: 1 },
});
