import React from 'react';
import { Text } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { List } from '@core/views/lists/List';
import { Sheet } from '@core/views/overlays/Sheet';
import { Touchable } from '@core/views/buttons/Touchable';
import { appStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import { optionStyles as styles } from '../fields/optionStyles';

/** A text, or a record that is handed back whole. */
export type Option = string | { id?: string | number; name?: string; disabled?: boolean };

type Props<T> = {
  isVisible: boolean;
  onBackdropPress: () => void;
  data: readonly T[];
  onSelect: (option: T) => void;
  title?: string;
  /** The name of the option chosen before. */
  value?: string;
};

const getKey = (option: Option, index: number) => String((typeof option === 'object' && option.id) || index);

/** A flat list to choose from. */
export function ListDialog<T extends Option>(props: Props<T>) {
  const { isVisible, onBackdropPress, data, onSelect, title, value } = props;
  const renderOption = ({ item }: { item: T }) => {
    const name = typeof item === 'string' ? item : (item.name ?? '');
    const disabled = typeof item === 'object' && item.disabled;
    const chosen = !!name && name === value;
    return (
      <Touchable
        aria-selected={chosen}
        accessibilityLabel={name}
        disabled={disabled}
        onPress={() => onSelect(item)}
        style={styles.row}
        highlight={appStyles.theme.getBackground()}
      >
        <Text numberOfLines={1} style={[styles.name, chosen && styles.strong, disabled && styles.disabled]}>
          {name}
        </Text>
        {chosen && <Icon name="checkmark" size={22} color={appStyles.theme.getPrimaryText()} />}
      </Touchable>
    );
  };
  return (
    <Sheet
      open={isVisible}
      onClose={onBackdropPress}
      propagateSwipe
      label={title || 'Options'}
      testID={testIds.workOrder.OPTIONS}
    >
      {!!title && <Text style={styles.title}>{title}</Text>}
      <List data={data} keyExtractor={getKey} renderItem={renderOption} style={styles.list} />
    </Sheet>
  );
}
