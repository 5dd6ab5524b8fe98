import Camera from 'lucide-react-native/icons/camera';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FileStrip, UnsentPhotos } from '@/core/pickers';
import { Cell, Group, IconButton, Page, Sheet, space } from '@/core/ui';
import type { TidyType } from '../../../contract';
import type { VisitPhotos } from './useVisitPhotos';

const kinds: readonly { type: TidyType; label: string }[] = [
  { type: 0, label: '理货前拍照' },
  { type: 1, label: '理货后拍照' },
];

/** How many photos of the shelves there are; a tap shows them. */
export function VisitPhotosCell({ photos }: { photos: VisitPhotos }) {
  const [open, setOpen] = useState(false);
  const { count, waiting } = photos;
  const look = () => {
    setOpen(true);
    // The first answer may have been lost.
    void photos.reload();
  };
  return (
    <Group divided>
      <Cell label="理货照片" value={`查看：前:${count(0)}/后:${count(1)}`} onPress={look} />
      <UnsentPhotos photos={waiting} />
      <Sheet visible={open} title="理货拍照详情" height={0.6} closeWith="关闭" onClose={() => setOpen(false)}>
        <Page>
          <View style={styles.kinds}>
            {kinds.map((kind) => (
              <PhotosOfKind key={kind.type} {...kind} photos={photos} />
            ))}
          </View>
        </Page>
      </Sheet>
    </Group>
  );
}

function PhotosOfKind({ type, label, photos }: (typeof kinds)[number] & { photos: VisitPhotos }) {
  const { rows, waiting, count, add, remove } = photos;
  const shown = rows.flatMap(({ id, picture, type: own }) =>
    own === type && picture?.url ? { id, url: picture.url } : [],
  );
  const onTheWay = waiting.filter(({ about }) => about.type === type);
  return (
    <Group
      title={`${label} ${count(type)}`}
      right={<IconButton icon={Camera} label={label} text="拍照" onPress={() => add(type)} />}
    >
      <FileStrip files={shown} waiting={onTheWay} inset scrolls onDelete={({ id }) => remove(id)} />
    </Group>
  );
}

const styles = StyleSheet.create({
  kinds: { gap: space.m },
});
