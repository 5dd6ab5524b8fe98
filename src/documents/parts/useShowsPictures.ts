import { useEffect, useState } from 'react';
import { printSaleOrderSetStorageName } from '@/core/constants';
import { readJson } from '@/core/storage';

/** Whether the user wants to see pictures of the goods; he does until he says no. */
export function useShowsPictures(): boolean {
  const [shows, setShows] = useState(true);
  useEffect(() => {
    void readJson<{ showImg?: boolean }>(printSaleOrderSetStorageName).then((setting) =>
      setShows(setting?.showImg ?? true),
    );
  }, []);
  return shows;
}
