/*
 * Checks the cascade selection as plain state, with no component drawn. States come from
 * `preselected`, go through `cascadePath` one action at a time, and are compared as a list of
 * labels plus the level in view. `mayClose` is asked about the same states, since a picker may
 * have to wait until the path has reached its end.
 */
import {
  type CascadeAction,
  type CascadeState,
  type CascadeTree,
  cascadePath,
  completeCascadeFormat,
  levelRows,
  mayClose,
  type Preselection,
  preselected,
} from './cascadePath';

/**
 * Values are numbers here while several cases pass texts such as '41', so those cases hold only as
 * long as matching goes through `sameValue`. A leaf comes in two forms, an empty `children` list
 * and no `children` at all; `childrenOf` gives an empty list for both.
 */
const tree: CascadeTree = {
  multiple: false,
  format: completeCascadeFormat(),
  data: [
    {
      label: '河南省',
      value: 41,
      children: [
        { label: '郑州市', value: 4101, children: [{ label: '金水区', value: 410105 }] },
        { label: '济源市', value: 4190, children: [] },
      ],
    },
    { label: '河北省', value: 13, children: [{ label: '石家庄市', value: 1301 }] },
    { label: '其他', value: 99 },
  ],
};
const several: CascadeTree = { ...tree, multiple: true };

/**
 * '—' stands for a null level as well as for a record without a label.
 */
const names = ({ path }: CascadeState) =>
  path.map((record) => (record as { label?: string } | null)?.label ?? '—');
/**
 * Searches the level in view only, so the state must already have been led down to the level that
 * holds the label.
 */
const row = (label: string, state: CascadeState, of = tree) =>
  levelRows(of, state).find((record) => (record as { label: string }).label === label) ?? {};

// The columns are the case, the tree, what is given, the expected labels and the expected level.
// For [41, 7] the walk finds 河南省 and stops; one record for two values means no open level is
// added, so the level stays 0. Given records are laid over those found, which is why '河南' wins
// over '河南省'. In multiple choice the tree's order comes first and records it lacks follow, so 河北省
// stands before 湖北.
test.each<[string, CascadeTree, Preselection | undefined, string[], number]>([
  ['nothing', tree, undefined, ['—'], 0],
  ['an empty list', tree, [], ['—'], 0],
  ['a list that begins with nothing', tree, ['', 4101], ['—'], 0],
  ['a value with levels below', tree, '41', ['河南省', '—'], 1],
  ['a value without', tree, 99, ['其他'], 0],
  ['a value that is not there', tree, 7, ['—'], 0],
  ['values of two levels', tree, ['41', '4101'], ['河南省', '郑州市', '—'], 2],
  ['values down to the end', tree, [41, 4101, 410105], ['河南省', '郑州市', '金水区'], 2],
  ['a second value that is not there', tree, [41, 7], ['河南省'], 0],
  ['records', tree, [{ label: '河南', value: '41' }], ['河南', '—'], 1],
  ['records without names', tree, [{ value: 41 }, { value: '4101' }], ['河南省', '郑州市', '—'], 2],
  ['records that the tree does not hold', tree, [{ label: '湖北', value: 42 }], ['湖北'], 0],
  ['several: values', several, [13, 99, 7], ['河北省', '其他'], 0],
  ['several: records', several, [{ value: '41' }], ['河南省'], 0],
  [
    'several: a record that is gone',
    several,
    [{ label: '湖北', value: 42 }, { value: 13 }],
    ['河北省', '湖北'],
    0,
  ],
  ['several: nothing', several, undefined, [], 0],
])('opens with %s', (_case, of, given, path, level) => {
  const state = preselected(of, given);
  expect([names(state), state.level]).toEqual([path, level]);
});

test('a choice leads down until a record has nothing below it', () => {
  // The wider type is needed because `cascadePath` may add `done`, which `preselected` does not
  // return.
  let state: CascadeState & { done?: true } = preselected(tree, undefined);
  const seen: unknown[] = [];
  for (const label of ['河南省', '郑州市', '金水区']) {
    state = cascadePath(tree, state, { do: 'choose', record: row(label, state) });
    seen.push([names(state), mayClose(tree, state, true), state.done ?? false]);
  }
  expect(seen).toEqual([
    [['河南省', '—'], false, false],
    [['河南省', '郑州市', '—'], false, false],
    [['河南省', '郑州市', '金水区'], true, true],
  ]);
});

test.each<[string, CascadeAction[], string[], number]>([
  ['looking at a level keeps the choice', [{ do: 'view', level: 0 }], ['河南省', '郑州市', '金水区'], 0],
  [
    'another province drops what lay below',
    [
      { do: 'view', level: 0 },
      { do: 'choose', record: tree.data[1] ?? {} },
    ],
    ['河北省', '—'],
    1,
  ],
  ['清空', [{ do: 'clear' }], ['—'], 0],
])('%s', (_case, actions, path, level) => {
  // The start is the full path with level 2. Viewing level 0 moves only the level; the later
  // choice cuts the path there, and 河北省 gets an open level after it because it has children.
  const end = actions.reduce<CascadeState>(
    (state, action) => cascadePath(tree, state, action),
    preselected(tree, [41, 4101, 410105]),
  );
  expect([names(end), end.level]).toEqual([path, level]);
});

test('several: a second tap takes the record back', () => {
  const [henan = {}, hebei = {}] = several.data;
  // The path grows to 河南省, 河北省; the third tap finds 河南省 by its value and leaves one record.
  const end = [henan, hebei, henan].reduce<CascadeState>(
    (state, record) => cascadePath(several, state, { do: 'choose', record }),
    preselected(several, undefined),
  );
  expect(names(end)).toEqual(['河北省']);
});

test('an empty list may be closed, and so may anything that need not reach the end', () => {
  // The path is [null] at level 0: not an end, so with `needEnd` it may close only if the level
  // has no rows.
  const nothing = preselected(tree, undefined);
  expect([
    mayClose(tree, nothing, true),
    mayClose(tree, nothing, false),
    mayClose({ ...tree, data: [] }, nothing, true),
  ]).toEqual([false, true, true]);
});
