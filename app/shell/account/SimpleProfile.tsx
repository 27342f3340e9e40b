import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { MainParams } from '../main/routes';
import { PersonScreen } from './PersonScreen';

/** A person whom the screen before knows already: one of the property's staff. */
export default function SimpleProfile({ route }: NativeStackScreenProps<MainParams, 'SimpleProfile'>) {
  return <PersonScreen {...route.params?.profile} />;
}
