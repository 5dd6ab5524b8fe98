import ScrollText from 'lucide-react-native/icons/scroll-text';
import { openRoute } from '@/core/nav';
import { Cell, Group, Page } from '@/core/ui';

const documents = ['用户协议', '隐私政策'] as const;

export default function AgreementsScreen() {
  return (
    <Page>
      <Group divided>
        {documents.map((title) => (
          <Cell key={title} label={title} icon={ScrollText} onPress={() => openRoute(title)} />
        ))}
      </Group>
    </Page>
  );
}
