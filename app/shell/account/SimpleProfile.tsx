import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { MainParams } from '../main/routes';
import { PersonScreen } from './PersonScreen';

/** The profile of a member of the property's staff, whose data the previous screen passes on. */
export default function SimpleProfile({ route }: NativeStackScreenProps<MainParams, 'SimpleProfile'>) {
  return <PersonScreen {...route.params?.profile} />;
}
