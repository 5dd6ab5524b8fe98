import { Group } from '../Group';
import { IconGrid } from '../IconGrid';
import { MenuTile } from '../menuIcons';
import { menuPictures } from '../menuIcons/menuPictures';
import { toast } from '../overlay/toast';

const items = menuPictures.map(({ codes }, index) => ({
  key: codes.join('/'),
  label: codes.join('/'),
  icon: <MenuTile code={codes[0]} />,
  badge: index === 1 ? 12 : undefined,
  onPress: () => toast.info(codes.join('、')),
}));

export function MenuIcons() {
  return (
    <Group title="菜单图标">
      <IconGrid columns={5} items={items} />
    </Group>
  );
}
