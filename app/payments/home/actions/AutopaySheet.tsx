import { firebase } from '@core/services/firebase';
import { navigation } from '@core/services/navigation';
import { autoFlows } from '@/vocabulary/appConstants';
import { useQuestion } from '../../parts/useQuestion';
import { constructAllAutopays } from '../../rules/autopays';
import { usePaymentContext, usePaymentData, usePayments } from '../../state/usePaymentContext';
import { ActionSheet } from './ActionSheet';
import { LinkRow, RemoveButton, Row, RowLink } from './rows';

const toSkip = {
  title: 'Are you sure you wish to skip?',
  text: 'By choosing to skip you will be skipping your next auto payment. It will resume for following auto payments.',
  no: 'No',
};
const toCancelSkip = {
  title: 'Are you sure you wish to cancel skip?',
  text: 'By choosing to cancel skip you will not be skipping your next auto payment. ',
  no: 'No',
};
const toRemove = {
  title: 'Are you sure you wish to remove?',
  text: 'No future payments will be created automatically',
};

type Props = { isVisible: boolean; onClose: () => void };

/** Lists the autopays, which can be skipped or cancelled. */
export function AutopaySheet({ isVisible, onClose }: Props) {
  const autopays = usePayments(({ autopays }) => autopays);
  const { skipAutopay, cancelSkipAutopay, cancelAutopay } = usePaymentContext();
  const [ask, question] = useQuestion();
  const list = usePaymentData('autopays');
  const config = usePaymentData('autopayConfig'); // without it nothing could be skipped or removed
  const { allowSkip, allowCancel } = config.data ?? {};
  // There is at most one autopay of the full balance. Others can be added only where the property allows both kinds.
  const canCreate = !autopays.data?.variableAutopays?.length || autopays.autoFlow === autoFlows.BOTH;

  function create() {
    onClose();
    firebase.logEvent('CREATE_AN_AUTO_PAYMENT_CLICKED');
    navigation.navigate('AutoPayment', { step: 0 });
  }

  return (
    <>
      <ActionSheet<unknown>
        title="Manage Auto Payments"
        isVisible={isVisible}
        onClose={onClose}
        answer={config.data ? list : config}
        failure="Your auto payments could not be loaded."
      >
        {() => [
          ...constructAllAutopays(autopays).map(({ id, autopayType, skipped, paymentMethod, ...autopay }) => {
            const details = [autopay.frequency, autopay.total]; // several may be paid on the same day
            const subject = [paymentMethod, ...details].join('\n');
            return (
              <Row key={`${autopayType}${id}`} title={paymentMethod} details={details}>
                {allowSkip &&
                  (skipped ? (
                    <RowLink
                      text="cancel skip"
                      label={`cancel skip of ${paymentMethod}`}
                      onPress={() =>
                        ask({
                          ...toCancelSkip,
                          subject,
                          onYes: () => void cancelSkipAutopay(id, autopayType),
                        })
                      }
                    />
                  ) : (
                    <RowLink
                      text="skip"
                      label={`skip ${paymentMethod}`}
                      onPress={() =>
                        ask({ ...toSkip, subject, onYes: () => void skipAutopay(id, autopayType) })
                      }
                    />
                  ))}
                {allowCancel && (
                  <RemoveButton
                    label={`Remove ${paymentMethod}`}
                    onPress={() =>
                      ask({ ...toRemove, subject, onYes: () => void cancelAutopay(id, autopayType) })
                    }
                  />
                )}
              </Row>
            );
          }),
          canCreate && <LinkRow key="create" text="Create an Auto Payment" onPress={create} />,
        ]}
      </ActionSheet>
      {question}
    </>
  );
}
