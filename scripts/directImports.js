const { existsSync, readFileSync, readdirSync } = require('node:fs');
const { dirname, join, relative } = require('node:path');
const { parseSync } = require('@babel/core');

/**
 * Reads `import { Button } from '@/core/ui'` as an import from the file that Button stands in. The bundler takes all
 * that an index offers into the bundle that mentions the index: one button would bring every control of the client into
 * the first bundle. For finished builds only: here a file's code also depends on the indexes that it imports from, and
 * a bundler that watches the sources would not notice their changes (metro.config.js asks for `offered` instead).
 */
const source = join(__dirname, '../src');

/** The file of the client that a path means, without the ending that tells platforms apart; nothing for packages. */
function fileOf(path, importer) {
  if (!/^(@\/|\.)/.test(path)) return undefined;
  const file = path.startsWith('@/') ? join(source, path.slice(2)) : join(dirname(importer), path);
  if (!file.startsWith(source)) return undefined;
  return ['', '/index'].map((end) => file + end).find((one) => codeOf(one));
}

const codeOf = (file) => ['.ts', '.tsx'].map((end) => file + end).find((one) => existsSync(one));

const known = new Map();

/** What a file offers: name -> where it stands and what it is called there. */
function offersOf(file) {
  const before = known.get(file);
  if (before) return before;
  const offers = new Map();
  known.set(file, offers);
  const { program } = parseSync(readFileSync(codeOf(file), 'utf8'), {
    configFile: false,
    babelrc: false,
    parserOpts: { plugins: ['typescript', 'jsx'] },
  });
  for (const { type, exportKind, declaration, specifiers = [], source: from } of program.body) {
    if (exportKind === 'type') continue;
    const origin = from && fileOf(from.value, file);
    if (type === 'ExportAllDeclaration' && origin) {
      for (const [name, place] of offersOf(origin)) offers.set(name, place);
    }
    if (type !== 'ExportNamedDeclaration') continue;
    for (const declared of declaration?.declarations ?? [declaration]) {
      const name = declared?.id?.name;
      if (name) offers.set(name, { file, name });
    }
    for (const { exportKind: kind, local, exported } of specifiers) {
      if (kind === 'type') continue;
      const place = origin
        ? (offersOf(origin).get(local.name) ?? { file: origin, name: local.name })
        : undefined;
      offers.set(exported.name, place ?? { file, name: exported.name });
    }
  }
  return offers;
}

const isIndex = (file) => file?.endsWith('/index');

module.exports = ({ types }) => ({
  visitor: {
    Program: {
      enter(program, { filename }) {
        for (const statement of program.get('body')) {
          if (!statement.isImportDeclaration() || statement.node.importKind === 'type') continue;
          const index = fileOf(statement.node.source.value, filename);
          if (!isIndex(index)) continue;
          const offers = offersOf(index);
          const direct = [];
          const others = statement.node.specifiers.filter((specifier) => {
            const place = specifier.importKind !== 'type' && offers.get(specifier.imported?.name);
            if (!place || place.file === index) return true;
            const wanted = types.importSpecifier(specifier.local, types.identifier(place.name));
            const path = `./${relative(dirname(filename), place.file)}`;
            direct.push(types.importDeclaration([wanted], types.stringLiteral(path)));
            return false;
          });
          if (direct.length === 0) continue;
          if (others.length > 0) direct.push(types.importDeclaration(others, statement.node.source));
          statement.replaceWithMultiple(direct);
        }
        program.scope.crawl();
      },
    },
  },
});

/** What the outcome depends on beside the file that imports: all that the indexes offer, and this file. */
module.exports.offered = () => {
  const indexes = readdirSync(source, { recursive: true })
    .filter((path) => /(^|\/)index\.ts$/.test(path))
    .sort();
  const offers = indexes.map((path) => [path, ...offersOf(join(source, path.replace(/\.ts$/, '')))]);
  return JSON.stringify([readFileSync(__filename, 'utf8'), offers]).replaceAll(source, '');
};
