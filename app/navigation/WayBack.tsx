import { useContext } from 'react';
import { HeaderShownContext } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { BackButton } from '@/components/buttons/BackButton';

/** For a view that may take the place of any screen: the way back, where no header has one. */
export function WayBack() {
  const hasHeader = useContext(HeaderShownContext);
  const { type, index } = useNavigation().getState() ?? {};
  return !hasHeader && type === 'stack' && !!index && <BackButton />;
}
