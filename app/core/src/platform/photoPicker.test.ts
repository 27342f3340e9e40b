import { act, renderHook } from '@testing-library/react-native';
import * as picker from 'expo-image-picker';
import { useCover } from '../services/coverWhile';
import { pickedFiles } from './pickedFiles';
import { pickPhoto } from './photoPicker';

/** Every file of the phone, with its content. */
const mockFiles = new Map<string, string>();

jest.mock('expo-file-system', () => {
  const join = (...parts: (string | { uri: string })[]) =>
    parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
  class File {
    uri: string;
    constructor(...parts: (string | { uri: string })[]) {
      this.uri = join(...parts);
    }
    get name() {
      return this.uri.replace(/.*\//, '');
    }
    get exists() {
      return mockFiles.has(this.uri);
    }
    async base64() {
      const content = mockFiles.get(this.uri);
      if (content === undefined) throw new Error('There is no such file');
      return content;
    }
    async move(folder: Directory) {
      const content = await this.base64();
      mockFiles.delete(this.uri);
      this.uri = join(folder, this.name);
      mockFiles.set(this.uri, content);
    }
    delete() {
      mockFiles.delete(this.uri);
    }
  }
  class Directory {
    uri: string;
    constructor(...parts: (string | { uri: string })[]) {
      this.uri = join(...parts);
    }
    create = () => undefined;
    list = () => [...mockFiles.keys()].filter((uri) => uri.startsWith(this.uri)).map((uri) => new File(uri));
    get exists() {
      return this.list().length > 0;
    }
    delete = () => this.list().forEach((file) => file.delete());
  }
  return { File, Directory, Paths: { document: 'app-1/documents', cache: 'app-1/cache' } };
});

const photo = {
  uri: 'app-1/cache/ImagePicker/camera.jpg',
  width: 4000,
  height: 3000,
  fileName: 'Damage.HEIC',
};
let mockMade = 0;
const mockResize = jest.fn();
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: {
    manipulate: () => ({
      resize: mockResize,
      renderAsync: async () => ({
        async saveAsync() {
          const uri = `app-1/cache/ImageManipulator/${++mockMade}.jpg`;
          mockFiles.set(uri, 'smaller');
          return { uri, base64: 'smaller' };
        },
      }),
    }),
  },
}));

jest.mock('expo-image-picker');
const launch = jest.mocked(picker.launchCameraAsync);
const recover = jest.mocked(picker.getPendingResultAsync);
const taken = { canceled: false as const, assets: [photo] };

beforeEach(() => {
  mockFiles.clear();
  mockFiles.set(photo.uri, 'large');
  jest.mocked(picker.requestCameraPermissionsAsync).mockResolvedValue({ granted: true } as never);
  recover.mockResolvedValue(null);
  launch.mockReset().mockResolvedValue(taken);
});

test('the phone lets residents cut a picture of someone, and nothing off other photos', async () => {
  await pickPhoto('camera', { isSquare: true });
  await pickPhoto('camera');
  expect(launch.mock.calls.map(([options]) => !!options?.allowsEditing)).toEqual([true, false]);
});

test('of a check’s photo enough is left to read its numbers', async () => {
  await pickPhoto('camera', { isForReading: true });
  const [{ width }] = mockResize.mock.lastCall;
  expect(width).toBeGreaterThanOrEqual(1600);
});

test('a photo is left in one place only, and goes with the others at the sign-out', async () => {
  const { uri, name } = (await pickPhoto('camera')) ?? {};
  expect(name).toBe('Damage.jpg');
  expect([...mockFiles]).toEqual([[uri, 'smaller']]);
  await pickedFiles.keepOnly([]);
  expect(mockFiles.size).toBe(0);
});

test('what an update of the app has moved is found by its name, and the rest goes', async () => {
  const { uri = '' } = (await pickPhoto('camera')) ?? {};
  await pickPhoto('camera');
  const found = await pickedFiles.find(uri.replace('app-1', 'app-0'));
  expect(found).toEqual({ uri, base64: 'smaller' });
  await pickedFiles.keepOnly([uri.replace('app-1', 'app-0')]);
  expect([...mockFiles.keys()]).toEqual([uri]);
  expect(await pickedFiles.find('app-0/lost.jpg')).toBeUndefined();
});

test('a photo that was taken when Android ended the app needn’t be taken again', async () => {
  recover.mockResolvedValueOnce(taken);
  expect(await pickPhoto('camera')).toBeDefined();
  expect(launch).not.toHaveBeenCalled();
  recover.mockRejectedValueOnce(new Error('The file is gone'));
  await pickPhoto('camera');
  expect(launch).toHaveBeenCalledTimes(1);
});

test('nothing can be pressed until the phone has downloaded the photo, and that wait can be left', async () => {
  const download = jest.mocked(picker.launchImageLibraryAsync);
  const cover = renderHook(useCover).result;
  let arrive = () => {};
  const start = () => {
    download.mockReturnValueOnce(new Promise((resolve) => (arrive = () => resolve(taken))));
    return act(async () => ({ picked: pickPhoto('library') }));
  };
  const { picked: left } = await start();
  const late = arrive;
  await act(async () => cover.current?.leave?.());
  expect(await left).toBeUndefined();
  expect(cover.current).toBeUndefined();

  const { picked } = await start();
  await act(async () => late());
  expect(cover.current).toBeDefined();
  await act(async () => arrive());
  expect(await picked).toBeDefined();
  expect(cover.current).toBeUndefined();
});
