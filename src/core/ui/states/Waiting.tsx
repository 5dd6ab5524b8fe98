import { useEffect, useState } from 'react';
import { LoadingView } from './LoadingView';

/** What arrives sooner than this needs no sign of loading. */
const patienceMs = 400;

/** True once the component has been waiting so long that the wait must show. */
export function useLate(): boolean {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patienceMs);
    return () => clearTimeout(timer);
  }, []);
  return late;
}

/** Mount it with the wait. */
export function Waiting({ title = '正在加载' }: { title?: string }) {
  return <LoadingView loading={useLate()} title={title} />;
}
