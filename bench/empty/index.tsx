import { Text } from 'react-native';
import { registerRootComponent } from 'expo';

registerRootComponent(() => <Text testID="ready">Empty</Text>);
