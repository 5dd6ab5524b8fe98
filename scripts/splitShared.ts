import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Code that more screens need stays in the file that all of them share. */
const fewScreens = 3;

interface Module {
  id: number;
  needs: readonly number[];
  code: string;
}

/** A file holds one call after the other: __d(function, id, needed ids), the ids with the files of `import()` among them. */
function modulesOf(text: string): Module[] {
  return text
    .split(/\n(?=__[dr]\()/)
    .filter((code) => code.startsWith('__d('))
    .map((code) => {
      const [, id = '', needs = '[]'] =
        /,(\d+),(\[[\d,]*\]|\{"\d+":.*\})\);\s*(?:\/\/.*\s*)*$/.exec(code) ?? [];
      if (!id) throw new Error(`A module of an unknown form: ${code.slice(-200)}`);
      const ids = Object.values(JSON.parse(needs)).filter((value) => typeof value === 'number');
      return { id: Number(id), needs: ids, code };
    });
}

/** The shared modules that a file needs, directly or through others. */
function neededBy(modules: readonly Module[], shared: ReadonlyMap<number, Module>): Set<number> {
  const own = new Set(modules.map(({ id }) => id));
  const found = new Set<number>();
  const visit = (id: number) => {
    const module = shared.get(id);
    if (!module || own.has(id) || found.has(id)) return;
    found.add(id);
    module.needs.forEach(visit);
  };
  for (const { needs } of modules) needs.forEach(visit);
  return found;
}

/** Names carry a hash of the content, so that a browser may keep a file for good. */
function renameFiles(folder: string, files: Map<string, string>): Map<string, string> {
  const names = [...files.keys()].filter((name) => /-[0-9a-f]{32}\.js$/.test(name));
  const bare = (text: string) => text.replace(/-[0-9a-f]{32}\.js/g, '');
  const mentions = new Map(
    names.map((name) => [name, names.filter((other) => files.get(name)?.includes(other))]),
  );
  const reached = (name: string, seen = new Set<string>()): Set<string> => {
    if (!seen.has(name)) {
      seen.add(name);
      for (const other of mentions.get(name) ?? []) reached(other, seen);
    }
    return seen;
  };
  const renamed = new Map(
    names.map((name) => {
      const hash = createHash('md5');
      for (const other of [...reached(name)].sort()) hash.update(bare(files.get(other) ?? ''));
      return [name, name.replace(/[0-9a-f]{32}/, hash.digest('hex'))];
    }),
  );
  for (const name of names) rmSync(join(folder, name));
  return renamed;
}

/**
 * The bundler puts whatever two screens share into one file that every screen waits for, and each area adds to it. This
 * gives code that only a few screens need to those screens, once to each: the second copy that a client meets is not
 * used. Answers the page with the new names of the files.
 */
export function splitShared(folder: string, page: string): string {
  const scripts = join(folder, '_expo/static/js/web');
  const files = new Map(
    readdirSync(scripts)
      .filter((name) => name.endsWith('.js'))
      .map((name) => [name, readFileSync(join(scripts, name), 'utf8')]),
  );
  const sharedName = [...files.keys()].find((name) => name.startsWith('__common-'));
  if (!sharedName) return page;
  const shared = new Map(modulesOf(files.get(sharedName) ?? '').map((module) => [module.id, module]));

  const users = new Map<number, string[]>();
  const kept = new Set<number>();
  for (const [name, text] of files) {
    if (name === sharedName) continue;
    const needed = neededBy(modulesOf(text), shared);
    // What the start of the client asks for by `import()` has no file of its own: it is looked for in the shared one.
    if (page.includes(name)) for (const id of needed) kept.add(id);
    else for (const id of needed) users.set(id, [...(users.get(id) ?? []), name]);
  }
  const staying: string[] = [];
  for (const { id, code } of shared.values()) {
    const few = users.get(id) ?? [];
    if (kept.has(id) || few.length === 0 || few.length > fewScreens) staying.push(code);
    else for (const name of few) files.set(name, `${files.get(name)}\n${code}`);
  }
  files.set(sharedName, staying.join('\n'));

  const renamed = renameFiles(scripts, files);
  const withNames = (text: string) =>
    text.replace(/[\w-]+-[0-9a-f]{32}\.js/g, (name) => renamed.get(name) ?? name);
  for (const [name, text] of files) writeFileSync(join(scripts, withNames(name)), withNames(text));
  return withNames(page);
}
