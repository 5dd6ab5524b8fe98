import { useEffect, useState } from 'react';
import { LoadingView } from '@/core/ui';

/** What arrives sooner than this needs no sign of loading. */
const patienceMs = 400;

export function Waiting() {
  const [long, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), patienceMs);
    return () => clearTimeout(timer);
  }, []);
  return <LoadingView loading={long} title="正在加载" />;
}
