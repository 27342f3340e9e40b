import type { PaymentMethod } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { useQuestion } from '../../parts/useQuestion';
import { getMethodTitle } from '../../rules/methods';
import { usePaymentContext, usePaymentData } from '../../state/usePaymentContext';
import { ActionSheet } from './ActionSheet';
import { LinkRow, RemoveButton, Row, RowLink } from './rows';

const LONGEST_NAME = 25;
const shortened = (name = '') => (name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name);

/** "Harbor Bank 4821": long names are shortened in front of the digits. */
export const getAccountName = (method: PaymentMethod): string =>
  getMethodTitle('bankName' in method ? { ...method, bankName: shortened(method.bankName) } : method);

const toRemove = {
  title: 'Are you sure you wish to remove?',
  text: 'Accounts tied to an auto payment cannot be deleted',
};

type Props = { isVisible: boolean; onClose: () => void; canCreate: boolean };

/** The saved payment methods. */
export function MethodsSheet({ isVisible, onClose, canCreate }: Props) {
  const { deletePaymentMethod } = usePaymentContext();
  const [ask, question] = useQuestion();
  return (
    <>
      <ActionSheet
        title="Manage Payment Methods"
        isVisible={isVisible}
        onClose={onClose}
        answer={usePaymentData('paymentMethods')}
        failure="Your payment methods could not be loaded."
      >
        {(methods) => [
          ...methods.map((method) => {
            const name = getAccountName(method);
            return (
              <Row key={`${method.__typename}${method.id}`} title={name}>
                <RowLink
                  text="view"
                  label={`view ${name}`}
                  onPress={() => {
                    onClose();
                    navigation.navigate('PaymentMethodDetails', { methodId: method.id });
                  }}
                />
                <RemoveButton
                  label={`Remove ${name}`}
                  onPress={() =>
                    ask({ ...toRemove, subject: name, onYes: () => void deletePaymentMethod(method) })
                  }
                />
              </Row>
            );
          }),
          canCreate && (
            <LinkRow
              key="create"
              text="Create a Payment Method"
              onPress={() => {
                onClose();
                navigation.navigate('CreatePaymentMethod');
              }}
            />
          ),
        ]}
      </ActionSheet>
      {question}
    </>
  );
}
