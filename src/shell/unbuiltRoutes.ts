interface Unbuilt {
  name: string;
  title?: string;
  header?: false;
  params?: 'top';
}

/**
 * Routes whose screens do not exist yet, by the area that will own them. An area that builds one takes its line over
 * into its own routes.ts, with the title, the header and the way its parameters travel.
 */
export const unbuiltRoutes = {
  circle_trade: ['供货商推荐'],
} as const satisfies Record<string, readonly (string | Unbuilt)[]>;

type Entry = (typeof unbuiltRoutes)[keyof typeof unbuiltRoutes][number];
type NameOf<Row> = Row extends { name: infer Name extends string } ? Name : Row extends string ? Row : never;
type UnbuiltParams = { [Name in NameOf<Entry>]: object | undefined };

declare module '@/core/nav' {
  // Screens may already open these routes; the area that builds one gives its parameters their types.
  interface RouteParams extends UnbuiltParams {}
}
