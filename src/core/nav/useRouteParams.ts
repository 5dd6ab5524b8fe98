import { useRoute } from '@react-navigation/native';
import { type RouteName, type RouteParams, takesTopParams } from './routes';

const none = {};

/** What the opener handed to this screen; an empty object when it gave nothing. */
export function useRouteParams<Name extends RouteName>(): Partial<NonNullable<RouteParams[Name]>> {
  const route = useRoute();
  const travelled = (route.params ?? none) as { params?: object };
  return (takesTopParams(route.name) ? travelled : (travelled.params ?? none)) as Partial<
    NonNullable<RouteParams[Name]>
  >;
}
