import { lazy, Suspense } from 'react';
import { LoadingView } from '../../ui';
import type { HtmlBodyProps } from './HtmlBody';
import { htmlPage } from './htmlPage';

export type { HtmlBodyProps } from './HtmlBody';

const WebView = lazy(async () => ({ default: (await import('react-native-webview')).WebView }));

export function HtmlBody({ html }: HtmlBodyProps) {
  return (
    <Suspense fallback={<LoadingView loading />}>
      <WebView
        source={{ html: htmlPage(html) }}
        originWhitelist={['*']}
        javaScriptEnabled={false}
        // Only the page itself may load.
        onShouldStartLoadWithRequest={({ url }) => url === 'about:blank' || url.startsWith('data:')}
        setSupportMultipleWindows={false}
      />
    </Suspense>
  );
}
