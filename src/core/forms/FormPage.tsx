import type { ReactNode } from 'react';
import { BottomBar, Button, Page } from '../ui';

interface Props {
  /** The words of the one button under the form. */
  button: string;
  busy: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A form with the one button that sends it. */
export function FormPage({ button, busy, onPress, children }: Props) {
  return (
    <Page
      frozen={busy}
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
