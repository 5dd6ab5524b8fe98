import MapPin from 'lucide-react-native/icons/map-pin';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { UnsentPhotos, type WaitingPhoto } from '@/core/pickers';
import { colors, Page, space, Txt } from '@/core/ui';

interface Props {
  /** Where the salesman stands, which goes with his photos. */
  address: string | undefined;
  /** Those that are on their way. */
  photos: readonly WaitingPhoto[];
  children: ReactNode;
}

/** The displays that are to be photographed. */
export function UnitsPage({ address, photos, children }: Props) {
  return (
    <Page
      banner={
        <View style={styles.banner}>
          <View style={styles.place}>
            <MapPin size={18} color={colors.accent} />
            <Txt size={14} color="ink2" style={styles.address}>
              {`地址:${address ?? '暂未发现定位,请开启定位'}`}
            </Txt>
          </View>
          <UnsentPhotos photos={photos} />
        </View>
      }
    >
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: colors.group, borderBottomWidth: 1, borderBottomColor: colors.line },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  address: { flex: 1 },
});
