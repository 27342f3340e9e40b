import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { NumberLabel } from '@/components/cards/NumberLabel';
import { ITEM_HEIGHT, itemGeneralStyle } from '@/components/cards/tileStyle';
import { appStyles, createThemedStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import type { PortalAction } from './portalActions';

export const Actions = ({ data }: { data: readonly PortalAction[] }) => (
  <View testID={testIds.mainTab.ROUTE_ITEMS} style={styles.tiles}>
    <View style={styles.upper} />
    {data.map(({ title, titleId, status, statusCount, onPress }) => (
      <Touchable
        key={title}
        testID={testIds.mainTab.PROPERTY_ENTITY}
        accessibilityLabel={[title, status, statusCount].filter((part) => part !== undefined).join(' ')}
        onPress={onPress}
        style={styles.tile}
      >
        <Text testID={titleId} numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        {!!status && (
          <View style={styles.status}>
            <Text style={styles.word}>{status}</Text>
            <NumberLabel number={statusCount} />
          </View>
        )}
      </Touchable>
    ))}
  </View>
);

const { color, space, text, theme } = appStyles;
const styles = createThemedStyles({
  tiles: { backgroundColor: color.screenBg, paddingTop: space.s },
  upper: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: ITEM_HEIGHT,
    backgroundColor: theme.background,
  },
  tile: {
    ...itemGeneralStyle,
    ...appStyles.splitRow,
    ...appStyles.shadowStyle,
    alignSelf: 'flex-end',
    borderTopLeftRadius: ITEM_HEIGHT / 2,
    borderBottomLeftRadius: ITEM_HEIGHT / 2,
    borderTopRightRadius: 1,
  },
  title: { ...text.label, flexGrow: 1, flexShrink: 1 },
  status: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  word: { ...text.label, color: theme.primaryText },
});
