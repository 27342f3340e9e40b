import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { ScrollViewWithAnimatedHeader } from '../../../parts/ScrollViewWithAnimatedHeader';

type Props = { onTakePhoto: () => void; onBack: () => void };

export const Instructions = ({ onTakePhoto, onBack }: Props) => (
  <ScrollViewWithAnimatedHeader title="Scan a check with your camera" onBackPress={onBack}>
    <View style={styles.content}>
      <Touchable accessibilityLabel="Take a picture of your check" onPress={onTakePhoto} style={styles.card}>
        <Text style={styles.title}>Take a picture of your check</Text>
        <View style={styles.check}>
          <Icon name="camera" size={32} color={appStyles.theme.getPrimaryText()} />
        </View>
        <Text style={styles.text}>Front of Check</Text>
      </Touchable>
      <Text style={styles.text}>
        You will be asked to take a picture of your check. Check images will be stored and used to extract
        account and routing information to set up a digital ACH payment method.
      </Text>
      <View>
        <Point>
          Take a photo of the<Text style={styles.strong}> front of the check only</Text>
        </Point>
        <Point>
          You do<Text style={styles.strong}> NOT </Text>need to fill out the check
        </Point>
        <Point>Take the photo in a well lit area</Point>
        <Point>Be careful to fit the entire check into the photo and attempt to avoid blurriness</Point>
      </View>
      <Text style={styles.note}>
        * You may be asked to grant this app access to your camera before proceeding. If you do not allow this
        access you will not be able to use this feature.
      </Text>
    </View>
  </ScrollViewWithAnimatedHeader>
);

const Point = ({ children }: { children: ReactNode }) => (
  <View style={styles.point}>
    <Text style={styles.text}>•</Text>
    <Text style={[styles.text, styles.pointText]}>{children}</Text>
  </View>
);

const { radius, space, text, theme } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.m },
  card: {
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: theme.accentLight15,
  },
  title: text.rowTitle,
  check: {
    width: 144,
    height: 66,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: theme.primary,
    borderRadius: radius.s,
  },
  text: text.body,
  strong: { ...text.strong, color: theme.errorText },
  point: { flexDirection: 'row', gap: space.s },
  pointText: { flex: 1 },
  note: text.small,
});
