import { useCallback, useRef } from 'react';
import { firstNoticeGuideStorage } from '@/core/constants';
import { openRoute } from '@/core/nav';
import { inBackground, readJson, storage } from '@/core/storage';
import { confirm } from '@/core/ui';

/** `noUser`: the guide was left once, so that it no longer opens after a sign-in. */
type GuideFlags = Partial<Record<string, true>>;

const readFlags = () => readJson<GuideFlags>(firstNoticeGuideStorage);

async function rememberLeaving(): Promise<void> {
  const flags = { ...(await readFlags()), noUser: true };
  await storage.set(firstNoticeGuideStorage, JSON.stringify(flags));
}

const goHome = () => openRoute('首页');

/** `leave` asks only the first time, `ask` always. Both lead to the home tab. */
export function useGuideExit() {
  const asking = useRef(false);
  const ask = useCallback(async () => {
    if (asking.current) return;
    asking.current = true;
    const go = await confirm({ title: '提示', text: '确定退出新手指南吗？' });
    asking.current = false;
    if (!go) return;
    inBackground(rememberLeaving());
    goHome();
  }, []);
  const leave = useCallback(async () => {
    if ((await readFlags())?.noUser) goHome();
    else await ask();
  }, [ask]);
  return { leave, ask };
}
