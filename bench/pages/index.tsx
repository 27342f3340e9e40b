import { useState } from 'react';
import { Text, View } from 'react-native';
import { registerRootComponent } from 'expo';
import { List } from '@core/views/lists/List';
import { CustomizedListItem } from '@/components/lists/CustomizedListItem';
import { TextInputWithMask } from '@/components/fields/TextInputWithMask';
import { appStyles } from '@/theme';
import { timeStore } from './store';

appStyles.applyDefaultTheme();

const rows = Array.from({ length: 2000 }, (_, index) => ({
  text: `Row ${index}`,
  value: `${index % 7} days ago`,
}));

const LongList = () => (
  <View style={{ height: 844 }}>
    <List
      data={rows}
      renderItem={({ item, index }) => <CustomizedListItem {...item} index={index} />}
      testID="ready"
    />
  </View>
);

function MaskedField() {
  const [value, setValue] = useState('');
  return (
    <TextInputWithMask
      testID="ready"
      maskType="custom"
      maskOptions={{ mask: '(999) 999-9999' }}
      label="Phone"
      value={value}
      onChangeText={setValue}
    />
  );
}

/** Its times are read through `window.timeStore`. */
const Store = () => <Text testID="ready">Store</Text>;
Object.assign(window, { timeStore });

const pages: Record<string, React.ComponentType> = {
  '/list': LongList,
  '/field': MaskedField,
  '/store': Store,
};

registerRootComponent(pages[location.pathname] ?? Store);
