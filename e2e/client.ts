import type { Page } from '@playwright/test';
import type { PlannedAnswer, RecordedCall } from '../demo-service/testing';
import type { ServicePath } from '../src/core/api/contract';
import { signatureOf, signatureOfAddress } from '../src/core/api/signature';

/** What the client keeps in the browser after its first start, the consent and the guide. */
const afterFirstStart = {
  private_brisvan_storage_argee: '1',
  firstGuideStorage: JSON.stringify({ noUser: 1 }),
};

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';
const newToken = () =>
  Array.from({ length: 32 }, () => letters[Math.floor(Math.random() * letters.length)]).join('');

/** One installation of the client, with a sample company of its own at the demo service. */
export class Client {
  readonly token = newToken();
  /** Errors of the page; a flow that provokes one takes it out. */
  readonly faults: string[] = [];

  constructor(
    readonly page: Page,
    readonly url: string,
  ) {}

  /** Fills the storage before the first page is loaded; what the client changes there later stays changed. */
  private async keep(entries: Record<string, string>): Promise<void> {
    await this.page.addInitScript((all) => {
      for (const [key, value] of Object.entries(all)) {
        if (localStorage.getItem(`set:${key}`)) continue;
        localStorage.setItem(`set:${key}`, '1');
        localStorage.setItem(key, value);
      }
    }, entries);
  }

  /** A client that was started before, with nobody signed in. */
  async install(entries: Record<string, string> = afterFirstStart): Promise<void> {
    await this.keep({ 'brisvane-token': this.token, ...entries });
  }

  /** A client whose user signed in some time ago: it does so again by itself when it opens. */
  async signIn(phone = '13800000001'): Promise<void> {
    const loginToken = `demo-login-${phone}`;
    const answer = await fetch(`${this.url}/api/portal/login/with/token`, {
      method: 'POST',
      headers: {
        'brisvane-type': 'brisvane-mobile',
        'brisvane-token': this.token,
        'brisvane-sign': signatureOf(this.token),
        bsv_client_version: '1.1.5',
      },
      body: JSON.stringify({ loginToken }),
    });
    const { item } = (await answer.json()) as { item?: object };
    await this.keep({
      bsv_rn_login_token: loginToken,
      bsv_app_login: JSON.stringify(item),
      // Who works without a network, or before a slow one has answered.
      lxkdOfflineLoginStorageName: JSON.stringify(item),
    });
  }

  /** Opens a route by its address; `nested` is what screens read with `useRouteParams`. */
  async open(route = '', nested?: object, top?: object): Promise<void> {
    const params = JSON.stringify(nested ? { ...top, params: nested } : top);
    const by = params && signatureOfAddress(this.token, route, params);
    const query = params ? `?p=${encodeURIComponent(params)}&by=${by}` : '';
    await this.page.goto(`${this.url}/${encodeURIComponent(route)}${query}`);
  }

  /** The bodies that the client sent to a path, oldest first. */
  async sent(path: ServicePath): Promise<unknown[]> {
    const answer = await fetch(`${this.url}/demo/calls?token=${this.token}`);
    const calls = (await answer.json()) as RecordedCall[];
    return calls.filter((call) => call.path === path).map((call) => call.body);
  }

  /** Lets the next call of a path go wrong: a refusal, a status, a broken connection, a delay. */
  async answerNext(path: ServicePath, answer: Omit<PlannedAnswer, 'path'>): Promise<void> {
    await fetch(`${this.url}/demo/next?token=${this.token}`, {
      method: 'POST',
      body: JSON.stringify({ path, ...answer }),
    });
  }

  /**
   * Takes the network away or gives it back. The built client then starts from what the browser keeps; the sources come
   * from the bundler, and only the service is out of reach.
   */
  async connect(connected: boolean): Promise<void> {
    if (process.env.CLIENT === 'built') {
      await this.page.context().setOffline(!connected);
      return;
    }
    await this.page.unroute('**/api/**');
    if (!connected) await this.page.route('**/api/**', (call) => call.abort());
    const report = `Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => ${connected} });
      window.dispatchEvent(new Event('${connected ? 'online' : 'offline'}'));`;
    await this.page.addInitScript(report);
    await this.page.evaluate(report);
  }

  async smsCode(phone: string): Promise<string> {
    const answer = await fetch(`${this.url}/demo/sms?phone=${phone}`);
    return ((await answer.json()) as { code: string }).code;
  }
}
