/*
 * Puts the given rows on a page with one button in a bottom bar. The form's state stays with the
 * caller, who passes in `busy`.
 */
import type { ReactNode } from 'react';
import { BottomBar, Button, Page } from '@/core/ui';

interface Props {
  /** The words of the one button under the form. */
  button: string;
  busy: boolean;
  onPress: () => void;
  children: ReactNode;
}

export function FormPage({ button, busy, onPress, children }: Props) {
  return (
    <Page
      footer={
        <BottomBar>
          <Button title={button} busy={busy} onPress={onPress} />
        </BottomBar>
      }
    >
      {children}
    </Page>
  );
}
