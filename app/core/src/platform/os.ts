import { Platform } from 'react-native';

export type PhoneOS = 'android' | 'ios';

/** The phone's operating system, for what differs between the two in what a resident is offered. */
export const os: PhoneOS = Platform.OS === 'ios' ? 'ios' : 'android';
