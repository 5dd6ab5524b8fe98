import { openRoute } from '@/core/nav';
import { Cell, Group, Page } from '@/core/ui';

const entries = ['本公司证件', '供货商证件', '客户证件'] as const;

/** The way to the certificates of the company and of its partners. */
export default function CompanyCertificateMenuScreen() {
  return (
    <Page>
      <Group divided>
        {entries.map((name) => (
          <Cell key={name} label={name} onPress={() => openRoute(name)} />
        ))}
      </Group>
    </Page>
  );
}
