import { type TableName, tables } from './tables';

type Trimmed<Text extends string> = Text extends `${' ' | '\n'}${infer Rest}` ? Trimmed<Rest> : Text;

type Definitions<Text extends string, Found = never> = Text extends `${infer First},${infer Rest}`
  ? Definitions<Rest, Found | Trimmed<First>>
  : Found | Trimmed<Text>;

type NameOf<Definition> = Definition extends `primary key ${string}`
  ? never
  : Definition extends `${infer Name} ${string}`
    ? Name
    : never;

type ValueOf<Definition> =
  | (Definition extends `${string} ${'integer' | 'real'}${string}` ? number : string)
  | (Definition extends `${string} not null${string}` ? never : null);

/** A row as SQLite gives it: what was never written is null. */
export type Row<Table extends TableName> = {
  [Definition in Definitions<(typeof tables)[Table]> as NameOf<Definition>]: ValueOf<Definition>;
};

export type ColumnOf<Table extends TableName> = keyof Row<Table> & string;

/** Name -> `name type constraints`. */
export function definitionsOf(table: TableName): Map<string, string> {
  const definitions = tables[table].split(/,(?![^(]*\))/).map((definition) => definition.trim());
  const named = definitions.map((definition) => [definition.split(' ', 1).join(), definition] as const);
  return new Map(named.filter(([name]) => name !== 'primary'));
}

/** Lower-case name -> name as the table has it. */
export function columnsOf(table: TableName): Map<string, string> {
  return new Map([...definitionsOf(table).keys()].map((name) => [name.toLowerCase(), name]));
}

const ownNames = new Map(Object.keys(tables).map((name) => [name.toLowerCase(), name as TableName]));

export function tableNamed(name: string): TableName {
  const table = ownNames.get(name.toLowerCase());
  if (!table) throw new Error(`离线数据中没有表：${name}`);
  return table;
}
