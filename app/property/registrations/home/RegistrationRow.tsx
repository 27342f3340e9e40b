import { Text } from 'react-native';
import { RectButton } from '@/components/buttons/RectButton';
import { GmailStyleSwipeableRow } from '@/components/lists/GmailStyleSwipeableRow';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { appStyles, createThemedStyles } from '@/theme';
import type { Kind, Registration } from '../kinds';

type Props = Pick<Registration, 'image' | 'row'> &
  Pick<Kind, 'icon'> & { onPress: () => void; onDeletePress: () => void };

export const RegistrationRow = ({ image, icon, row, onPress, onDeletePress }: Props) => (
  <GmailStyleSwipeableRow rightText="Delete" onRightTextPressed={onDeletePress}>
    <RectButton accessibilityLabel={row.filter(Boolean).join(', ')} onPress={onPress} style={styles.row}>
      <CircleAvatar imageURI={image} icon={icon} imageStyle={styles.picture} containerStyle={styles.avatar} />
      {row.map((text, index) => (
        <Text
          key={index}
          numberOfLines={appStyles.oneLine}
          style={[
            index === 0 ? styles.name : styles.more,
            index > 0 && row.length > 2 && styles.column,
            index === row.length - 1 && styles.last,
          ]}
        >
          {text}
        </Text>
      ))}
    </RectButton>
  </GmailStyleSwipeableRow>
);

const { color, dimension, fontScale, space, text } = appStyles;
const PICTURE = Math.max(36, 0.08 * dimension.fullWidth);
const styles = createThemedStyles({
  row: {
    ...appStyles.splitRow,
    columnGap: space.s,
    minHeight: 68,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    backgroundColor: color.screenBg,
  },
  avatar: { marginLeft: 0 },
  picture: { width: PICTURE, height: PICTURE },
  name: { ...text.label, flex: 3, minWidth: 80 * fontScale },
  more: { ...text.small, maxWidth: '45%' },
  column: { flex: 2, minWidth: 62 * fontScale }, // aligned with the other rows
  last: { textAlign: 'right' },
});
