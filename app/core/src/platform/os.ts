import { Platform } from 'react-native';

export type PhoneOS = 'android' | 'ios';

/** The phone's operating system, for features that differ between the two. */
export const os: PhoneOS = Platform.OS === 'ios' ? 'ios' : 'android';
