import { useEffect, useState } from 'react';
import { LoadingView } from './LoadingView';

/** What arrives sooner than this needs no sign of loading. */
const patienceMs = 400;

/** Mount it with the wait. */
export function Waiting({ title = '正在加载' }: { title?: string }) {
  const [long, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), patienceMs);
    return () => clearTimeout(timer);
  }, []);
  return <LoadingView loading={long} title={title} />;
}
