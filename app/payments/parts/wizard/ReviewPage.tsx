import type { ComponentProps, ReactNode } from 'react';
import type { PaymentMethod } from '@core/api/types';
import { Line } from '@/components/cards/Line';
import { useAppSelector } from '@/store/hooks';
import { propertyInfoSelector } from '@/store/propertyInfo/selectors';
import { appStyles } from '@/theme';
import { PaymentConfirmation } from './PaymentConfirmation';
import { PaymentDetailsList } from '../PaymentDetailsList';
import { PaymentTermsAndConditions } from './PaymentTermsAndConditions';
import { type HeaderRight, ScrollViewWithAnimatedHeader } from '../ScrollViewWithAnimatedHeader';

type Props = {
  headerRight: HeaderRight;
  onBack: () => void;
  /** The text to agree to, and the button. */
  confirmation: ComponentProps<typeof PaymentConfirmation>;
  method: PaymentMethod;
  /** The sections that differ between the wizards. */
  children: ReactNode;
};

/** The last page of both wizards, with the confirm button at the top and at the bottom. */
export function ReviewPage({ headerRight, onBack, confirmation, method, children }: Props) {
  const { propertyName = '' } = useAppSelector(propertyInfoSelector.getPropertyBasicInfo);
  return (
    <ScrollViewWithAnimatedHeader onBackPress={onBack} headerRight={headerRight}>
      <PaymentConfirmation {...confirmation} />
      <Line style={line} />
      {children}
      <PaymentDetailsList
        headerTitle="Payment Recipient"
        data={[{ name: 'Property Name', value: propertyName }]}
      />
      <Line style={line} />
      <PaymentConfirmation {...confirmation} />
      <PaymentTermsAndConditions selectedMethod={method} />
    </ScrollViewWithAnimatedHeader>
  );
}

const line = { marginVertical: appStyles.space.m } as const;
