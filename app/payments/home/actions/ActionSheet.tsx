import { Children, type ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { Line } from '@/components/cards/Line';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import { appStyles, createThemedStyles } from '@/theme';

type Props = {
  title: string;
  isVisible: boolean;
  onClose: () => void;
  button?: { text: string; onPress: () => void };
  children: ReactNode;
};

/** What an action is about, a row for each thing. */
export const ActionSheet = ({ title, isVisible, onClose, button, children }: Props) => (
  <BottomSheet
    isVisible={isVisible}
    onBackdropPress={onClose}
    onSwipeComplete={onClose}
    propagateSwipe
    contentContainerStyle={styles.sheet}
  >
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Line />
    <ScrollView style={styles.rows}>
      {Children.toArray(children).map((row, index) => (
        <View key={index}>
          {index > 0 && <Line style={styles.line} />}
          {row}
        </View>
      ))}
    </ScrollView>
    {button && (
      <View style={styles.button}>
        <SolidButton
          small
          width={0.9 * dimension.fullWidth}
          text={button.text}
          onPress={() => {
            onClose();
            button.onPress();
          }}
        />
      </View>
    )}
  </BottomSheet>
);

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  sheet: { maxHeight: 0.8 * dimension.fullHeight, padding: 0, paddingTop: space.xl },
  title: { ...text.sectionTitle, paddingHorizontal: space.l, paddingBottom: space.m },
  rows: { flexGrow: 0, flexShrink: 1 },
  line: { marginHorizontal: space.l },
  button: { alignItems: 'center', paddingVertical: space.m },
});
