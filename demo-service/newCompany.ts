import { enterSamples } from './books/samples';
import { day, madeOn } from './clock';
import { type SampleCompany, sampleCompany } from './sample';

interface NewCompany {
  /** All companies of a day share their opening stock: what moves it stands in the books. */
  stock: SampleCompany['stock'];
  /** Every other table as text: a company copies a table when it first reads it and stores only what it changed. */
  texts: ReadonlyMap<string, string>;
}

const companies = new Map<string, NewCompany>();

/** A company's dates count from the day on which it was opened, so that what it stored fits on the next day too. */
export function newCompany(opened: string): NewCompany {
  const known = companies.get(opened);
  if (known) return known;
  const { stock, ...tables } = madeOn(opened, () => {
    const company = sampleCompany();
    enterSamples(company);
    return company;
  });
  const texts = new Map(Object.entries(tables).map(([name, rows]) => [name, JSON.stringify(rows)]));
  companies.set(opened, { stock, texts });
  return { stock, texts };
}

// The first user of the day doesn't wait for it.
newCompany(day(0));
