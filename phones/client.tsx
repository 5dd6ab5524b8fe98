import { CommonActions } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native/pure';
import { Dimensions, type ScaledSize, StyleSheet } from 'react-native';
import { navigationRef } from '@/core/nav';
import { settings } from '@/core/settings';
import { storage } from '@/core/storage';
import { Waiting } from '@/core/ui';
import { AppRootView } from '@/shell';
import type { everyRoute } from '../e2e/everyRoute';
import { startService } from '../scripts/service';

const { nodeFetch, phone } = globalThis as unknown as { nodeFetch: typeof fetch; phone: ScaledSize };

/** A native view, or a text in one. */
export type Part =
  string | { type: string; props: Record<string, unknown> & { style?: object }; children: Part[] | null };

function partsOf(tree: Part | Part[] | null): Part[] {
  if (tree === null) return [];
  if (Array.isArray(tree)) return tree.flatMap(partsOf);
  return typeof tree === 'string' ? [tree] : [tree, ...partsOf(tree.children)];
}

const textOf = (parts: readonly Part[]) => parts.filter((part) => typeof part === 'string').join('|');

/** Browsers report drawings with such numbers, and phones lose them without a word. */
function notNumbers(part: Part): string[] {
  const values =
    typeof part === 'string' ? { text: part } : { ...part.props, ...StyleSheet.flatten(part.props.style) };
  return Object.entries(values)
    .filter(([, value]) => typeof value !== 'function' && /\bNaN\b/.test(String(value)))
    .map(([name, value]) => `${name}: ${value}`);
}

const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Calls on their way. */
let waiting = 0;
let lastAnswer = 0;
/** What the client tells the console. */
const said: string[] = [];

/** Turns of 40 ms in which a screen must have loaded. The clock would count the translation of its code, which takes long at first. */
const patience = 200;

/** Waits until the service has answered all that the screen asked for. */
async function settled(): Promise<void> {
  // Waits that have just begun show nothing yet.
  const loading = () =>
    screen.UNSAFE_queryAllByType(Waiting).length > 0 ||
    /正在加载|加载中|请稍等/.test(textOf(partsOf(screen.toJSON())));
  let turns = 0;
  do {
    await act(() => pause(40));
    turns += 1;
    if (turns > patience) throw new Error('The screen is still loading.');
  } while (waiting > 0 || Date.now() - lastAnswer < 120 || loading());
}

/** A phone whose user signs in by himself. `change` reads the demo service's other answers, and may make more or less of them. */
export function startPhone(change: (answer: string) => object): void {
  let service: Awaited<ReturnType<typeof startService>>;

  beforeAll(async () => {
    service = await startService({});
    const changed = async (answer: Response) =>
      new Response(JSON.stringify(change(await answer.text())), answer);
    globalThis.fetch = async (address, init) => {
      waiting += 1;
      const onComputer = String(address).replace(new URL(settings.apiBase).origin, service.url);
      const answer = nodeFetch(onComputer, init);
      return (/\/api\/(?!.*\/login\/)/.test(onComputer) ? answer.then(changed) : answer).finally(() => {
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
  });

  afterAll(() => {
    screen.unmount();
    service.stop();
  });
}

/** Opens a route, and answers what is drawn and what the client said of faults meanwhile. */
export async function open(route: (typeof everyRoute)[number]): Promise<{ parts: Part[]; faults: string[] }> {
  await act(async () => navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [route] })));
  await settled();
  const parts = partsOf(screen.toJSON());
  const faults = [...said.splice(0), ...parts.flatMap(notNumbers)];
  expect(textOf(parts)).not.toMatch(/页面出错了|页面没有加载成功/);
  return { parts, faults };
}
