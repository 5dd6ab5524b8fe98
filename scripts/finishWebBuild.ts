import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { splitShared } from './splitShared';

/**
 * The bundler puts all code that two screens share into one file and lets the page fetch it before anything is shown.
 * The first screen does not need it: from here on it comes along with the first code that loads on demand, or when
 * importModule.js asks for it.
 */
const fetchLater = (path: string) => `<script>
(() => {
  let load;
  let shared;
  globalThis.fetchShared = () =>
    (shared ??= load('${path}').catch((failure) => {
      shared = undefined;
      throw failure;
    }));
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => load && ((path) => Promise.all([fetchShared(), load(path)]).then(() => undefined)),
    set: (given) => {
      load = given;
    },
  });
})();
</script>`;

const file = join(process.argv[2] ?? 'dist', 'index.html');
const page = splitShared(dirname(file), readFileSync(file, 'utf8'));
const tag = /<script src="([^"]*\/__common-[^"]+)" defer><\/script>/;
writeFileSync(
  file,
  page.replace(tag, (_, path: string) => fetchLater(path)),
);

/** Answers with the kept files of this build. Their names change with their content, the page's name does not. */
const keeper = (files: readonly string[]) => `const files = ${JSON.stringify(files)};
const keep = async () => {
  const cache = await caches.open('client');
  const kept = (await cache.keys()).map(({ url }) => new URL(url).pathname);
  await cache.addAll(['/', ...files.filter((file) => !kept.includes(file))]);
  await Promise.all(kept.filter((file) => file !== '/' && !files.includes(file)).map((file) => cache.delete(file)));
};
addEventListener('install', (event) => event.waitUntil(keep().then(skipWaiting)));
addEventListener('activate', (event) => event.waitUntil(clients.claim()));
addEventListener('fetch', (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.mode === 'navigate') event.respondWith(fetch(request).catch(() => caches.match('/')));
  else if (origin === location.origin && files.includes(pathname))
    event.respondWith(caches.match(pathname).then((kept) => kept ?? fetch(request)));
});
`;

/** A build for all platforms lists the bundles and pictures of the phones here. */
function phoneFiles(metadata: string): string[] {
  if (!existsSync(metadata)) return [];
  const { fileMetadata = {} } = JSON.parse(readFileSync(metadata, 'utf8')) as {
    fileMetadata?: Record<string, { bundle: string; assets: { path: string }[] }>;
  };
  return Object.values(fileMetadata).flatMap(({ bundle, assets }) => [
    `/${bundle}`,
    ...assets.map(({ path }) => `/${path}`),
  ]);
}

const folder = dirname(file);
const ofPhones = new Set(phoneFiles(join(folder, 'metadata.json')));
const files = readdirSync(folder, { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile())
  .map((entry) => `/${relative(folder, join(entry.parentPath, entry.name))}`)
  .filter((path) => !/^\/(index\.html|metadata\.json|keeper\.js)$/.test(path) && !ofPhones.has(path));
// Last of all: `npm start` and `npm test` know a whole build by it. One that was broken off may have left a page.
writeFileSync(join(folder, 'keeper.js'), keeper(files));
