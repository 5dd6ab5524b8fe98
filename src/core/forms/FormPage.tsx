import type { ReactNode } from 'react';
import { BottomBar, Button, LeaveButton, Page } from '../ui';

interface Props {
  /** The words of the one button under the form. */
  button: string;
  busy: boolean;
  onPress: () => void;
  /** It fills a sheet, which has no other way back on every phone. */
  inSheet?: boolean;
  children: ReactNode;
}

/** A form with the one button that sends it. */
export function FormPage({ button, busy, onPress, inSheet, children }: Props) {
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          {inSheet && <LeaveButton />}
          <Button title={button} busy={busy} onPress={onPress} />
        </BottomBar>
      }
    >
      {children}
    </Page>
  );
}
