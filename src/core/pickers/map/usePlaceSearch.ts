import { useCallback, useRef, useState } from 'react';
import { trimSpace } from '../../numbers';
import type { GeoPoint } from '../../ports/map/gcj02';
import { type Place, searchInCity, searchNearby } from '../../ports/map/places';
import { useNewest } from '../../useNewest';

const none: Place[] = [];

/** The places under the map; only the newest search's answer counts. */
export function usePlaceSearch(city: readonly string[]) {
  const [keyword, setKeyword] = useState('');
  const [places, setPlaces] = useState(none);
  const [phase, setPhase] = useState<'none' | 'searching' | 'answered'>('none');
  const begin = useNewest();
  const typed = useRef('');

  const show = useCallback(async (search: Promise<Place[] | null>) => {
    const isNewest = begin();
    setPhase('searching');
    const found = await search;
    if (!isNewest()) return;
    if (found) setPlaces(found);
    setPhase('answered');
  }, []);

  const around = useCallback(
    (center: GeoPoint) => void show(searchNearby(center, trimSpace(typed.current) ?? '')),
    [show],
  );
  /** False when there is nothing to search for. */
  const inCity = () => {
    const text = trimSpace(typed.current) ?? '';
    if (text) void show(searchInCity(city.join(','), text));
    return text !== '';
  };
  const type = (text: string) => {
    typed.current = text;
    setKeyword(text);
  };
  return { keyword, type, places, phase, around, inCity };
}
