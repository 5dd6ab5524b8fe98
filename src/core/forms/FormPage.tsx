import type { ReactNode } from 'react';
import { BottomBar, Button, Page } from '../ui';

interface Props {
  /** The words of the one button under the form. */
  button: string;
  busy: boolean;
  onPress: () => void;
  /** In a pop-up: goes without sending. */
  onBack?: () => void;
  children: ReactNode;
}

/** A form with the one button that sends it. */
export function FormPage({ button, busy, onPress, onBack, children }: Props) {
  return (
    <Page
      frozen={busy}
      footer={
        <BottomBar>
          {onBack && <Button kind="quiet" title="返回" onPress={onBack} />}
          <Button title={button} busy={busy} onPress={onPress} />
        </BottomBar>
      }
    >
      {children}
    </Page>
  );
}
