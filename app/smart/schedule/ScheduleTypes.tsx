import { ScrollView, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { Touchable } from '@core/views/buttons/Touchable';
import { EndSpace } from '@core/views/lists/EndSpace';
import { Icon } from '@core/views/pictures/Icon';
import { BackgroundWithTriangles } from '@/components/screens/BackgroundWithTriangles';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { unitAction } from '@/store/unit/actions';
import { isScheduleType, scheduleTypes } from '@/store/unit/schedule';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';

/** The screen closes when the server has accepted the new type. */
export default function ScheduleTypes() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const current = useAppSelector(unitSelector.getScheduleName);
  return (
    <BackgroundWithTriangles offsetHeader>
      <ScrollView contentContainerStyle={styles.list}>
        {Object.keys(scheduleTypes)
          .filter(isScheduleType)
          .map((type) => (
            <ScheduleCard
              key={type}
              {...scheduleTypes[type]}
              isCurrent={type === current}
              onPress={() =>
                type === current ? navigation.goBack() : dispatch(unitAction.updateScheduleType(type))
              }
            />
          ))}
        <EndSpace />
      </ScrollView>
    </BackgroundWithTriangles>
  );
}

type CardProps = { title: string; description: string; isCurrent: boolean; onPress: () => void };

const ScheduleCard = ({ title, description, isCurrent, onPress }: CardProps) => (
  <Touchable
    accessibilityLabel={`${title}. ${description}`}
    aria-selected={isCurrent}
    onPress={onPress}
    style={styles.card}
  >
    <View style={styles.heading}>
      <Text style={styles.title}>{title}</Text>
      {isCurrent && <Icon name="checkmark-circle" size={22} color={appStyles.theme.getPrimaryText()} />}
    </View>
    <View style={styles.line} />
    <Text style={styles.description}>{description}</Text>
  </Touchable>
);

const { color, dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  list: { flexGrow: 1, justifyContent: 'center', gap: space.m, padding: space.m },
  card: {
    minHeight: 0.1 * dimension.fullHeight,
    justifyContent: 'center',
    gap: space.xs,
    padding: space.m,
    borderRadius: appStyles.radius.s,
    backgroundColor: color.screenBg,
    ...appStyles.shadowStyle,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { ...text.rowTitle, flex: 1 },
  line: {
    width: (dimension.fullWidth - 2 * space.m) / 9.5,
    height: 0.005 * dimension.fullHeight,
    backgroundColor: theme.accent,
  },
  description: text.small,
});
