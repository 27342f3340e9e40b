import { Text } from 'react-native';
import { Icon, type IconName } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { NumberLabel } from '@/components/cards/NumberLabel';
import { ITEM_HEIGHT, itemGeneralStyle } from '@/components/cards/tileStyle';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { title: string; count?: number; image?: IconName; onPress: () => void };

/** A tile at the left edge of the screen. */
export const ActionTile = ({ title, count, image, onPress }: Props) => (
  <Touchable
    accessibilityLabel={count === undefined ? title : `${title} ${count}`}
    onPress={onPress}
    style={styles.tile}
  >
    <Text numberOfLines={2} style={styles.title}>
      {title}
    </Text>
    {count !== undefined && <NumberLabel number={count} />}
    {image && <Icon name={image} color={appStyles.theme.getPrimaryText()} />}
  </Touchable>
);

const { space, text } = appStyles;
const styles = createThemedStyles({
  tile: {
    ...itemGeneralStyle,
    ...appStyles.shadowStyle,
    alignSelf: 'flex-start',
    gap: space.m,
    borderTopRightRadius: ITEM_HEIGHT / 2,
    borderBottomRightRadius: ITEM_HEIGHT / 2,
  },
  title: { ...text.label, flex: 1 },
});
