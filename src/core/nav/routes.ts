import type { ComponentType } from 'react';

/** Route name -> its parameters. Every area's routes.ts adds the routes it owns. */
export interface RouteParams {
  /** The screen of the four tabs. */
  导航页: undefined;
}

export type RouteName = keyof RouteParams & string;

export interface RouteRow<Name extends string = RouteName> {
  name: Name;
  /** The header's title where it is not the route's name. */
  title?: string;
  header?: false;
  screen: () => Promise<{ default: ComponentType }>;
  /** Parameters travel inside `params`, unless the screen takes them at the top. */
  params?: 'top';
}

const areas: RouteRow[][] = [];

export function defineRoutes(rows: RouteRow[]): RouteRow[] {
  areas.push(rows);
  return rows;
}

/** The routes that are defined together with a screen's own. */
export const areaOf = (screen: RouteRow['screen']): readonly RouteRow[] =>
  areas.find((rows) => rows.some((row) => row.screen === screen)) ?? [];

const table = new Map<string, RouteRow>();

/** Called once by the shell with the rows of all areas, before the first navigator is shown. */
export function registerRoutes(rows: readonly RouteRow[]): void {
  for (const row of rows) table.set(row.name, row);
}

export function routeRow(name: string): RouteRow | undefined {
  return table.get(name);
}

/** Routes that take their parameters at the top although they are no row of the table: navigators within a route. */
export function takesTopParams(name: string): boolean {
  return routeRow(name)?.params === 'top';
}
