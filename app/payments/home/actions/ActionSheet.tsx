import { Children, type ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { SolidButton } from '@/components/buttons/SolidButton';
import { Line } from '@/components/cards/Line';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { BottomSheet } from '@/components/overlays/BottomSheet';
import type { ServerData } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';

type Props<Data> = {
  title: string;
  isVisible: boolean;
  onClose: () => void;
  button?: { text: string; onPress: () => void };
  answer: ServerData<Data>;
  /** The text shown when loading has failed. */
  failure: string;
  /** The rows. */
  children: (data: Data) => ReactNode;
};

/** A sheet with a row for each item. */
export const ActionSheet = <Data,>({
  title,
  isVisible,
  onClose,
  button,
  answer,
  failure,
  children,
}: Props<Data>) => (
  <BottomSheet
    isVisible={isVisible}
    onBackdropPress={onClose}
    propagateSwipe
    contentContainerStyle={styles.sheet}
  >
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Line />
    <ScrollView style={styles.rows} contentContainerStyle={styles.content}>
      <WhenLoaded answer={answer} failure={failure}>
        {(data) =>
          Children.toArray(children(data)).map((row, index) => (
            <View key={index}>
              {index > 0 && <Line style={styles.line} />}
              {row}
            </View>
          ))
        }
      </WhenLoaded>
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
  content: { minHeight: 120 }, // room for the loading dots
  line: { marginHorizontal: space.l },
  button: { alignItems: 'center', paddingVertical: space.m },
});
