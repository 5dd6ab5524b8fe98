import Camera from 'lucide-react-native/icons/camera';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UploadedFile } from '../../api/contract';
import { useLock } from '../../forms/useLock';
import { Cell, colors, space, Txt, useContentInView } from '../../ui';
import { useLatest } from '../../useLatest';
import { type PhotoOptions, uploadPhoto } from './choosePhoto';
import { FileStrip } from './FileStrip';
import type { ImageEntry } from './galleryStep';

interface Props<File extends ImageEntry> extends PhotoOptions {
  label: string;
  required?: boolean;
  files: readonly File[];
  onChange: (files: File[]) => void;
  /** One photo is replaced by the next; of several, each can be deleted. */
  max?: number;
  /** A press when `max` photos are there; without it the field then only shows them. */
  onLimit?: () => void;
  /** Spells an uploaded file as the form's own service does. */
  toFile: (uploaded: UploadedFile) => File;
  /** Whether a photo can be taken away; only of several unless given. */
  removable?: boolean;
  /** Whether the user is asked before a photo goes. */
  asks?: boolean;
  readOnly?: boolean;
}

/** A form's photos: the caption with the camera, and the thumbnails below it. */
export function PhotoField<File extends ImageEntry>({
  label,
  required,
  files,
  onChange,
  max = 1,
  onLimit,
  toFile,
  removable = max > 1,
  asks,
  readOnly = false,
  ...options
}: Props<File>) {
  const { run } = useLock();
  // An upload or a question about a deletion may end after the other has changed the photos.
  const latest = useLatest(files);
  const [added, setAdded] = useState<File>();
  const field = useContentInView(added);
  const shown = files.filter(({ url }) => url);
  const full = max > 1 && shown.length >= max;
  const add = () =>
    run(async () => {
      const uploaded = await uploadPhoto(options);
      if (!uploaded) return;
      const file = toFile(uploaded);
      const others = max === 1 ? [] : latest.current;
      // The same picture once more may come back under the same address.
      if (others.some(({ url }) => url === file.url)) return;
      onChange([...others, file]);
      setAdded(file);
    });
  const press = full ? onLimit : add;
  return (
    <View ref={field} collapsable={false}>
      <Cell
        label={label}
        required={required}
        arrow={false}
        onPress={readOnly ? undefined : press}
        right={
          !readOnly &&
          press && (
            <View style={styles.upload}>
              <Txt color="accent">上传</Txt>
              <Camera size={22} color={colors.accent} />
            </View>
          )
        }
      />
      <FileStrip
        inset
        files={files}
        asks={asks}
        onDelete={
          removable && !readOnly
            ? ({ url }) => onChange(latest.current.filter((file) => file.url !== url))
            : undefined
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  upload: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
