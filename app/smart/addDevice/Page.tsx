import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { BackButton } from '@/components/buttons/BackButton';
import { ScreenWithButtons } from '@/components/screens/ScreenWithButtons';
import { appStyles } from '@/theme';

type Props = ComponentProps<typeof ScreenWithButtons> & {
  /** Without it the page has no back button. */
  onBack?: () => void;
};

export const Page = ({ onBack, ...props }: Props) => (
  <View style={fill}>
    {onBack && <BackButton color={appStyles.theme.getPrimaryText()} onPress={onBack} />}
    <ScreenWithButtons backgroundColor="transparent" {...props} />
  </View>
);

const fill = { flex: 1 };
