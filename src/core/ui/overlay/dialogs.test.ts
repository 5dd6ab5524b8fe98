import {
  actionSheet,
  alertBox,
  closeDialog,
  confirm,
  confirmDelete,
  type Dialog,
  dialogs,
  dismissDialog,
  scrollableAlert,
} from './dialogs';

const shown = (): Dialog => {
  const dialog = dialogs.get()[0];
  if (!dialog) throw new Error('No dialog is shown');
  return dialog;
};

const buttonsShown = () => {
  const dialog = shown();
  return dialog.kind === 'alert' ? dialog.question.buttons : [];
};

const press = (text: string) =>
  closeDialog(shown(), buttonsShown().find((button) => button.text === text)?.onPress);

afterEach(() => dialogs.set([]));

test('questions wait for the answer of the one before, and an answer can ask the next', async () => {
  const first = confirm({ text: '第一个' });
  const second = confirm({ text: '第二个' });
  press('确定');
  expect(await first).toBe(true);
  press('取消');
  expect(await second).toBe(false);
  expect(dialogs.get()).toEqual([]);
});

test.each([undefined, ''])('a refusal without words (%p) still says something', (words) => {
  scrollableAlert('错误', words);
  expect(shown()).toMatchObject({ question: { text: '操作失败，请重试！' } });
});

test('a second press on a closed question answers nothing', () => {
  const answers: string[] = [];
  alertBox({ buttons: [{ text: '保存', onPress: () => answers.push('saved') }] });
  const dialog = shown();
  closeDialog(dialog, () => answers.push('once'));
  closeDialog(dialog, () => answers.push('twice'));
  expect(answers).toEqual(['once']);
});

test('the back key gives the harmless answer, or none where every answer has consequences', async () => {
  const deletion = confirmDelete();
  dismissDialog(shown());
  expect(await deletion).toBe(false);

  const choice = actionSheet({ actions: [{ text: '详情' }] });
  dismissDialog(shown());
  expect(await choice).toBe(-1);

  const pressed: string[] = [];
  alertBox({
    buttons: [
      { text: '删除', onPress: () => pressed.push('删除') },
      { text: '保存', onPress: () => pressed.push('保存') },
    ],
  });
  dismissDialog(shown());
  expect(pressed).toEqual([]);
  expect(buttonsShown()).toHaveLength(2);
});

test.each<[string, () => unknown, string[], string]>([
  ['a choice', () => confirm({ text: '选择吗？' }), ['确定', '取消'], '确定'],
  ['a deletion', () => confirmDelete(), ['确定', '取消'], '取消'],
  ['a draft', () => confirm({ text: '继续吗？', safe: 'ok' }), ['取消', '确定'], '确定'],
  [
    'an offer',
    () => alertBox({ buttons: [{ text: '取消' }, { text: '去设置', onPress: () => {} }] }),
    ['去设置', '取消'],
    '去设置',
  ],
])('the answer that loses nothing stands at the right: %s', (_case, ask, order, bold) => {
  ask();
  expect(buttonsShown().map((button) => button.text)).toEqual(order);
  expect(buttonsShown().filter((button) => button.bold)).toMatchObject([{ text: bold }]);
});
