import { fireEvent, render, screen } from '@testing-library/react-native';
import { CascadePicker } from './CascadePicker';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('a choice whose records have not arrived survives a look into the picker', () => {
  const close = jest.fn();
  const { rerender } = render(
    <CascadePicker visible clear title="品牌" data={[]} chooseData={5} close={close} />,
  );
  fireEvent.press(screen.getByLabelText('关闭'));
  expect(close.mock.calls).toEqual([[undefined]]);

  rerender(<CascadePicker visible clear title="品牌" data={[{ value: 5 }]} chooseData={5} close={close} />);
  fireEvent.press(screen.getByText('清空'));
  expect(close).toHaveBeenLastCalledWith([]);
});
