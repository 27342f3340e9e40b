import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tracker } from '@core/services/tracker';
import { ErrorBoundary } from '@core/views/loading/ErrorBoundary';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { appStyles, createThemedStyles } from '@/theme';
import type { DrawerItem } from './items';

/** The menu closes after this time, while the chosen screen opens over it. */
const CLOSE_DELAY = 200;

type Props = {
  firstName: string;
  unitName: string;
  avatar: string | null;
  items: readonly DrawerItem[];
  close: () => void;
};

export function Drawer({ firstName, unitName, avatar, items, close }: Props) {
  const { top, left, bottom } = useSafeAreaInsets();

  function onItemPress({ event, open }: DrawerItem) {
    tracker.logEvent(event);
    open();
    setTimeout(close, CLOSE_DELAY);
  }
  return (
    <ScrollView style={styles.drawer} contentContainerStyle={{ paddingTop: top, paddingBottom: bottom }}>
      <ErrorBoundary failed={() => null}>
        <View style={[styles.user, { marginLeft: left }]}>
          <View style={styles.names}>
            <Text style={styles.name} numberOfLines={appStyles.oneLine}>
              {firstName}
            </Text>
            <Text style={styles.unit} numberOfLines={appStyles.oneLine}>
              Unit {unitName}
            </Text>
          </View>
          <CircleAvatar imageURI={avatar} imageStyle={styles.avatar} />
        </View>
      </ErrorBoundary>
      {items.map((item, index) => (
        <TouchableNative
          key={item.label}
          accessibilityLabel={item.label}
          onPress={() => onItemPress(item)}
          style={[styles.item, index % 2 === 0 && styles.tinted, { paddingLeft: left }]}
        >
          <Text style={styles.label}>{item.label}</Text>
        </TouchableNative>
      ))}
    </ScrollView>
  );
}

const { color, dimension, space, text, theme } = appStyles;
const inset = 0.05 * dimension.fullWidth;
const diameter = 0.23 * dimension.fullWidth;

const styles = createThemedStyles({
  drawer: { flex: 1, backgroundColor: color.screenBg },
  user: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: inset,
    paddingVertical: space.l,
  },
  names: { flex: 1, gap: space.xs },
  name: { ...text.dialogTitle, ...text.strong },
  unit: { ...text.label, color: theme.text2 },
  avatar: { width: diameter, height: diameter },
  item: { minHeight: 52, justifyContent: 'center', paddingVertical: 0.008 * dimension.fullHeight },
  tinted: { backgroundColor: theme.background },
  label: {
    ...text.body,
    marginHorizontal: inset,
    color: theme.text1,
  },
});
