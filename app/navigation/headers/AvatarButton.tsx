import { View } from 'react-native';
import { DrawerActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { Touchable } from '@core/views/buttons/Touchable';
import { TapGuard } from '@core/views/overlays/TapGuard';
import { CircleAvatar } from '@/components/people/CircleAvatar';
import { useAppSelector } from '@/store/hooks';
import { profileSelector } from '@/store/profile/selectors';
import { appStyles } from '@/theme';
import { headerEdge } from './edge';

const DIAMETER = Math.max(28, 0.07 * appStyles.dimension.fullWidth);

/** The resident's picture; it opens the side menu. It stands where "Back" of the last screen did. */
export function AvatarButton() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const picture = useAppSelector(profileSelector.getUserProfilePicUrl);
  return (
    <View>
      <Touchable
        testID="openDrawer"
        accessibilityLabel="Menu"
        hitSlop={appStyles.size.textHitSlop}
        onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
        style={styles.button}
      >
        <CircleAvatar imageURI={picture} imageStyle={styles.picture} />
      </Touchable>
      {isFocused && <TapGuard />}
    </View>
  );
}

const styles = {
  button: { marginLeft: headerEdge.picture, borderRadius: DIAMETER / 2, ...appStyles.shadowStyle },
  picture: { width: DIAMETER, height: DIAMETER },
};
