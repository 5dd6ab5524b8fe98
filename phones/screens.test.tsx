import { CommonActions } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native/pure';
import { Dimensions, type ScaledSize, StyleSheet } from 'react-native';
import { navigationRef } from '@/core/nav';
import { settings } from '@/core/settings';
import { storage } from '@/core/storage';
import { AppRootView } from '@/shell';
import { everyRoute } from '../e2e/everyRoute';
import { startService } from '../scripts/service';

const { nodeFetch, phone, unreadable } = globalThis as unknown as {
  nodeFetch: typeof fetch;
  phone: ScaledSize;
  /** Numbers without the room that they need, and texts beyond an edge. */
  unreadable: (tree: Part | Part[] | null) => string[];
};

let service: Awaited<ReturnType<typeof startService>>;
/** Calls on their way. */
let waiting = 0;
let lastAnswer = 0;
/** What the client tells the console. */
const said: string[] = [];

/** A native view, or a text in one. */
type Part = string | { type: string; props: { style?: object }; children: Part[] | null };

function partsOf(tree: Part | Part[] | null): Part[] {
  if (tree === null) return [];
  if (Array.isArray(tree)) return tree.flatMap(partsOf);
  return typeof tree === 'string' ? [tree] : [tree, ...partsOf(tree.children)];
}

const textOf = (parts: readonly Part[]) => parts.filter((part) => typeof part === 'string').join('|');

const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Waits until the service has answered all that the screen asked for. */
async function settled(): Promise<void> {
  const begun = Date.now();
  const loading = () => /正在加载|请稍等/.test(textOf(partsOf(screen.toJSON())));
  do {
    await act(() => pause(40));
    if (Date.now() - begun > 8000) throw new Error('The screen is still loading.');
  } while (waiting > 0 || Date.now() - lastAnswer < 120 || loading());
}

/** The sample company earns little: here its amounts have eight digits before their point. */
async function enlarged(answer: Response): Promise<Response> {
  const grow = (name: string, value: unknown) =>
    typeof value === 'number' && value > 0 && /(money|amount)$/i.test(name) ? value + 12_345_678 : value;
  const json = JSON.parse(await answer.text(), grow);
  return new Response(JSON.stringify(json), answer);
}

const { default: phoneStyles } = jest.requireActual(
  'react-native/Libraries/Components/View/ReactNativeStyleAttributes',
);

/** What a phone refuses or ignores, and a browser takes. */
function faultsIn(part: Part): string[] {
  if (typeof part === 'string') return [];
  const { type, props, children } = part;
  const bare = /Text|TSpan/.test(type) ? [] : (children ?? []).filter((child) => typeof child === 'string');
  const style = Object.entries(StyleSheet.flatten(props.style) ?? {}).filter(([, value]) => value != null);
  const unknown = style.filter(
    ([name, value]) => !(name in phoneStyles) || /\d(px|r?em|v[wh])\b|calc\(/.test(String(value)),
  );
  return [
    ...bare.map((text) => `text outside of Text: ${text}`),
    ...unknown.map(([name, value]) => `${type} with ${name}: ${value}`),
  ];
}

beforeAll(async () => {
  service = await startService({});
  globalThis.fetch = async (address, init) => {
    waiting += 1;
    const onComputer = String(address).replace(new URL(settings.apiBase).origin, service.url);
    const answer = nodeFetch(onComputer, init);
    return (onComputer.includes('/api/') ? answer.then(enlarged) : answer).finally(() => {
      waiting -= 1;
      lastAnswer = Date.now();
    });
  };
  const listen = (...words: unknown[]) => {
    const text = words.map((word) => (word instanceof Error ? word.message : String(word))).join(' ');
    if (!/wrapped in act|development-only/.test(text)) said.push(text.slice(0, 500));
  };
  jest.spyOn(console, 'error').mockImplementation(listen);
  jest.spyOn(console, 'warn').mockImplementation(listen);
  Dimensions.set({ window: phone, screen: phone });
  // A client that was started before, whose user signs in again by itself.
  await storage.set('private_brisvan_storage_argee', '1');
  await storage.set('firstGuideStorage', '{"noUser":1}');
  await storage.set('brisvane-token', 'phone'.padEnd(32, '0'));
  await storage.set('bsv_rn_login_token', 'demo-login-13800000001');
  render(<AppRootView />);
  await settled();
}, 60_000);

afterAll(() => {
  screen.unmount();
  service.stop();
});

// From the JavaScript that phones get: a browser takes other files, and forgives more.
test.each(everyRoute)('$name is drawn', async (route) => {
  await act(async () => navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [route] })));
  await settled();
  const parts = partsOf(screen.toJSON());
  expect(textOf(parts)).not.toMatch(/页面出错了|页面没有加载成功/);
  const faults = [...said.splice(0), ...parts.flatMap(faultsIn), ...unreadable(screen.toJSON())];
  expect([...new Set(faults)]).toEqual([]);
});
