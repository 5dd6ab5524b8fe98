import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { Group } from '../Group';
import { actionSheet, alertBox, confirm, confirmDelete, scrollableAlert } from '../overlay/dialogs';
import { toast } from '../overlay/toast';
import { Sheet } from '../sheets/Sheet';

const actions = [
  { text: '详情' },
  { text: '修改(未审核)' },
  { text: '审核' },
  { text: '打印' },
  { text: '删除', danger: true },
];

const longMessage = Array.from(
  { length: 30 },
  (_, index) => `第${index + 1}行：溪澄天然饮用水(550ml×24) 库存不足，当前库存 ${index} 瓶，本单需要 288 瓶`,
).join('\n');

const choose = async () => {
  const index = await actionSheet({ title: 'XS2603180042', actions });
  toast.info(index < 0 ? '已取消' : (actions[index]?.text ?? ''));
};

const samples: [string, () => void][] = [
  ['失败提示', () => toast.fail('请输入数量！')],
  ['成功提示', () => toast.success('删除成功！')],
  [
    '等待提示',
    () => {
      const done = toast.loading();
      setTimeout(done, 1500);
    },
  ],
  ['提问', async () => toast.info(String(await confirm({ text: '当前数据未保存，是否强制退出！' })))],
  ['删除提问', async () => toast.info(String(await confirmDelete('确定删除该条陈列拍照吗？')))],
  [
    '两个提问',
    () => {
      alertBox({ text: '第一个' });
      alertBox({ text: '第二个' });
    },
  ],
  ['长消息', () => scrollableAlert('库存不足', longMessage)],
  ['操作菜单', choose],
];

export function Messages() {
  const [open, setOpen] = useState(false);
  return (
    <Group inset title="消息">
      <Samples />
      <Button small kind="outline" title="打开弹层" onPress={() => setOpen(true)} />
      <Sheet visible={open} title="弹层" onClose={() => setOpen(false)} height={0.6}>
        <View style={styles.inSheet}>
          <Samples />
        </View>
      </Sheet>
    </Group>
  );
}

function Samples() {
  return (
    <View style={styles.grid}>
      {samples.map(([title, show]) => (
        <Button key={title} small kind="quiet" title={title} onPress={show} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 8 },
  inSheet: { padding: 12 },
});
