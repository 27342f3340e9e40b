import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useVisibleFocus } from '@core/views/fields/useVisibleFocus';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { Icon } from '@core/views/pictures/Icon';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';
import { appStyles, createThemedStyles } from '@/theme';
import { Stars } from './Stars';

const { color, dimension, fontScale, space, text } = appStyles;
const BTM_SHEET_BTN_SIZE = 0.75 * dimension.fullWidth;

type Props = {
  isVisible: boolean;
  question: string;
  onDismiss: () => void;
  onSubmit: (rating: number, feedback: string) => void;
  isSubmitting: boolean;
};

/** Asks for a rating first, then for the reasons. */
export default function SurveySheet({ isVisible, question, onDismiss, onSubmit, isSubmitting }: Props) {
  const [step, setStep] = useState<'rating' | 'comment'>('rating');
  const [rating, setRating] = useState(0);
  const [feedback, setFeedback] = useState('');
  const isRating = step === 'rating';
  return (
    <BottomSheet
      isVisible={isVisible}
      onBackdropPress={isSubmitting ? undefined : onDismiss}
      staysOpen // a tapped notification would dismiss the survey for good
      testID="surveySheet"
    >
      <ScrollView
        {...useVisibleFocus()}
        style={styles.sheet}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <View style={styles.halo}>
          <Icon name="star" size={36} color={color.bannerBtn} />
        </View>
        <Text role="heading" style={styles.title}>
          {isRating ? question : 'Thank you!'}
        </Text>
        <Text style={styles.text}>
          {isRating
            ? 'Thanks for your feedback!'
            : 'Please let us know anything that may have affected your score.'}
        </Text>
        <View style={styles.space} />
        {isRating ? (
          <Stars rating={rating} onRate={setRating} />
        ) : (
          <TextInputWithBorder
            multiline
            editable={!isSubmitting}
            value={feedback}
            onChangeText={setFeedback}
            placeholder="We value your feedback! Write your comments here."
            accessibilityLabel="Comments"
            testID="surveyFeedback"
            style={styles.field}
          />
        )}
        <View style={styles.space} />
        <SolidButton
          small
          text="Submit"
          width={BTM_SHEET_BTN_SIZE}
          isLoading={isSubmitting}
          onPress={isRating ? () => setStep('comment') : () => onSubmit(rating, feedback)}
        />
      </ScrollView>
      <TapGuard key={step} />
    </BottomSheet>
  );
}

const styles = createThemedStyles({
  sheet: { height: Math.min(0.8, 0.6 * fontScale) * dimension.fullHeight, flexGrow: 0 },
  content: { flexGrow: 1, alignItems: 'center', gap: space.m },
  halo: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.starBg,
  },
  title: {
    ...text.sectionTitle,
    textAlign: 'center',
  },
  text: {
    ...text.body,
    textAlign: 'center',
  },
  field: { width: BTM_SHEET_BTN_SIZE, minHeight: 120, textAlignVertical: 'top' },
  space: { flex: 1 },
});
