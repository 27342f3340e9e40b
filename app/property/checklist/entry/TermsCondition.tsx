import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { browser } from '@core/services/browser';
import { enterKey } from '@core/views/fields/keyStrokes';
import { TextScroll } from '@core/views/lists/TextScroll';
import { Line } from '@/components/cards/Line';
import { CheckBox } from '@/components/fields/CheckBox';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { appStyles, createThemedStyles } from '@/theme';
import { outlinedButtonTypes } from '@/vocabulary/appConstants';

type Props = {
  show: boolean;
  disclosureText?: string;
  termsUrl?: string;
  onClose: () => void;
  onAgree: () => void;
};

export function TermsCondition({ show, disclosureText, termsUrl, onClose, onAgree }: Props) {
  const [hasAgreed, setAgreed] = useState(false);
  const toggle = () => setAgreed(!hasAgreed);
  const openTerms = () => browser.open(termsUrl, false);
  const statement = disclosureText
    ? 'I have read and agree to the above text and these '
    : 'I have read and agree these ';

  function cancel() {
    setAgreed(false);
    onClose();
  }
  function proceed() {
    onClose();
    onAgree();
  }

  const renderContent = () => (
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.title}>
        Terms & Conditions
      </Text>
      <Line />
      <Text style={styles.text}>
        Please read and agree to the following before beginning your Move-in Checklist.
      </Text>
      {!!disclosureText && (
        <TextScroll
          nestedScrollEnabled
          style={styles.disclosure}
          contentContainerStyle={styles.disclosureText}
        >
          <Text style={styles.text}>{disclosureText}</Text>
        </TextScroll>
      )}
      <View style={styles.agreement}>
        <CheckBox
          isCheckboxSquare
          checked={hasAgreed}
          accessibilityLabel={`${statement}${termsUrl ? 'terms and conditions' : ''}`.trim()}
          onPress={toggle}
        />
        <Text style={styles.statement} onPress={toggle}>
          {statement}
          {!!termsUrl && (
            <Text role="link" style={styles.link} onPress={openTerms} {...enterKey(openTerms)}>
              terms and conditions
            </Text>
          )}
        </Text>
      </View>
    </ScrollView>
  );
  return (
    <BottomSheetWithButtons
      isVisible={show}
      onBackdropPress={onClose}
      renderContent={renderContent}
      buttons={[
        { text: 'Cancel', type: outlinedButtonTypes.TYPE1, onPress: cancel },
        { text: 'Continue', disabled: !hasAgreed, onPress: proceed },
      ]}
    />
  );
}

const { dimension, radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: {
    gap: space.m,
    paddingHorizontal: 0.1 * dimension.fullWidth,
    paddingTop: space.xl,
    paddingBottom: space.m,
  },
  title: text.sectionTitle,
  text: text.body,
  disclosure: {
    maxHeight: 0.25 * dimension.fullHeight,
    borderWidth: 1,
    borderColor: theme.line2,
    borderRadius: radius.s,
  },
  disclosureText: { padding: space.m },
  agreement: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  statement: { ...text.body, flex: 1 },
  link: { ...text.strong, color: theme.accentDark25, textDecorationLine: 'underline' },
});
