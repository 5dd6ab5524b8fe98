/** Another page of this browser changed what is stored under `key`. */
export function watchOtherPages(
  key: string,
  changed: (before: string | null, now: string | null) => void,
): () => void {
  const hear = ({ key: name, oldValue, newValue }: StorageEvent) => {
    if (name === key) changed(oldValue, newValue);
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}

/** Starts the client in this page anew. */
export function startAnew(): void {
  window.location.replace('/');
}
