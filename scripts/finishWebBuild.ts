import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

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
const page = readFileSync(file, 'utf8');
const tag = /<script src="([^"]*\/__common-[^"]+)" defer><\/script>/;
writeFileSync(
  file,
  page.replace(tag, (_, path: string) => fetchLater(path)),
);
