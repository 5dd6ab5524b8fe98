import { Page } from '@/core/ui';

/** Nothing can be set here yet. */
export default function AccountSecurityScreen() {
  return <Page />;
}
