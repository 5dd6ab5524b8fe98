/*
 * Shows one photo field for each slot of the form and writes a change back to that slot.
 */
import { PhotoField } from '@/core/pickers';
import { Group } from '@/core/ui';
import type { GoodsForm } from './useGoodsForm';

/**
 * The order must match the photo slots: the first is saved as type 1.
 */
const photoNames = ['产品正面照', '产品侧面照', '产品俯视照'];

/** Each photo has its place; one that is taken away leaves it empty. */
export function GoodsPhotos({ form }: { form: GoodsForm }) {
  const { photos, setPhotos } = form;
  return (
    <Group divided>
      {photoNames.map((name, slot) => {
        // The field works with lists, so a slot becomes a list of one or none. On a change the
        // first file is taken, or null for an empty list, and the other slots are carried over.
        const photo = photos[slot];
        return (
          <PhotoField
            key={name}
            label={name}
            files={photo ? [photo] : []}
            removable
            toFile={({ name: file, suffix, url }) => ({ name: file, suffix, url })}
            onChange={([next = null]) => setPhotos(photos.map((old, place) => (place === slot ? next : old)))}
          />
        );
      })}
    </Group>
  );
}
