import { View, type StyleProp, type ViewStyle } from 'react-native';
import { FlexRentPage } from './FlexRentPage';

/** The partner's page that shows how the resident's rent is split. */
export const FlexibleRentStatusCard = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[{ minHeight: 380 }, style]}>
    <FlexRentPage page="status" />
  </View>
);
