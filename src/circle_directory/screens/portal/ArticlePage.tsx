/*
 * Lays out a title, small lines of times and HTML content as one page. The detail screens for
 * announcements, news and notices load their record and pass the pieces in.
 */
import { View } from 'react-native';
import { HtmlContentView } from '@/core/ports';
import { Group, Page, space, Txt } from '@/core/ui';

interface Props {
  title: string;
  /** Times and dates under the title. */
  times: readonly (string | undefined)[];
  /** HTML that anybody may have written. */
  content?: string;
}

/**
 * An undefined time still gets its own, empty line. Without content the HTML view is left out.
 */
export function ArticlePage({ title, times, content }: Props) {
  return (
    <Page>
      <Group>
        <View style={{ padding: space.l, paddingBottom: space.xs, gap: space.s }}>
          <Txt size={20} bold role="heading">
            {title}
          </Txt>
          {times.map((time, index) => (
            <Txt key={index} size={12} color="ink2">
              {time}
            </Txt>
          ))}
        </View>
        {content ? <HtmlContentView html={content} whole /> : null}
      </Group>
    </Page>
  );
}
