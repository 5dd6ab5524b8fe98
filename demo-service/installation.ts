import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { foundedCompany } from './foundedCompany';
import { newCompany, thisHour } from './newCompany';
import type { SampleCompany } from './sample';
import { companyId, departmentCompanyId, type SampleUser } from './sample/people';
import { packed, unpacked } from './storedTables';
import { version } from './version';

type Rows = Record<string, unknown>;

/** The rows of the sample company, and tables that areas add for their own documents. */
export type Company = SampleCompany & {
  /** A table of an area's own; `start` makes its first rows when an installation first asks for it. */
  table<Row>(name: string, start: () => Row[]): Row[];
};

interface Installation {
  /** The sample company, of which every installation has one. */
  company: Company;
  /** The one that a user belongs to. */
  companyOf: (user: SampleUser) => Company;
  /** Phone number of the signed-in user. */
  signedIn: string;
  save: () => void;
}

const folder = process.env.DEMO_DATA || join(__dirname, 'data');
const keptInMemory = 30;
const open = new Map<string, Installation>();
const unsaved = new Map<string, NodeJS.Timeout>();

const fileOf = (token: string) => join(folder, `${token}.json`);

function load(token: string): Installation {
  const file = fileOf(token);
  const stored: Rows = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  // A company that another version stored starts anew; who was signed in stays so.
  const kept: Rows = stored.version === version ? stored : { opened: thisHour() };
  const { stock, texts } = newCompany(String(kept.opened));
  /** Those that were read since the company was opened. */
  const tables: Record<string, unknown[]> = {};
  const table = (name: string, start: () => unknown[]) => {
    tables[name] ??= (kept[name] as unknown[] | undefined) ?? start();
    return tables[name];
  };
  const company = { stock, table } as Company;
  for (const [name, text] of texts) {
    Object.defineProperty(company, name, {
      get: () => {
        tables[name] ??= unpacked(kept[name], text);
        return tables[name];
      },
    });
  }
  const founded = new Map<number, Company>();
  const installation: Installation = {
    company,
    companyOf({ companyId: id }) {
      if (id === companyId || id === departmentCompanyId) return company;
      const own = founded.get(id) ?? foundedCompany(id, company, table);
      founded.set(id, own);
      return own;
    },
    signedIn: String(stored.signedIn ?? ''),
    save() {
      const changed = Object.entries(tables).map(([name, rows]) => {
        const text = texts.get(name);
        if (text === undefined) return [name, rows];
        return [name, JSON.stringify(rows) === text ? undefined : packed(rows, text)];
      });
      const { signedIn } = installation;
      mkdirSync(folder, { recursive: true });
      writeFileSync(file, JSON.stringify({ ...kept, ...Object.fromEntries(changed), signedIn, version }));
    },
  };
  return installation;
}

export function installationOf(token: string): Installation {
  // A reset by `npm run demo:reset` takes the files from under a running service.
  const kept = unsaved.has(token) || existsSync(fileOf(token)) ? open.get(token) : undefined;
  const installation = kept ?? load(token);
  open.delete(token);
  open.set(token, installation);
  const oldest = open.keys().next().value;
  if (open.size > keptInMemory && oldest) {
    open.get(oldest)?.save();
    open.delete(oldest);
  }
  return installation;
}

/** Writes shortly after the last call of a burst. */
export function keep(token: string): void {
  clearTimeout(unsaved.get(token));
  unsaved.set(
    token,
    setTimeout(() => {
      unsaved.delete(token);
      open.get(token)?.save();
    }, 300),
  );
}

export function keepAll(): void {
  for (const token of unsaved.keys()) open.get(token)?.save();
}

export function resetAll(): void {
  open.clear();
  rmSync(folder, { recursive: true, force: true });
}
