import { startTransition, useCallback, useEffect, useState } from 'react';
import { useLock } from '@/core/forms';
import { getLoginState, signInTried, useLogin } from '@/core/login';
import { askToSignIn, goBack, routeRow, useWhenShown } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { BottomBar, Button, Page, Refused, toast, Waiting } from '@/core/ui';
import { MenuTile } from '@/core/ui/menuIcons';
import { extendCatalogue } from '../../rules/extendCatalogue';
import { mayOpen } from '../../rules/mayOpen';
import { type AppMenuEntry, menuCatalogue } from '../../rules/menuCatalogue';
import { loadFavourites, saveFavourites } from './favourites';
import { MenuGroup } from './MenuGroup';
import { useGrants } from './useGrants';
import { useUserChange } from './useUserChange';

/** Here the user chooses what stands on his applications tab, in the order in which he adds it. */
export default function AppMenuEditScreen() {
  const record = useLogin(({ login }) => login);
  const [catalogue, setCatalogue] = useState(menuCatalogue);
  const [chosen, setChosen] = useState<readonly AppMenuEntry[]>();
  const [refusal, setRefusal] = useState<string>();
  const { granted, loading, load } = useGrants();
  const { run, busy } = useLock();
  const whenShown = useWhenShown();

  const reload = useCallback(async () => {
    if (!signInTried()) return;
    if (!getLoginState().logined) {
      askToSignIn();
      return;
    }
    const { code, msg, items, granted: urls, newest } = await load();
    if (!newest) return;
    setCatalogue((shown) => extendCatalogue(shown, items, (route) => Boolean(routeRow(route))));
    setRefusal(code === 0 ? undefined : (msg ?? ''));
    if (code === 0) {
      const favourites = await loadFavourites(urls, false);
      startTransition(() => setChosen(favourites));
    } else toast.fail(msg ?? '');
  }, [load]);
  useEffect(() => {
    void reload();
  }, [reload]);
  useUserChange(reload);

  const toggle = (entry: AppMenuEntry) =>
    setChosen((old = []) => {
      const others = old.filter(({ key }) => key !== entry.key);
      return others.length < old.length ? others : [...old, entry];
    });

  // Saving before the stored choice and the grants are known would replace it.
  if (!chosen || refusal !== undefined) {
    const waiting = loading || refusal === undefined;
    return <Page>{waiting ? <Waiting /> : <Refused text={refusal} onRetry={reload} />}</Page>;
  }

  const save = () =>
    run(async () => {
      try {
        await saveFavourites(chosen);
      } catch {
        toast.fail('没有保存成功，请重试！');
        return;
      }
      refresh('应用');
      whenShown(goBack);
    });

  const groups = catalogue
    .map(({ key, title, items }) => ({
      key,
      title,
      items: items.filter((entry) => mayOpen(entry, record, granted)),
    }))
    .filter(({ items }) => items.length > 0);

  return (
    <Page
      frozen={busy}
      refreshing={loading}
      onRefresh={reload}
      footer={
        <BottomBar>
          <Button title={`已添加个${chosen.length}应用，保存`} busy={busy} onPress={save} />
        </BottomBar>
      }
    >
      {groups.map(({ key, title, items }) => (
        <MenuGroup
          key={key}
          title={title}
          items={items.map((entry) => ({
            key: entry.key,
            label: entry.text,
            icon: <MenuTile code={entry.icon} />,
            chosen: chosen.some((one) => one.key === entry.key),
            onPress: () => toggle(entry),
          }))}
        />
      ))}
    </Page>
  );
}
