import { useState } from 'react';
import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ChecklistStatus, Id } from '@core/api/types';
import { createHasFailedSelector } from '@core/store/status';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TryAgainButton } from '@/components/loading/TryAgain';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { useServerAction } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { mimoAction } from '../state/info/actions';
import { acceptTerms } from '../state/info/workers';
import { useFreshChecklistInfo } from '../parts/useFreshChecklistInfo';
import type { ChecklistParams } from '../routes';
import { useDueDate } from '../parts/useDueDate';
import { Steps } from './Steps';
import { TermsCondition } from './TermsCondition';

const buttonTexts: Partial<Record<ChecklistStatus, string>> = {
  'Not Started': 'Launch Checklist',
  'In Progress': 'Return to Checklist',
  Completed: 'Move-in Checklist Completed',
};

const hasFailedToFetch = createHasFailedSelector('CHECKLIST_INFO');

/** The first time, the terms have to be accepted before the rooms open. */
export function ChecklistInstructions({
  navigation,
}: NativeStackScreenProps<ChecklistParams, 'ChecklistInstructions'>) {
  const { dispatch, run } = useAppStore();
  const hasFailed = useAppSelector(hasFailedToFetch);
  const checklistInfo = useFreshChecklistInfo();
  const { id, checklistStatus, tcSignOff } = checklistInfo ?? {};
  const { settings, isFetching, calculatedDueDate } = useDueDate(checklistInfo);

  const [areTermsOpen, setTermsOpen] = useState(false);
  const openRooms = () => navigation.navigate('ListRooms');
  const [agree, isAgreeing] = useServerAction((checklistId: Id) => run(acceptTerms, checklistId), {
    onDone: (areAccepted) => areAccepted && openRooms(),
  });
  function start() {
    const hasTerms = !!settings?.fileContent || !!settings?.disclosure;
    if (hasTerms && tcSignOff !== 'Yes') setTermsOpen(true);
    else openRooms();
  }

  function renderButton() {
    const text = checklistStatus && buttonTexts[checklistStatus];
    if (text && id) {
      const isDone = checklistStatus === 'Completed';
      return (
        <SolidButton text={text} disabled={isDone} isLoading={isFetching || isAgreeing} onPress={start} />
      );
    }
    if (hasFailed) return <TryAgainButton onRetry={() => dispatch(mimoAction.fetchChecklistInfo())} />;
    if (!checklistInfo) return <SolidButton text="Loading" isLoading />;
    return (
      !checklistStatus && (
        <Text style={styles.help}>
          Your checklist is not ready yet. Please contact your property manager.
        </Text>
      )
    );
  }

  return (
    <ScreenWithStickyButton tabIndex={0} renderButtons={renderButton}>
      <View style={styles.body}>
        {!!checklistStatus && (
          <View style={styles.status}>
            <Text style={styles.text}>
              Checklist: <Text style={styles.strong}>{checklistStatus}</Text>
            </Text>
            <Text style={styles.text}>Due {!isFetching && calculatedDueDate}</Text>
          </View>
        )}
        <Text role="heading" style={styles.title}>
          Welcome to your new home!
        </Text>
        <Text style={styles.text}>
          Check out the details below on how to complete your
          <Text style={styles.strong}> Move-In Checklist.</Text>
        </Text>
        <Steps />
      </View>
      {!!id && (
        <TermsCondition
          show={areTermsOpen}
          disclosureText={settings?.disclosure}
          termsUrl={settings?.fileContent}
          onClose={() => setTermsOpen(false)}
          onAgree={() => agree(id)}
        />
      )}
    </ScreenWithStickyButton>
  );
}

const { space, text } = appStyles;
const styles = createThemedStyles({
  body: { gap: space.m, paddingHorizontal: appStyles.edge, paddingVertical: space.l },
  status: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: space.s },
  title: { ...text.dialogTitle, ...text.strong, marginTop: space.m },
  text: text.body,
  help: { ...text.body, textAlign: 'center', paddingHorizontal: appStyles.edge },
  strong: text.strong,
});
