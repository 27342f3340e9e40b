import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PaymentReminder } from '@core/api/types';
import { pickPhoto } from '@core/platform/photoPicker';
import { answerDialog, useDialog } from '@core/views/overlays/dialogs';
import { getTomorrow } from './form';
import { ProfileEditor } from './ProfileEditor';

jest.mock('@core/platform/photoPicker');
const photo = { uri: 'file:///me.jpg', name: 'me.jpg', type: 'image/jpeg' };

const Stack = createNativeStackNavigator();
const user = { bio: 'Bakes.', userLogin: 'ada', email: 'ada@example.com', phoneNumber: '5125550101' };
const stored: PaymentReminder = {
  email: 'ada@example.com',
  mobile: '5125550101',
  frequency: 'M',
  dateToSend: '2021-03-01',
  remindersEnabled: true,
};

const profile = {
  user_metadata: { bio: user.bio },
  login: user.userLogin,
  email: user.email,
  phone_number: user.phoneNumber,
};
const answer = <Data,>(data: Data, isKnown = true) => ({
  data: isKnown ? data : undefined,
  hasFailed: false,
  refetch: jest.fn(),
});

async function openEditor(paymentReminder: PaymentReminder = stored, known = { user: true, reminder: true }) {
  const sent = {
    updateUserInfo: jest.fn(),
    updatePaymentReminder: jest.fn(async () => true),
    showMessage: jest.fn(),
  };
  const view = (reminder: PaymentReminder) => (
    <NavigationContainer initialState={{ routes: [{ name: 'Profile' }, { name: 'ProfileEditor' }] }}>
      <Stack.Navigator>
        <Stack.Screen name="Profile">{() => null}</Stack.Screen>
        <Stack.Screen name="ProfileEditor">
          {() => (
            <ProfileEditor
              profile={answer(profile, known.user)}
              reminder={answer(reminder, known.reminder)}
              {...sent}
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
  await render(view(paymentReminder));
  return { ...sent, replaceReminder: (reminder: PaymentReminder) => screen.rerender(view(reminder)) };
}

const field = (label: string) => screen.getAllByLabelText(label).at(-1)!;

const done = () => fireEvent.press(screen.getByLabelText('Done'));

test('a newer record fills the fields that the resident left alone, and leaves the new picture', async () => {
  jest.mocked(pickPhoto).mockResolvedValue(photo);
  const { result: dialog } = await renderHook(useDialog);
  const { updatePaymentReminder, updateUserInfo, replaceReminder } = await openEditor();
  await fireEvent.press(screen.getByLabelText('Change picture'));
  await act(async () => answerDialog(dialog.current!, dialog.current!.choices[0]));
  await fireEvent.changeText(field('Email'), 'new@example.com');
  await replaceReminder({ ...stored, email: 'late@example.com', mobile: '5125550199', frequency: 'Q' });
  await done();
  await waitFor(() => expect(updateUserInfo).toHaveBeenCalledWith({ image: photo }));
  expect(updatePaymentReminder).toHaveBeenCalledWith({
    email: 'new@example.com',
    altEmail: '',
    mobile: '(512) 555-0199',
    altMobile: undefined,
    frequency: 'Q',
    dateToSend: '2021-03-01',
    remindersEnabled: true,
  });
});

test('a resident who never set up a reminder can save the rest', async () => {
  const { updatePaymentReminder, updateUserInfo } = await openEditor({});
  await fireEvent.changeText(field('Bio'), 'Bakes on Sundays.');
  await done();
  await waitFor(() => expect(updateUserInfo).toHaveBeenCalledWith({ bio: 'Bakes on Sundays.' }));
  expect(updatePaymentReminder).not.toHaveBeenCalled();
});

test('a reminder without a start date starts tomorrow, although nothing was edited', async () => {
  const { updatePaymentReminder } = await openEditor({ ...stored, dateToSend: undefined });
  await done();
  await waitFor(() => expect(updatePaymentReminder).toHaveBeenCalledTimes(1));
  const complete = { dateToSend: getTomorrow(), remindersEnabled: true };
  expect(updatePaymentReminder).toHaveBeenCalledWith(expect.objectContaining(complete));
});

test.each<[string, PaymentReminder, [string, string], Partial<PaymentReminder>]>([
  [
    'without its address it is off, and the second one goes too',
    { ...stored, mobile: undefined, altEmail: 'home@example.com' },
    ['Email', ''],
    { email: '', altEmail: undefined, remindersEnabled: false },
  ],
  [
    'one that was switched off is on again',
    { ...stored, remindersEnabled: false },
    ['Mobile Number', '(512) 555-0199'],
    { mobile: '(512) 555-0199', remindersEnabled: true },
  ],
  [
    'it waits for a frequency',
    { ...stored, frequency: undefined },
    ['Email', ' new@example.com '],
    { email: 'new@example.com', frequency: undefined, remindersEnabled: false },
  ],
])('a changed reminder: %s', async (_, reminder, [label, text], sent) => {
  const { updatePaymentReminder } = await openEditor(reminder);
  await fireEvent.changeText(field(label), text);
  await done();
  await waitFor(() => expect(updatePaymentReminder).toHaveBeenCalledWith(expect.objectContaining(sent)));
});

test.each([
  ['profile', { user: false, reminder: true }, ['Login', 'Mobile Number'], ['updatePaymentReminder']],
  ['reminder', { user: true, reminder: false }, ['Mobile Number', 'Phone Number'], ['updateUserInfo']],
] as const)('a %s that never came is neither shown nor sent', async (_, known, [missing, there], sent) => {
  const { showMessage, ...updates } = await openEditor(known.user ? {} : stored, known);
  expect(screen.queryByLabelText(missing)).toBeNull();
  await fireEvent.changeText(field(there), '(512) 555-0177');
  await done();
  const called = () =>
    Object.entries(updates).flatMap(([name, f]) => ('mock' in f && f.mock.calls.length ? name : []));
  await waitFor(() => expect(called()).toEqual(sent));
  expect(showMessage).not.toHaveBeenCalled();
});

test('the same number is no second number, however it is written', async () => {
  const { showMessage, updateUserInfo } = await openEditor({ ...stored, altMobile: '+15125550102' });
  await fireEvent.changeText(field('Secondary Mobile Number'), '(512) 555-0101');
  await done();
  await waitFor(() => expect(showMessage).toHaveBeenCalledWith('Mobile Numbers should not be the same'));
  expect(updateUserInfo).not.toHaveBeenCalled();
});

test('the field for a second address comes on demand and goes when it is emptied', async () => {
  await openEditor();
  const second = () => screen.queryByLabelText('Secondary Email');
  expect(second()).toBeNull();
  await fireEvent.press(screen.getByLabelText('Add Secondary Email'));
  await fireEvent.changeText(field('Secondary Email'), 'h');
  expect(second()).toBeTruthy();
  await fireEvent.changeText(field('Secondary Email'), '');
  expect(second()).toBeNull();
});
