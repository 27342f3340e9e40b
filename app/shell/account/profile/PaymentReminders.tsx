import { useState } from 'react';
import type { PaymentReminder } from '@core/api/types';
import { CustomizedList } from '@/components/CustomizedList';
import { customizedListItemTypes, type ListItemRecord } from '@/components/CustomizedListItem';
import { UnderlinedTextButton } from '@/components/UnderlinedTextButton';
import { reminderFrequencyMap } from './reminderFrequencyMap';
import { ReminderStatus } from './ReminderStatus';

type Props = {
  paymentReminder: PaymentReminder;
  isUpdating: boolean;
  updatePaymentReminder: (reminder: PaymentReminder) => void;
};

const noReminder =
  'You do not currently have an active Payment Reminder. Use the Edit button at the top-right of the screen to schedule a reminder for payments due that can be sent to an email and/or phone number of your choosing.';

export function PaymentReminders({ paymentReminder, isUpdating, updatePaymentReminder }: Props) {
  const [isStatusVisible, setStatusVisible] = useState(false);
  const { email, mobile, remindersEnabled } = paymentReminder;
  const label = 'Sending Status';
  return (
    <>
      <CustomizedList
        data={[
          {
            text: label,
            renderText:
              remindersEnabled || email || mobile
                ? () => <UnderlinedTextButton text={label} onPress={() => setStatusVisible(true)} />
                : undefined,
            value: remindersEnabled ? 'sending' : 'not sending',
          },
          ...(remindersEnabled
            ? getDetails(paymentReminder)
            : [{ type: customizedListItemTypes.MULTI_LINE, description: noReminder }]),
        ]}
      />
      <ReminderStatus
        isVisible={isStatusVisible}
        remindersEnabled={!!remindersEnabled}
        isUpdating={isUpdating}
        onStatusChange={(enabled) => updatePaymentReminder({ ...paymentReminder, remindersEnabled: enabled })}
        onDismiss={() => setStatusVisible(false)}
      />
    </>
  );
}

function getDetails(reminder: PaymentReminder): ListItemRecord[] {
  const { email, altEmail, mobile, altMobile, frequency, dateToSend } = reminder;
  const receivers = [
    { text: 'Email', value: email },
    { text: 'Email 2', value: altEmail },
    { text: 'Phone', value: mobile },
    { text: 'Phone 2', value: altMobile },
  ];
  return [
    ...receivers.flatMap(({ text, value }) => (value ? [{ text, value }] : [])),
    { text: 'Frequency', value: frequency ? reminderFrequencyMap[frequency] : undefined },
    { text: 'Delivery Start Date', value: dateToSend ?? undefined },
  ];
}
