import { enterSamples } from './books/samples';
import { madeAt, now } from './clock';
import { type SampleCompany, sampleCompany } from './sample';

interface NewCompany {
  /** All companies of an hour share their opening stock: what moves it stands in the books. */
  stock: SampleCompany['stock'];
  /** Every other table as text: a company copies a table when it first reads it and stores only what it changed. */
  texts: ReadonlyMap<string, string>;
}

const companies = new Map<string, NewCompany>();

/** yyyy-MM-dd hh */
export const thisHour = () => now().slice(0, 13);

/** A company's dates count from the hour in which it was opened, so that what it stored fits on the next day too. */
export function newCompany(opened: string): NewCompany {
  const known = companies.get(opened);
  if (known) return known;
  const { stock, ...tables } = madeAt(opened, () => {
    const company = sampleCompany();
    enterSamples(company);
    return company;
  });
  const texts = new Map(Object.entries(tables).map(([name, rows]) => [name, JSON.stringify(rows)]));
  companies.set(opened, { stock, texts });
  return { stock, texts };
}

// The first user doesn't wait for it.
newCompany(thisHour());
