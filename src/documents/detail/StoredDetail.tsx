import { type RefObject, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import type { ApiResult } from '@/core/api';
import { useRecord } from '@/core/forms';
import { type DetailSection, DocumentDetail } from './DocumentDetail';
import { type DocumentShareProfile, useDocumentShare } from './useDocumentShare';

type ShareMenu = Omit<DocumentShareProfile, 'view'>;

interface Props<Stored> {
  id?: number;
  load: (id: number) => Promise<ApiResult<Stored>>;
  /** The document from top to bottom, in white groups. */
  sections: (stored: Stored, id: number, reload: () => void) => readonly DetailSection[];
  /** Lets the document be shared: as a picture of all its groups, or with what else its menu offers. */
  share?: 'picture' | ((stored: Stored) => ShareMenu);
}

/** A stored document for reading, from its id alone. */
export function StoredDetail<Stored>({ id = 0, load, sections, share }: Props<Stored>) {
  const record = useRecord(() => load(id), id);
  const { value, retry } = record;
  const view = useRef<View>(null);
  const [whole, setWhole] = useState(false);
  const menu = typeof share === 'function' ? value && share(value) : {};
  return (
    <>
      <DocumentDetail
        record={record}
        sections={value ? sections(value, id, retry) : []}
        view={view}
        whole={whole}
      />
      {share && <ShareButton view={view} menu={value && menu} onSharing={setWhole} />}
    </>
  );
}

interface ShareButtonProps {
  view: RefObject<View | null>;
  menu: ShareMenu | undefined;
  onSharing: (sharing: boolean) => void;
}

/** On its own, so that its menu does not put the document together anew. */
function ShareButton({ view, menu, onSharing }: ShareButtonProps) {
  const sharing = useDocumentShare(menu && { ...menu, view });
  useEffect(() => onSharing(sharing), [sharing, onSharing]);
  return null;
}
