import { screen } from '@testing-library/react-native/pure';
import { StyleSheet } from 'react-native';
import { everyRoute } from '../e2e/everyRoute';
import { open, type Part, startPhone } from './client';

/** Numbers without the room that they need, and texts beyond an edge. */
const { unreadable } = globalThis as unknown as { unreadable: (tree: Part | Part[] | null) => string[] };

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

/** The sample company earns little: here its amounts have eight digits before their point. */
const enlarged = (name: string, value: unknown) =>
  typeof value === 'number' && value > 0 && /(money|amount)$/i.test(name) ? value + 12_345_678 : value;

startPhone((answer) => JSON.parse(answer, enlarged));

// From the JavaScript that phones get: a browser takes other files, and forgives more.
test.each(everyRoute)('$name is drawn', async (route) => {
  const { parts, faults } = await open(route);
  const all = [...faults, ...parts.flatMap(faultsIn), ...unreadable(screen.toJSON())];
  expect([...new Set(all)]).toEqual([]);
});
