import { lazy, Suspense, useState } from 'react';
import { LoadingView } from '../../ui';
import type { HtmlContentProps } from './HtmlContentView';
import { htmlPage } from './htmlPage';

export type { HtmlContentProps } from './HtmlContentView';

const WebView = lazy(async () => ({ default: (await import('react-native-webview')).WebView }));

/**
 * Tells the page's height as soon as its text is there, and again when a picture has arrived or the phone is turned. Not
 * when the view itself grew: what is as high as its window would grow with it for ever.
 */
const measure = `(function () {
  var width;
  function tell() {
    var root = document.documentElement;
    width = window.innerWidth;
    root.removeAttribute('data-tight');
    if (root.scrollWidth > root.clientWidth) root.setAttribute('data-tight', '');
    window.ReactNativeWebView.postMessage(String(document.body.scrollHeight));
  }
  document.addEventListener('DOMContentLoaded', tell);
  document.addEventListener('load', tell, true);
  document.addEventListener('error', tell, true);
  window.addEventListener('resize', function () { if (window.innerWidth !== width) tell(); });
  if (document.readyState !== 'loading') tell();
})(); true;`;

export function HtmlContentView({ html, whole = false }: HtmlContentProps) {
  const [height, setHeight] = useState(1);
  const take = (text: string) => {
    const told = Number(text);
    if (Number.isFinite(told) && told > 0) setHeight(told);
  };
  return (
    <Suspense fallback={<LoadingView loading />}>
      <WebView
        source={{ html: htmlPage(html) }}
        originWhitelist={['*']}
        // The page's policy forbids all scripts of its own: only the measuring one runs.
        javaScriptEnabled={whole}
        // Android runs the latter only after the slowest picture, and the former not in every version.
        injectedJavaScriptBeforeContentLoaded={whole ? measure : undefined}
        injectedJavaScript={whole ? measure : undefined}
        onMessage={whole ? ({ nativeEvent }) => take(nativeEvent.data) : undefined}
        scrollEnabled={!whole}
        style={whole && { flex: 0, height }}
        containerStyle={whole && { flex: 0, height, pointerEvents: 'none' }}
        // Only the page itself may load.
        onShouldStartLoadWithRequest={({ url }) => url === 'about:blank'}
        setSupportMultipleWindows={false}
      />
    </Suspense>
  );
}
