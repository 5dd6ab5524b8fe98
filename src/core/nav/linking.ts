import type { LinkingOptions, ParamListBase } from '@react-navigation/native';
import { getClientHeader } from '../api/clientHeader';
import { signatureOfAddress } from '../api/signature';
import { fromJson, toJson } from '../json';
import { tabNames, tabsRoute } from './openRoute';
import { routeRow } from './routes';

/** Longer parameters (whole documents handed from screen to screen) stay out of the address. */
const longestAddress = 1500;

/** Parameters say whom a form is for: those of an address that somebody sent must not count. */
const signatureOf = (name: string, params: string) =>
  signatureOfAddress(getClientHeader()?.token ?? '', name, params);

interface StateRoute {
  name: string;
  params?: object;
  state?: { index?: number; routes: StateRoute[] };
}

function addressOf(route: StateRoute): string {
  if (route.name === tabsRoute) {
    const tab = route.state?.routes[route.state.index ?? 0]?.name;
    return !tab || tab === tabNames[0] ? '/' : `/${encodeURIComponent(tab)}`;
  }
  // JSON leaves callbacks out, which could not travel anyway.
  const text = route.params ? toJson(route.params) : '';
  const told = text.length > 2 && text.length < longestAddress;
  const query = told ? `?${new URLSearchParams({ p: text, by: signatureOf(route.name, text) })}` : '';
  return `/${encodeURIComponent(route.name)}${query}`;
}

/** Browser addresses: the route's name and its parameters, so that a reload and the browser's arrows keep the place. */
export const linking: LinkingOptions<ParamListBase> = {
  prefixes: [],
  getPathFromState(state) {
    const route = state.routes[state.index ?? state.routes.length - 1];
    return route ? addressOf(route as StateRoute) : '/';
  },
  getStateFromPath(path) {
    const [address = '', query] = path.replace(/^\//, '').split('?');
    const name = decodeURIComponent(address);
    if ((tabNames as readonly string[]).includes(name)) {
      return { routes: [{ name: tabsRoute, state: { routes: [{ name }] } }] };
    }
    const home = { name: tabsRoute };
    const given = new URLSearchParams(query);
    const text = given.get('p');
    const isSent = text !== null && given.get('by') !== signatureOf(name, text);
    if (name === tabsRoute || !routeRow(name) || isSent) return { routes: [home] };
    return { index: 1, routes: [home, { name, params: text ? fromJson<object>(text) : undefined }] };
  },
};
