import { useState } from 'react';
import type { PaymentReminder } from '@core/api/types';
import { misc } from '@core/utils/misc';
import { CustomizedList } from '@/components/lists/CustomizedList';
import { customizedListItemTypes, type ListItemRecord } from '@/components/lists/CustomizedListItem';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { useAppDispatch } from '@/store/hooks';
import { paymentReminderAction } from '@/store/paymentReminder/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { detailRow } from './detailRow';
import { reminderFrequencyMap } from './reminderFrequencyMap';
import { ReminderStatus } from './ReminderStatus';

const noReminder =
  'You do not currently have an active Payment Reminder. Use the Edit button at the top-right of the screen to schedule a reminder for payments due that can be sent to an email and/or phone number of your choosing.';

export function PaymentReminders({ paymentReminder }: { paymentReminder: PaymentReminder }) {
  const dispatch = useAppDispatch();
  const [isStatusVisible, setStatusVisible] = useState(false);
  const { email, mobile, remindersEnabled } = paymentReminder;
  const canChange = remindersEnabled || email || mobile;
  const label = 'Sending Status';
  return (
    <>
      <CustomizedList
        data={[
          detailRow(
            canChange ? (
              <UnderlinedTextButton
                text={label}
                textStyle={styles.status}
                containerStyle={styles.statusButton}
                onPress={() => setStatusVisible(true)}
              />
            ) : (
              label
            ),
            remindersEnabled ? 'sending' : 'not sending',
          ),
          ...(remindersEnabled
            ? getDetails(paymentReminder)
            : [
                {
                  type: customizedListItemTypes.MULTI_LINE,
                  description: noReminder,
                  valueStyle: styles.notice,
                },
              ]),
        ]}
      />
      <ReminderStatus
        isVisible={isStatusVisible}
        remindersEnabled={!!remindersEnabled}
        onStatusChange={(enabled) =>
          dispatch(
            paymentReminderAction.updatePaymentReminder({ ...paymentReminder, remindersEnabled: enabled }),
          )
        }
        onDismiss={() => setStatusVisible(false)}
      />
    </>
  );
}

function getDetails(reminder: PaymentReminder): ListItemRecord[] {
  const { email, altEmail, mobile, altMobile, frequency, dateToSend } = reminder;
  const receivers = [
    ['Email', email],
    ['Email 2', altEmail],
    ['Phone', misc.formatPhoneNumber(mobile)],
    ['Phone 2', misc.formatPhoneNumber(altMobile)],
  ] as const;
  return [
    ...receivers.flatMap(([label, value]) => (value ? [detailRow(label, value)] : [])),
    detailRow('Frequency', frequency && reminderFrequencyMap[frequency]),
    detailRow('Delivery Start Date', dateToSend),
  ];
}

const { text } = appStyles;
const { color: _thatOfLinks, ...status } = text.rowTitle;
const styles = createThemedStyles({
  status,
  statusButton: { alignSelf: 'center' },
  notice: text.body,
});
