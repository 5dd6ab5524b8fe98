/*
 * Shows a certificate's files in one row that scrolls sideways. Pictures become thumbnails that
 * share one list for viewing, while other files become links that only tell the user to look on a
 * PC. With onDelete both sorts get a way to be removed; the strip itself changes nothing and
 * leaves the new list to its caller.
 */
import X from 'lucide-react-native/icons/x';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { ImageThumbView } from '@/core/pickers';
import type { StoredFile } from '@/core/storedFile';
import { IconButton, space, Txt, toast, touch } from '@/core/ui';
import { isPicture, linkText } from '../rules/certificates';

interface Props {
  /**
   * Urls serve as keys, so no two files in a strip may share one.
   */
  files: readonly StoredFile[];
  height?: number;
  onDelete?: (file: StoredFile) => void;
}

const notHere = () => toast.fail('暂不支持查看文件，请去pc端查看！', 1000);

/** The files of a certificate: pictures to look at, and the names of all others. */
export function FileStrip({ files, height = 60, onDelete }: Props) {
  // Drawing runs over files to keep their order; this list is only what the thumbnails get as
  // imgList, so links stay out of it.
  const pictures = files.filter(isPicture);
  return (
    <ScrollView horizontal>
      <View style={[styles.files, onDelete && styles.marked]}>
        {files.map((file) =>
          isPicture(file) ? (
            <ImageThumbView
              key={file.url}
              url={file.url}
              height={height}
              imgList={pictures}
              asks={false}
              onDel={onDelete && (() => onDelete(file))}
            />
          ) : (
            <View key={file.url} style={styles.link}>
              <Pressable role="button" onPress={notHere} style={styles.name}>
                <Txt color="accent">{linkText(file)}</Txt>
              </Pressable>
              {onDelete && (
                <IconButton
                  icon={X}
                  label={`删除 ${linkText(file)}`}
                  color="out"
                  onPress={() => onDelete(file)}
                />
              )}
            </View>
          ),
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  files: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  // The marks stand out over the pictures.
  marked: { paddingTop: space.m },
  link: { flexDirection: 'row', alignItems: 'center' },
  name: { minHeight: touch, justifyContent: 'center' },
});
