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
  /** What the resident agrees to, with the button that does it. */
  confirmation: ComponentProps<typeof PaymentConfirmation>;
  method: PaymentMethod;
  /** The details. */
  children: ReactNode;
};

/** All that was chosen once more, and above and below it the button that makes it real. */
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
