import { createContext, type RefObject, useContext, useEffect } from 'react';

export type MayClose = () => boolean | Promise<boolean>;

export const SheetGuard = createContext<RefObject<MayClose | undefined> | undefined>(undefined);

/** Asked by the sheet around this content before a tap outside or a step back closes it. */
export function useSheetGuard(mayClose: MayClose): void {
  const guard = useContext(SheetGuard);
  useEffect(() => {
    if (!guard) return;
    guard.current = mayClose;
    return () => {
      guard.current = undefined;
    };
  });
}
