import { act, fireEvent, render } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { pickPhoto, takePhoto } from '@/core/ports/photos';
import { openSheet, Sheet, UiHost } from '@/core/ui';
import { uploadPhoto } from '../src/core/pickers/photos/choosePhoto';

// Only devices make a part of a form from a file.
jest.mock('@/core/ports/filePart', () => ({
  filePart: async () => ({ name: 'a.jpg', value: new Blob(['a']) }),
}));
/** The files of the phone. */
const mockFiles = new Set<string>();
jest.mock('expo-file-system', () => {
  class Entry {
    size = 3;
    uri: string;
    constructor(path: string) {
      this.uri = path;
    }
    get exists() {
      return mockFiles.has(this.uri);
    }
    delete() {
      mockFiles.delete(this.uri);
    }
  }
  return { File: Entry, Directory: Entry, Paths: { cache: 'file:///cache' } };
});

const mockAsked = jest.fn();
const mockLarge = { uri: 'file:///cache/large.jpg', width: 3000, height: 4000 };
jest.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchImageLibraryAsync: async (options: object) => {
    await mockAsked(options);
    mockFiles.add(mockLarge.uri);
    return { assets: [mockLarge] };
  },
}));
jest.mock('expo-camera', () => {
  const { Component } = jest.requireActual('react');
  return {
    CameraView: class extends Component {
      componentDidMount() {
        this.props.onCameraReady();
      }
      async takePictureAsync() {
        mockFiles.add(mockLarge.uri);
        return mockLarge;
      }
      render() {
        return null;
      }
    },
  };
});
const mockMade: object[] = [];
const mockSaved = jest.fn(() => ({ uri: 'file:///cache/small.jpg' }));
jest.mock('expo-image-manipulator', () => {
  const work = {
    crop: (part: object) => mockMade.push(part) && work,
    resize: (size: object) => mockMade.push(size) && work,
    renderAsync: async () => ({
      saveAsync: async () => {
        const saved = mockSaved();
        mockFiles.add(saved.uri);
        return saved;
      },
    }),
  };
  return { SaveFormat: {}, ImageManipulator: { manipulate: () => work } };
});

beforeEach(() => {
  mockFiles.clear();
  mockMade.length = 0;
});

test('the system of an iPhone, which would cut a picture square, leaves it whole; what was made smaller stays alone', async () => {
  const iPhone = Platform.OS === 'ios';
  const kept = iPhone ? 'file:///cache/small.jpg' : mockLarge.uri;
  expect(await pickPhoto({ quality: 0.9 })).toMatchObject({ path: kept, size: 3 });
  expect(mockAsked).toHaveBeenCalledWith(expect.objectContaining({ allowsEditing: !iPhone }));
  expect(mockMade).toEqual(iPhone ? [{ height: 2400 }] : []);
  expect([...mockFiles]).toEqual([kept]);
});

test('the album of an iPhone opens beneath a sheet, which makes room until it is closed', async () => {
  const page = render(
    <SafeAreaProvider>
      <UiHost />
    </SafeAreaProvider>,
  );
  let choose = () => {};
  mockAsked.mockReturnValueOnce(new Promise<void>((done) => (choose = done)));
  act(() =>
    openSheet((close) => (
      <Sheet visible title="证件" onClose={close}>
        {null}
      </Sheet>
    )),
  );
  let picked: Promise<unknown> | undefined;
  await act(async () => {
    picked = pickPhoto();
  });
  const shown = Platform.OS === 'ios' ? 0 : 1;
  expect(page.queryAllByText('证件')).toHaveLength(shown);
  // Its pictures may take so long to arrive that the next album is open by then.
  let chooseAgain = () => {};
  mockAsked.mockReturnValueOnce(new Promise<void>((done) => (chooseAgain = done)));
  let next: Promise<unknown> | undefined;
  await act(async () => {
    next = pickPhoto();
    choose();
    await picked;
  });
  expect(page.queryAllByText('证件')).toHaveLength(shown);
  await act(async () => {
    chooseAgain();
    await next;
  });
  expect(page.queryAllByText('证件')).toHaveLength(1);
  page.unmount();
});

test('the camera opens within the client, and leaves nothing but the photo, until that is uploaded', async () => {
  const page = render(
    <SafeAreaProvider>
      <UiHost />
    </SafeAreaProvider>,
  );
  const portrait = () => takePhoto({ cut: { width: 300, height: 400 } });
  const open = async (press: string, take: () => Promise<unknown> = portrait) => {
    let taken: Promise<unknown> | undefined;
    await act(async () => {
      taken = take().catch(() => 'cancelled');
    });
    await act(async () => fireEvent.press(page.getByLabelText(press)));
    expect(page.queryByLabelText('拍照')).toBeNull();
    return taken;
  };
  expect(await open('拍照')).toMatchObject({ path: 'file:///cache/small.jpg' });
  expect(mockMade).toEqual([
    { originX: 0, originY: 0, width: 3000, height: 4000 },
    { width: 300, height: 400 },
  ]);
  expect([...mockFiles]).toEqual(['file:///cache/small.jpg']);
  expect(await open('关闭')).toBe('cancelled');

  globalThis.fetch = async () => new Response('{"code":0,"item":{"url":"/door.jpg"}}');
  const upload = () => uploadPhoto({ uploadType: 3 });
  expect(await open('拍照', upload)).toMatchObject({ url: '/door.jpg' });
  expect([...mockFiles]).toEqual([]);

  // Who closes the camera knows why there is no photo.
  await open('关闭', upload);
  expect(page.queryByText(/存储空间/)).toBeNull();
  mockSaved.mockImplementationOnce(() => {
    throw new Error('No space left on device');
  });
  jest.useFakeTimers();
  await open('拍照', upload);
  jest.useRealTimers();
  expect(page.queryByText(/存储空间/)).toBeTruthy();
  expect([...mockFiles]).toEqual([]);
});
