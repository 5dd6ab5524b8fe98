import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { type RouteName, type RouteParams, takesTopParams } from './routes';

const none = {};

/** What the opener handed to this screen; an empty object when it gave nothing. */
export function useRouteParams<Name extends RouteName>(): Partial<NonNullable<RouteParams[Name]>> {
  const route = useRoute();
  const travelled = (route.params ?? none) as { params?: object; goBack?: string; copy?: boolean };
  const { params = none, goBack, copy } = travelled;
  // These two travel beside the screen's own parameters.
  const unwrapped = useMemo(
    () => ({ ...params, ...(goBack !== undefined && { goBack }), ...(copy !== undefined && { copy }) }),
    [params, goBack, copy],
  );
  return (takesTopParams(route.name) ? travelled : unwrapped) as Partial<NonNullable<RouteParams[Name]>>;
}
