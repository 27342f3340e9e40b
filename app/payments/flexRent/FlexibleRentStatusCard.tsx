import { View, type StyleProp, type ViewStyle } from 'react-native';
import { FlexRentPage } from './FlexRentPage';

/** How the resident's rent is split, as the partner tells it. */
export const FlexibleRentStatusCard = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[{ minHeight: 380 }, style]}>
    <FlexRentPage page="status" />
  </View>
);
