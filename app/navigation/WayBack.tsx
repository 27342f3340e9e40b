import { useContext } from 'react';
import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { BackButton } from '@/components/buttons/BackButton';

/** A back button for views that can replace any screen. It is left out if the header has one. */
export function WayBack() {
  const hasHeader = useContext(HeaderShownContext);
  const { type, index } = useNavigation().getState() ?? {};
  return !hasHeader && type === 'stack' && !!index && <BackButton />;
}
