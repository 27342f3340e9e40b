import type { LoginProvider } from '../api/types';
import { string } from './string';

// Texts shown to residents in messages, dialogs and failures. Odd spaces in them are intended.

/** The text of a program error, such as a `TypeError`, is only for engineers. Residents see a general one. */
export function errorMessage(failure: unknown): string {
  const { name, message } = failure instanceof Error ? failure : { name: 'Error', message: failure ?? '' };
  return name !== 'Error' || typeof message === 'object' ? 'Something went wrong' : String(message);
}
/** "Error: " and the message for a failure; a plain text stays as it is. */
export const errorText = (failure: unknown): string =>
  (failure instanceof Error ? 'Error: ' : '') + errorMessage(failure);

export const withError = (text: string) => (failure: unknown) => text + errorText(failure);
export const withErrorMessage = (text: string) => (failure: unknown) => text + errorMessage(failure);

const deviceUnable = (action: string) => (deviceName?: string | null) =>
  deviceName ? `${deviceName} - unable to ${action}!` : `Unable to ${action}!`;

export const messages = {
  // Sign-in and account
  failedToLogin: withErrorMessage('Failed to login. '),
  failedToLogAs: (failure: unknown) =>
    (failure as { statusCode?: number } | undefined)?.statusCode === 403
      ? 'Account has been deactivated.'
      : `Failed to login with the next linked account. ${errorText(failure)}`,
  failedToConnect: (provider: LoginProvider) =>
    `Failed to connect to ${string.capitalizeFirstLetter(provider)}`,
  failedToResetPass: withError('Failed to reset password. '),
  failedToRenewToken: 'Failed to reauthenticate',
  genericErrorMsg: withError('Something went wrong. '),
  failedToUpdateProfile: withError('Unable to update profile. '),
  sendEmailConfirmation: 'Activation email sent!',
  sendEmailError: withError('Unable to send activation email. '),

  // Users, units and properties
  failedToAddUser: withError('Unable to add user. '),
  failedToRemoveUsers: withError('Unable to remove users. '),
  failedToGetUsers: withError('Unable to retrieve users. '),
  failedToAddUnit: withError('Unable to add unit. '),
  failedToDeleteUnit: withError('Unable to remove unit. '),
  failedToGetUnits: withError('Unable to retrieve units. '),
  failedToGetProperties: withError('Unable to retrieve properties. '),

  // Hub and devices
  hubFirmwareUpgradeSuccess: 'Hub upgrade command sent successfully',
  hubCommandError: 'Unable to send hub command',
  hubAddError: 'Adding hub failed',
  messageHubAddError: withError('Failed to add hub .'),
  failedToRemoveHub: withError('Unable to remove hub. '),
  failedToConnectDevice: "Couldn't connect device",
  failedToRunTest: 'Failed to run test',
  failedToFetchDevices: withError('Failed to retrieve supported devices. '),
  failedToGetDevices: withError('Unable to retrieve devices. '),
  failedToDeleteDevice: 'Unable to delete device',
  failedToExcludeDevice: 'Unable to exclude device',
  failedToUpdateDeviceName: withError('Unable to update device name. '),
  failedToFetchSummary: withError('Failed to retrieve summary info. '),

  // Device controls
  failedToChangeThermMode: deviceUnable('change mode'),
  failedToChangeThermFanMode: deviceUnable('change fan mode'),
  failedToChangeThermSetpoints: deviceUnable('change setpoints'),
  failedToLockDoor: deviceUnable('lock'),
  failedToUnlockDoor: deviceUnable('unlock'),
  failedToTurnOnSwitch: deviceUnable('turn on'),
  failedToTurnOffSwitch: deviceUnable('turn off'),

  // Lock codes and Wi-Fi
  failedToCreateCode: withError('Unable to create code. '),
  failedToEditCode: withError('Unable to edit code. '),
  failedToExtendCode: withError('Unable to extend code. '),
  failedToDeleteCode: withError('Unable to delete code. '),
  failedToSyncCodes: withError('Unable to re-sync lock codes. '),
  failedToGetLockCodes: withError('Unable to retrieve lock codes. '),
  failedToScanWifi: withError('Unable to scan Wi-Fi networks. '),
  failedToSetupWifi: withError('Unable to connect to Wi-Fi network. '),
  failedToForgetWifi: withError('Unable to forget Wi-Fi network. '),

  // Server communication and input
  genericTimedOutMessage: 'Communication with server timed out',
  noSocketChannelFound: 'No channel found',
  userInputError: 'Invalid input',
} as const;
