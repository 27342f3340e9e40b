import { act, renderHook } from '@testing-library/react-native';
import { pickPhoto } from '../platform/photoPicker';
import { hideToast, useToast } from '../services/showToast';
import { answerDialog, useDialog } from '../views/overlays/dialogs';
import { useImagePickerWithActionSheet } from './useImagePicker';

jest.mock('../platform/photoPicker');
const pick = jest.mocked(pickPhoto);
const photo = { uri: 'file:///pet.jpg', name: 'pet.jpg', type: 'image/jpeg' };

test.each([
  ['Take a photo', async () => photo, 'camera', [[photo]], undefined],
  ['Select from library', async () => photo, 'library', [[photo]], undefined],
  ['Select from library', async () => undefined, 'library', [], undefined],
  [
    'Select from library',
    () => Promise.reject(new Error('no signal')),
    'library',
    [],
    'The photo could not be loaded. Please try again.',
  ],
  ['Cancel', async () => photo, undefined, [], undefined],
])('%s', async (choice, answer, source, handedOver, told) => {
  pick.mockReset().mockImplementation(answer);
  const onPick = jest.fn();
  const { result } = renderHook(() => useImagePickerWithActionSheet({ base64: true }));
  const dialog = renderHook(useDialog).result;
  const toast = renderHook(useToast).result;
  act(() => result.current.pickImage(onPick));
  await act(async () => {
    const { current } = dialog;
    const chosen = current?.choices.find(({ text }) => text === choice);
    if (current) answerDialog(current, chosen);
  });
  expect(pick.mock.calls.map(([from]) => from)).toEqual(source ? [source] : []);
  expect(onPick.mock.calls).toEqual(handedOver);
  expect(toast.current?.text).toBe(told);
  act(() => toast.current && hideToast(toast.current));
});
