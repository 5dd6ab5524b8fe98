import type { ComponentProps, ReactElement } from 'react';
import { routeRow, ScreenGuard, stepBack, TitleBar } from '@/core/nav';
import { FaultBoundary, Page, PageOver, Refused } from '@/core/ui';

interface LayoutProps extends ComponentProps<typeof TitleBar> {
  route: { key: string; name: string };
  navigation: { getState: () => { routes: readonly { key: string; params?: object }[] } };
  options: ComponentProps<typeof TitleBar>['options'] & { headerShown?: boolean };
  children: ReactElement;
}

/** A sign-in that was asked for while a sheet was open, and whatever is opened from there. */
function liesOverSheet({ route, navigation }: LayoutProps): boolean {
  const { routes } = navigation.getState();
  const lifted = routes.findIndex(({ params }) => params && 'overSheet' in params);
  return lifted >= 0 && routes.findIndex(({ key }) => key === route.key) >= lifted;
}

/** The `screenLayout` of every navigator: a screen that can't be drawn leaves a way out. */
export function guardedScreen(layout: LayoutProps) {
  const { route, options, children } = layout;
  // A tab has nothing to go back to; the tab bar stays below it.
  const onBack = routeRow(route.name) && stepBack;
  const guarded = (
    <ScreenGuard>
      <FaultBoundary
        instead={(retry) => (
          <Page>
            <Refused text="页面出错了！" onRetry={retry} onBack={onBack} />
          </Page>
        )}
      >
        {children}
      </FaultBoundary>
    </ScreenGuard>
  );
  if (!liesOverSheet(layout)) return guarded;
  return (
    <PageOver label={options.title ?? route.name} onBack={stepBack}>
      {options.headerShown !== false && <TitleBar route={route} options={options} back={{}} />}
      {guarded}
    </PageOver>
  );
}
