import { View } from 'react-native';
import type { PaymentOptionFlags } from '@core/api/types';
import { appStyles } from '@/theme';
import { ExitButton } from '../../parts/ExitButton';
import { LightButton } from '../../parts/LightButton';
import { ScrollViewWithAnimatedHeader } from '../../parts/ScrollViewWithAnimatedHeader';
import { BalanceCheckNote } from './BalanceCheckNote';
import { CheckScanAd } from './check/CheckScanAd';
import { WayCard } from './WayCard';

type Props = {
  paymentOptions: PaymentOptionFlags;
  isOpening: boolean;
  onLink: () => void;
  onTakePhoto: () => void;
  onTypeIn: () => void;
  onBack: () => void;
};

/** The ways to add a bank account, easiest first. */
export const Ways = ({ paymentOptions, isOpening, onLink, onTakePhoto, onTypeIn, onBack }: Props) => (
  <ScrollViewWithAnimatedHeader title="Bank Account" onBackPress={onBack}>
    <View style={list}>
      {paymentOptions.plaid && (
        <WayCard
          icon="link"
          title="Link Your Bank"
          text="Sign in to your bank with Plaid and choose an account."
          isLoading={isOpening}
          onPress={onLink}
        />
      )}
      {paymentOptions.captureCheck && <CheckScanAd onPress={onTakePhoto} />}
      <LightButton text="Manually Enter Bank Information" icon="create-outline" onPress={onTypeIn} />
    </View>
    <ExitButton />
    {paymentOptions.plaidBalanceChecks && <BalanceCheckNote />}
  </ScrollViewWithAnimatedHeader>
);

const list = { flexGrow: 1, gap: appStyles.space.m } as const;
