import { existsSync, mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';

type Part = string | Entry;

/** Expo's files and folders, on the disk of this computer. */
class Entry {
  path: string;
  constructor(...parts: Part[]) {
    this.path = join(
      ...parts.map((part) => (part instanceof Entry ? part.path : part.replace('file://', ''))),
    );
  }
  get uri() {
    return `file://${this.path}`;
  }
  get name() {
    return basename(this.path);
  }
  get exists() {
    return existsSync(this.path);
  }
  delete() {
    rmSync(this.path, { recursive: true });
  }
}

export class File extends Entry {
  static async downloadFileAsync(address: string, target: File) {
    // What lies there goes first, a folder with all that it holds.
    if (target.exists) target.delete();
    target.write(Buffer.from(address));
    return target;
  }
  async bytes() {
    return readFileSync(this.path);
  }
  write(content: Uint8Array) {
    writeFileSync(this.path, content);
  }
  async move(target: File) {
    renameSync(this.path, target.path);
    this.path = target.path;
  }
}

export class Directory extends Entry {
  static pickDirectoryAsync = jest.fn<Promise<Directory>, []>();
  create() {
    mkdirSync(this.path, { recursive: true });
  }
  createFile(name: string) {
    return new File(this, name);
  }
}

export const folder = () => new Directory(mkdtempSync(join(tmpdir(), 'brisvane-phone-')));

export const Paths = { cache: new Directory(folder(), 'Caches'), document: folder() };
Paths.cache.create();
