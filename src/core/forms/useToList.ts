import { goBack, type RouteName, type RouteParams, replaceRoute, useWhenShown } from '../nav';
import { type RefreshName, refresh } from '../refresh';

/** The routes that open without parameters. */
type ListRoute = {
  [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never;
}[RouteName];

interface Options {
  /** The rows that load again, where the route has others as well. */
  event?: RefreshName;
  /** Leads back to the screen that opened this one, not to the list. */
  returns?: boolean;
}

/** After a save: its list loads again and is shown, unless the user went elsewhere before the answer came. */
export function useToList(list: ListRoute, { event = list, returns = false }: Options = {}): () => void {
  const whenShown = useWhenShown();
  return () => {
    refresh(event);
    whenShown(() => (returns ? goBack() : replaceRoute(list)));
  };
}
