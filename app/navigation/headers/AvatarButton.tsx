import { DrawerActions, useNavigation } from '@react-navigation/native';
import { Touchable } from '@core/views/buttons/Touchable';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { useAppSelector } from '@/store/hooks';
import { profileSelector } from '@/store/profile/selectors';
import { appStyles } from '@/theme';
import { headerEdge } from './edge';

const DIAMETER = Math.max(28, 0.07 * appStyles.dimension.fullWidth);

/** The resident's picture, which opens the side menu. */
export function AvatarButton() {
  const navigation = useNavigation();
  const picture = useAppSelector(profileSelector.getUserProfilePicUrl);
  return (
    <Touchable
      testID="openDrawer"
      accessibilityLabel="Menu"
      hitSlop={appStyles.size.textHitSlop}
      onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
      style={styles.button}
    >
      <CircleAvatar imageURI={picture} imageStyle={styles.picture} />
    </Touchable>
  );
}

const styles = {
  button: { marginLeft: headerEdge.picture, borderRadius: DIAMETER / 2, ...appStyles.shadowStyle },
  picture: { width: DIAMETER, height: DIAMETER },
};
