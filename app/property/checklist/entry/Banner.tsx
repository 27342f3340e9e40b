import { Text, View } from 'react-native';
import type { ChecklistInfo, ChecklistStatus } from '@core/api/types';
import { navigation } from '@core/services/navigation';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { useAppSelector } from '@/store/hooks';
import { unitSelector } from '@/store/unit/selectors';
import { appStyles, createThemedStyles } from '@/theme';
import { useDueDate } from '../parts/useDueDate';

const titles: Partial<Record<ChecklistStatus, string>> = {
  'Not Started': 'Start Move-in Checklist',
  'In Progress': 'Finish Move-in Checklist',
  Completed: 'Move-in Checklist Complete',
};

type Props = { checklistInfo: ChecklistInfo };

/** The portal's reminder of the move-in checklist. It disappears a day after the submission. */
export function Banner(props: Props) {
  const propertyId = useAppSelector(unitSelector.getPropertyId);
  return Number(propertyId) > 0 && <PropertyBanner key={propertyId} {...props} />;
}

function PropertyBanner({ checklistInfo }: Props) {
  const due = useDueDate(checklistInfo);
  const { checklistStatus } = checklistInfo;
  const title = checklistStatus && titles[checklistStatus];

  const isOver = checklistStatus === 'Completed' && !due.bannerShowHide; // a reopened checklist has another status
  if (!title || isOver) return null;
  const date = due.isFetching ? '' : due.calculatedDueDate || '--'; // the row doesn't wait for it, so that the tiles below don't move
  const heading = (
    <Text numberOfLines={2} style={styles.title}>
      {title}
    </Text>
  );
  if (checklistStatus === 'Completed') return <View style={styles.row}>{heading}</View>;
  return (
    <Touchable
      accessibilityLabel={date ? `${title}, due ${date}` : title}
      onPress={() => navigation.navigate('ChecklistInstructions')}
      style={styles.row}
    >
      {heading}
      <View style={styles.due}>
        <Text style={styles.date}>
          Due <Text style={due.warningText && styles.late}>{date}</Text>
        </Text>
        <Icon name="chevron-forward" size={18} color={appStyles.theme.getText2()} />
      </View>
    </Touchable>
  );
}

const { dimension, space, text, theme } = appStyles;
const styles = createThemedStyles({
  row: {
    ...appStyles.splitRow,
    minHeight: 0.08 * dimension.fullHeight,
    paddingLeft: 0.08 * dimension.fullWidth,
    paddingRight: space.m,
    backgroundColor: theme.accentLight15,
  },
  title: { ...text.label, ...text.strong, flexGrow: 1, flexShrink: 1 },
  due: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  date: text.label,
  late: { color: theme.errorText },
});
