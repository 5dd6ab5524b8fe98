import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { type RouteName, type RouteParams, takesTopParams } from './routes';

const none = {};

/** What the opener handed to this screen; an empty object when it gave nothing. */
export function useRouteParams<Name extends RouteName>(): Partial<NonNullable<RouteParams[Name]>> {
  const route = useRoute();
  const travelled = (route.params ?? none) as { params?: object; goBack?: string };
  const { params = none, goBack } = travelled;
  // `goBack` travels beside the screen's own parameters.
  const unwrapped = useMemo(() => (goBack === undefined ? params : { ...params, goBack }), [params, goBack]);
  return (takesTopParams(route.name) ? travelled : unwrapped) as Partial<NonNullable<RouteParams[Name]>>;
}
