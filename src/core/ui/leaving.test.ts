import { act, renderHook } from '@testing-library/react-native';
import { useHolds } from './leaving';
import { closeDialog, dialogs } from './overlay/dialogs';

test('a step back that comes twice asks once, and again after the question has gone, whatever took it away', () => {
  const go = jest.fn();
  const { result } = renderHook(useHolds);
  act(
    () => void result.current.register({ current: () => ({ text: '是否放弃？', stay: '继续', go: '放弃' }) }),
  );
  const leave = () => {
    result.current.leave(go);
    result.current.leave(go);
    expect(dialogs.get()).toHaveLength(1);
    return dialogs.get()[0];
  };
  leave();
  // Another user has signed in.
  dialogs.set([]);
  const dialog = leave();
  if (dialog?.kind !== 'alert') throw new Error('nothing was asked');
  closeDialog(dialog, dialog.question.buttons.find(({ text }) => text === '放弃')?.onPress);
  expect(go).toHaveBeenCalledTimes(1);
});
