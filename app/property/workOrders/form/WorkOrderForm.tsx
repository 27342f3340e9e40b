import { useState } from 'react';
import { Text, View } from 'react-native';
import type { WorkOrderOptions } from '@core/api/types';
import { useOnMount } from '@core/hooks/useOnMount';
import type { PickedFile } from '@core/platform/pickedFile';
import { tracker } from '@core/services/tracker';
import { string } from '@core/utils/string';
import { SolidButton } from '@/components/buttons/SolidButton';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { ScreenWithStickyButton } from '@/components/screens/ScreenWithStickyButton';
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/hooks';
import { type ServerData, useServerAction } from '@/store/hooks/server';
import { messageAction } from '@/store/message/actions';
import { fieldOf, textsAction } from '@/store/texts/actions';
import { textsSelector } from '@/store/texts/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { testIds } from '@/vocabulary/testIds';
import { trackingEvents } from '@/vocabulary/trackingEvents';
import {
  type ArrivedWorkOrder,
  followWorkOrder,
  submitWorkOrder,
  type WorkOrderDraft,
} from '../../state/submitWorkOrder';
import { NeedHelpLink, useHelpNumbers } from '../NeedHelpLink';
import { type Answers, getPmsOptions, readQuestions } from './questions';
import { ImagePickerBox } from './ImagePickerBox';
import { InputBox } from './InputBox';
import { Questions } from './Questions';

type Props = {
  isFirst: boolean;
  /** What the property asks, and whether it takes photos. */
  asked: ServerData<WorkOrderOptions>;
  onDone: () => void;
};

type Values = { answers: Answers; photos: readonly PickedFile[] };
const nothing: Values = { answers: {}, photos: [] };

export function WorkOrderForm({ isFirst, asked, onDone }: Props) {
  const { options = [], images, multi_images } = asked.data ?? {};
  const dispatch = useAppDispatch();
  const { hasNumber } = useHelpNumbers();
  const [values, setValues] = useState(nothing);

  const { run } = useAppStore();
  useOnMount(() => void run(followWorkOrder));
  /** Set when the work order was created but some photos failed. */
  const [arrived, setArrived] = useState<ArrivedWorkOrder>();
  const [send, isSubmitting] = useServerAction(
    (draft: WorkOrderDraft) => run(submitWorkOrder, draft, arrived),
    {
      onDone(outcome) {
        if (outcome === 'done') onDone();
        else if (outcome) setArrived(outcome);
      },
    },
  );
  const isLocked = isSubmitting || !!arrived;
  const { words: written } = useAppSelector((state) => textsSelector.getDraft(state, fieldOf.workOrder));
  /** Shown while the photos follow: what was written is deleted as soon as the work order has arrived. */
  const [sent, setSent] = useState('');
  const description = isLocked ? sent : written;

  const questions = readQuestions(options, values.answers);
  const isValid = !string.isEmptyOrSpaces(description) && !questions.some(({ isMissing }) => isMissing);
  const isUntouched = values === nothing && !description;
  const mayHaveMore = !asked.data && !asked.hasFailed;
  // After a submission the empty form keeps "Submit" enabled. Pressing it shows a message.
  const disabled = mayHaveMore || (!isValid && (isFirst || !isUntouched));

  function submit() {
    if (isUntouched) {
      return dispatch(messageAction.showFormMessage(appMessages.workOrderNotFilledOut));
    }
    tracker.logEvent(trackingEvents.WORK_ORDER_SUBMIT);
    setSent(description);
    send({ message: description, photos: values.photos, options: getPmsOptions(questions) });
  }

  return (
    <ScreenWithStickyButton
      renderButtons={() => (
        <View style={styles.buttons}>
          <NeedHelpLink />
          <SolidButton
            small
            text="Submit"
            testID={testIds.workOrder.SUBMIT_BTN}
            width={hasNumber ? BUTTON_SMALL_WIDTH : undefined}
            backgroundColor={disabled ? appStyles.color.lightDisabledColor : undefined}
            disabled={disabled}
            isLoading={isSubmitting}
            onPress={submit}
          />
        </View>
      )}
    >
      <View style={styles.body}>
        <InputBox
          label="Describe Issue"
          value={description}
          disabled={isLocked}
          onChangeText={(text) => dispatch(textsAction.writeDraft(fieldOf.workOrder, text))}
        />
        <WhenLoaded answer={asked} failure="Some questions could not be loaded.">
          {() => (
            <Questions
              options={options}
              questions={questions}
              disabled={isLocked}
              onAnswer={(answers) =>
                setValues((before) => ({ ...before, answers: { ...before.answers, ...answers } }))
              }
            />
          )}
        </WhenLoaded>
        {arrived && !isSubmitting && (
          <Text role="alert" style={styles.note}>
            Your work order has been created. Press “Submit” to send the missing photos.
          </Text>
        )}
        {images && (
          <ImagePickerBox
            photos={values.photos}
            setPhotos={(edit) => setValues((before) => ({ ...before, photos: edit(before.photos) }))}
            multiImage={multi_images}
            disabled={isSubmitting}
          />
        )}
      </View>
    </ScreenWithStickyButton>
  );
}

const { dimension, space, text } = appStyles;
const BUTTON_SMALL_WIDTH = 0.4 * dimension.fullWidth;
const styles = createThemedStyles({
  body: { alignItems: 'center', gap: 0.03 * dimension.fullHeight, paddingVertical: space.l },
  note: { ...text.body, ...text.strong, width: 0.8 * dimension.fullWidth },
  buttons: { ...appStyles.splitRow, justifyContent: 'center' },
});
