const yoga = require('yoga-layout/load');

/**
 * Lays a screen out with the engine of phones, which shares rows out in another way than browsers do, and finds what can't be
 * read on the smallest phone with the large letters that many older users have.
 */
const phone = { width: 300, height: 650, scale: 2, fontScale: 1.3 };

/** What the stand-in of `nativeHalves.js` gives the rows of a list. */
const rowWidth = 400;

const flat = (style) => Object.assign({}, ...[style].flat(Number.POSITIVE_INFINITY));
const capital = (name) => name.replace(/(?:^|-)./g, (start) => start.at(-1).toUpperCase());

const lengths = /^((min|max)?(width|height)|flex(Grow|Shrink|Basis)?|aspectRatio)$/i;
const sides = /^(margin|padding|border)(Left|Right|Top|Bottom|Horizontal|Vertical|)(?:Width)?$/;
const choices = {
  flexDirection: 'FlexDirection',
  flexWrap: 'Wrap',
  alignItems: 'Align',
  alignSelf: 'Align',
  alignContent: 'Align',
  justifyContent: 'Justify',
  position: 'PositionType',
  overflow: 'Overflow',
  display: 'Display',
};

function setStyle(node, style) {
  for (const [name, value] of Object.entries(style)) {
    const [, kind, side] = sides.exec(name) ?? [];
    if (value == null || value === 'nowrap') continue;
    if (lengths.test(name)) node[`set${capital(name)}`](value);
    else if (kind) node[`set${capital(kind)}`](yoga.Edge[side || 'All'], value);
    else if (/^(left|right|top|bottom)$/.test(name)) node.setPosition(yoga.Edge[capital(name)], value);
    else if (/^(row|column)?gap$/i.test(name)) {
      node.setGap(yoga.Gutter[capital(name.replace(/gap/i, '')) || 'All'], value);
    } else if (choices[name]) {
      const set = name === 'position' ? 'setPositionType' : `set${capital(name)}`;
      node[set](yoga[choices[name]][capital(value)]);
    }
  }
}

/** What a letter takes of its size, rather too much than too little; Chinese ones are squares. */
function letterWidth(letter) {
  if (letter > '\u2E7F') return 1;
  if (/\w/.test(letter)) return 0.6;
  return /[ .,:;|!]/.test(letter) ? 0.3 : 0.5;
}

/** A number stays whole with its date, code or Latin unit; every other letter is a word of its own. */
function wordsOf({ props, children }, outer = 14) {
  const { fontSize = outer } = flat(props.style);
  return (children ?? []).flatMap((part) => {
    if (typeof part !== 'string') return wordsOf(part, fontSize);
    return (part.match(/[\w.,:%/+-]+|./gsu) ?? []).map((word) => {
      const letters = [...word].reduce((sum, letter) => sum + letterWidth(letter), 0);
      return { word, width: letters * fontSize * phone.fontScale };
    });
  });
}

const widthOf = (words) => words.reduce((sum, { width }) => sum + width, 0);

function linesOf(words, room) {
  let lines = 1;
  let left = room;
  for (const { word, width } of words) {
    if (word === '\n' || (width > left && left < room)) {
      lines += 1;
      left = room;
    }
    left -= width;
  }
  return lines;
}

async function loadLayout() {
  const { Config, Node } = await yoga.loadYoga();
  const config = Config.create();
  config.setErrata(yoga.Errata.All);

  /** A part with all that lies in it. Its texts are noted with the parts around them. */
  function build({ type, props, children }, around, texts) {
    const node = Node.createWithConfig(config);
    const style = flat(props.style);
    const scrolls = type === 'RCTScrollView';
    if (scrolls) setStyle(node, { flexGrow: 1, flexShrink: 1, overflow: 'scroll' });
    if (scrolls && props.horizontal) setStyle(node, { flexDirection: 'row' });
    setStyle(node, style);
    if (style.position === 'absolute' && style.width === rowWidth) node.setWidth('100%');
    const place = [
      ...around,
      { node, cuts: scrolls || style.overflow === 'hidden', slides: props.horizontal },
    ];
    if (type === 'Text') {
      const words = wordsOf({ props, children });
      const wide = widthOf(words);
      const tall = (style.lineHeight ?? 20) * phone.fontScale;
      node.setMeasureFunc((room, mode) => {
        const width = mode === yoga.MeasureMode.Undefined ? wide : Math.min(wide, room);
        return { width, height: tall * (props.numberOfLines === 1 ? 1 : linesOf(words, width + 1)) };
      });
      texts.push({ node, place, words, least: props.adjustsFontSizeToFit ? props.minimumFontScale : 1 });
      return node;
    }
    const drawn = (children ?? []).filter(
      (child) => child.type && !/Modal|Refresh|RNSVG(?!Svg)/.test(child.type),
    );
    for (const [index, child] of drawn.entries()) {
      const inner = scrolls ? [child.props.style, props.contentContainerStyle] : child.props.style;
      node.insertChild(build({ ...child, props: { ...child.props, style: inner } }, place, texts), index);
    }
    return node;
  }

  function faultsOf({ node, place, words, least }) {
    const text = words.map(({ word }) => word).join('');
    const room = node.getComputedWidth() + 1;
    const torn = words.filter(({ word, width }) => /\d/.test(word) && width * least > room);
    const left = (upTo) => place.slice(0, upTo).reduce((sum, part) => sum + part.node.getComputedLeft(), 0);
    const end = left(place.length) + Math.min(node.getComputedWidth(), widthOf(words));
    const beyond = place.some(
      (part, index) => part.cuts && end > left(index + 1) + part.node.getComputedWidth() + 1,
    );
    return [
      ...torn.map(({ word }) => `no room for ${word} in: ${text}`),
      ...(beyond && !place.some(({ slides }) => slides) ? [`cut by its edge: ${text}`] : []),
    ];
  }

  return (parts) => {
    const texts = [];
    const screen = { type: 'View', props: { style: { width: phone.width, height: phone.height } } };
    const root = build({ ...screen, children: [parts].flat() }, [], texts);
    root.calculateLayout(phone.width, phone.height);
    const faults = texts.flatMap(faultsOf);
    root.freeRecursive();
    return faults;
  };
}

module.exports = { phone, loadLayout };
