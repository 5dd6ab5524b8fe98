import { useEffect, useState } from 'react';
import { getCurrentPosition } from '../../position/currentPosition';
import { positionText } from '../../position/positionText';
import type { AddressRecord } from '../../regions';
import type { RegionChoice } from '../cascade/RegionPicker';
import type { PickedPlace } from '../map/pickedPlace';
import {
  type AddressSpelling,
  type AddressValue,
  addressBody,
  addressOfRecord,
  noAddress,
} from './addressValue';

interface Options {
  /** `position`: the region where the device stands; a record: its address, as soon as it is there. */
  start?: 'position' | AddressRecord;
  /** A record without a region gets the one where the device stands. */
  here?: boolean;
  sent?: AddressSpelling;
  /** After every change that the user makes. */
  onChange?: () => void;
}

export interface Address extends AddressValue {
  setText: (text: string) => void;
  setRegion: (region: readonly RegionChoice[]) => void;
  setPlace: (place: PickedPlace) => void;
  /** The fields of the request's body. */
  body: () => ReturnType<typeof addressBody>;
}

/** The region, address text and map point of a form. */
export function useAddress({ start, here = false, sent, onChange }: Options = {}): Address {
  // What the user has changed; nothing that arrives later replaces it.
  const [own, setOwn] = useState<Partial<AddressValue>>({});
  const [located, setLocated] = useState(noAddress);
  const stored = typeof start === 'object' ? addressOfRecord(start) : undefined;
  const regionless = here && stored?.names.length === 0;
  const { names, ids } = located;
  const value = { ...(stored ?? located), ...(regionless && { names, ids }), ...own };

  const fromPosition = start === 'position' || regionless;
  useEffect(() => {
    let left = false;
    if (fromPosition)
      void getCurrentPosition().then((position) => {
        // Without a network the point is known, but no region.
        if (!left && position?.name[0])
          setLocated({ ...noAddress, names: position.name, ids: position.code });
      });
    return () => {
      left = true;
    };
  }, [fromPosition]);

  const change = (changes: Partial<AddressValue>) => {
    setOwn((before) => ({ ...before, ...changes }));
    onChange?.();
  };
  return {
    ...value,
    setText: (text) => change({ text }),
    setRegion: (region) => {
      if (region.length === 0) return;
      change({ names: region.map(({ label }) => label), ids: region.map((level) => level.value) });
    },
    setPlace: (place) =>
      change({
        text: place.subTitle || place.title,
        names: [place.province, place.city, place.district],
        ids: [place.provinceId, place.cityId, place.districtId],
        location: positionText(place.location),
        point: place.location,
        picked: true,
      }),
    body: () => addressBody(value, sent),
  };
}
