import { apiRequest } from '@/core/api';

export const firstRows = (pageSize: number) => ({ currentPage: 1, pageSize });

const ask = () => ({
  asked: Date.now(),
  notices: apiRequest('/app/portal/home/notice/list', firstRows(3)),
  news: apiRequest('/app/portal/home/information/list', firstRows(3)),
  banners: apiRequest('/app/portal/home/banner/list', { client: 'mobile_client' }),
});

let ahead: ReturnType<typeof ask> | undefined;

/** Asks for the portal while its screen is still being built. */
export function askPortalAhead(): void {
  ahead = ask();
}

/** A client that opened on another screen may come to the portal much later. */
const freshMs = 5000;

/** What the portal shows to everybody, newly asked for unless that was done a moment ago. */
export function askPortal(): ReturnType<typeof ask> {
  const early = ahead;
  ahead = undefined;
  return early && Date.now() - early.asked < freshMs ? early : ask();
}
