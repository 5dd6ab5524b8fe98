import { useEffect } from 'react';
import type { UploadedFile } from '@/core/api';
import { getuuid } from '@/core/numbers';
import { dropPhotos, photographFor, photosOf, sendPhotos, useWaitingPhotos } from '@/core/pickers';
import { toast } from '@/core/ui';
import { formPhotos, thisStart } from '../photos';

const own = (form: string) => photosOf(formPhotos).filter(({ about }) => about.form === form);

function forget(form: string): void {
  const ids = own(form).map(({ id }) => id);
  dropPhotos(({ id }) => ids.includes(id));
}

/** The photos of a form, or of a part of one. They are uploaded while the rest is filled in, and gone with the form. */
export function useFormPhotos(form: string) {
  const photos = useWaitingPhotos(formPhotos);
  useEffect(() => () => forget(form), [form]);
  return {
    photos: photos.filter(({ about }) => about.form === form),
    /** Another photo in the same place replaces the first. False when the user took none. */
    take: (subject: string, place = getuuid()) =>
      photographFor(formPhotos, subject, () => ({ form, place, start: thisStart })),
    forget: () => forget(form),
  };
}

/** The files of these forms, once all of them are uploaded; nothing when one can't be now, which the user is told. */
export async function uploadedFiles(
  ...forms: readonly string[]
): Promise<((form: string) => UploadedFile[]) | undefined> {
  const filesOf = (form: string) => own(form).flatMap(({ uploaded = [] }) => uploaded);
  const wanted = forms.flatMap(own);
  const areThere = () => forms.flatMap(filesOf).length === wanted.length;
  if (!areThere()) await sendPhotos(wanted);
  if (areThere()) return filesOf;
  // Its photos wait on the phone, the form does not. Why one of them was refused its user is reading now.
  const isRefused = forms.flatMap(own).length < wanted.length;
  if (!isRefused) toast.fail('照片还没有传上去，内容没有保存，请有网络时再点保存！');
  return undefined;
}
