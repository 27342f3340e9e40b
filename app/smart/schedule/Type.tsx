import { Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { CircularButton } from '@core/views/buttons/CircularButton';
import { TextScroll } from '@core/views/lists/TextScroll';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { commonHelpers } from '@/vocabulary/commonHelpers';
import { ConfirmBtn } from '../parts/ConfirmBtn';
import type { SmartNavigation } from '../routes';

/** The descriptions of these two types are full sentences. The others need "This" in front. */
const isSentence = (title: string) => title === 'Home Body' || title === 'Vacation';

export function Type() {
  const type = useAppSelector(unitSelector.getScheduleType);
  const navigation = useNavigation<SmartNavigation>();
  const change = () => navigation.navigate('ChangeScheduleType');
  if (!type) return <AddType onPress={change} />;
  const { title, description } = type;
  const more = isSentence(title) ? description : `This ${commonHelpers.lowerCaseFirstLetter(description)}`;
  return (
    <View style={styles.screen}>
      <TextScroll contentContainerStyle={styles.content}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{`Your schedule is set to ${title}. ${more}`}</Text>
      </TextScroll>
      <ConfirmBtn
        text="Change Schedule Type"
        backgroundColor={appStyles.theme.getBackground()}
        onPress={change}
      />
    </View>
  );
}

const AddType = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.empty}>
    <Text style={styles.add}>Add a Schedule</Text>
    <CircularButton
      accessibilityLabel="Add a Schedule"
      buttonColor={appStyles.theme.getPrimary()}
      imageSource="add"
      onPress={onPress}
    />
  </View>
);

const { color, dimension, text } = appStyles;
const GAP = 0.05 * dimension.fullHeight;
const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  content: {
    alignItems: 'center',
    gap: GAP,
    paddingTop: 0.11 * dimension.fullHeight,
    paddingBottom: appStyles.space.l,
    paddingHorizontal: 0.1 * dimension.fullWidth,
  },
  title: text.amount,
  text: { ...text.lead, textAlign: 'center' },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: GAP,
    backgroundColor: color.screenBg,
  },
  add: text.screenTitle,
});
