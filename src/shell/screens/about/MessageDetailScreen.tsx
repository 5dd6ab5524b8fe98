import { View } from 'react-native';
import { useRouteParams } from '@/core/nav';
import { Page, Txt, useInsets } from '@/core/ui';

/** One message as the message list handed it over. */
export default function MessageDetailScreen() {
  const { title, createdTime, content } = useRouteParams<'消息详情'>();
  const insets = useInsets();
  return (
    <Page plain>
      <View style={{ paddingTop: insets.top + 12, paddingHorizontal: 8, gap: 8 }}>
        <Txt size={20} bold role="heading">
          {title}
        </Txt>
        <Txt size={14} color="ink2">
          {createdTime}
        </Txt>
        <Txt size={16}>{content}</Txt>
      </View>
    </Page>
  );
}
