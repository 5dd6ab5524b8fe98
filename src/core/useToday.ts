import { useEffect, useState } from 'react';
import { formatNow } from './dates';

const today = () => formatNow('yyyy-MM-dd');

/** Today, also on a screen that stays open past midnight. */
export function useToday(): string {
  const [day, setDay] = useState(today);
  useEffect(() => {
    // No timer until midnight: a device that slept meanwhile would be late.
    const clock = setInterval(() => setDay(today()), 5000);
    return () => clearInterval(clock);
  }, []);
  return day;
}
