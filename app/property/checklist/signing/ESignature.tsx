import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useFocusEffect } from '@react-navigation/native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { CheckBox } from '@/components/fields/CheckBox';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppDispatch } from '@/store/hooks';
import { handInAction } from '../state/handIn/actions';
import { SavedChecklist } from '../parts/SavedChecklist';
import { Acknowledgement } from './Acknowledgement';
import { SignatureBox } from './SignatureBox';

/** The signature stays when sending it fails, so that the resident can submit it again. */
export default function ESignature() {
  const dispatch = useAppDispatch();
  const [isAcknowledged, setAcknowledged] = useState(false);
  const [signature, setSignature] = useState('');
  const body = useRef<ScrollView>(null);

  function acknowledge(isNow: boolean) {
    setAcknowledged(isNow);
    setSignature('');
  }
  useFocusEffect(useCallback(() => () => acknowledge(false), [])); // coming back to the screen starts over

  useEffect(() => {
    if (isAcknowledged) body.current?.scrollToEnd({ animated: false }); // the signature box would cover the checkbox that was just ticked
  }, [isAcknowledged]);

  return (
    <SavedChecklist>
      {({ checklistId }) => (
        <ScreenWithStickyButton
          scrollView={body}
          renderButtons={() => (
            <>
              {isAcknowledged && <SignatureBox hasSignature={!!signature} onChange={setSignature} />}
              <SolidButton
                small
                text="Submit"
                disabled={!signature}
                onPress={() => dispatch(handInAction.signChecklist(checklistId, signature))}
              />
            </>
          )}
        >
          <Acknowledgement>
            <CheckBox
              isCheckboxSquare
              title="I have read and understand"
              checked={isAcknowledged}
              onPress={() => acknowledge(!isAcknowledged)}
            />
          </Acknowledgement>
        </ScreenWithStickyButton>
      )}
    </SavedChecklist>
  );
}
