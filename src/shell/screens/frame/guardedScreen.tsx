import type { ReactElement } from 'react';
import { goBack, routeRow } from '@/core/nav';
import { FaultBoundary, Page, Refused } from '@/core/ui';

interface LayoutProps {
  route: { name: string };
  children: ReactElement;
}

/** The `screenLayout` of every navigator: a screen that can't be drawn leaves a way out. */
export function guardedScreen({ route, children }: LayoutProps) {
  // A tab has nothing to go back to; the tab bar stays below it.
  const onBack = routeRow(route.name) && goBack;
  return (
    <FaultBoundary
      instead={(retry) => (
        <Page>
          <Refused text="页面出错了！" onRetry={retry} onBack={onBack} />
        </Page>
      )}
    >
      {children}
    </FaultBoundary>
  );
}
