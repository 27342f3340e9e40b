import React, { useRef } from 'react';
import { type FlatList, type LayoutChangeEvent, Text, useWindowDimensions } from 'react-native';
import { Icon } from '@core/views/pictures/Icon';
import { List } from '@core/views/lists/List';
import { getOffsetOfRow } from '@core/views/lists/offsetOfRow';
import { Sheet } from '@core/views/overlays/Sheet';
import { Touchable } from '@core/views/buttons/Touchable';
import type { ServerData } from '@/store/hooks/server';
import { appStyles } from '@/theme';
import { testIds } from '@/vocabulary/testIds';
import { WhenLoaded } from '../loading/WhenLoaded';
import { getRowHeight, optionStyles as styles } from '../fields/optionStyles';

/** A text, or a record that `onSelect` receives as it is. */
export type Option = string | { id?: string | number; name?: string; disabled?: boolean };

type Props<T> = {
  isVisible: boolean;
  onBackdropPress: () => void;
  data: readonly T[];
  /** Where the options are read from. */
  source?: ServerData<unknown>;
  onSelect: (option: T) => void;
  title?: string;
  /** The name of the option chosen before. */
  value?: string;
};

const getKey = (option: Option, index: number) => String((typeof option === 'object' && option.id) || index);
const getName = (option: Option) => (typeof option === 'string' ? option : (option.name ?? ''));
const isDisabled = (option: Option) => typeof option === 'object' && !!option.disabled;

/** A flat list of options. It opens at the chosen one, or else at the first that can be chosen. */
export function ListDialog<T extends Option>(props: Props<T>) {
  const { isVisible, onBackdropPress, data, source, onSelect, title, value } = props;
  const isChosen = (option: Option) => !!value && getName(option) === value;
  const list = useRef<FlatList<T>>(null);
  const rowHeight = getRowHeight(useWindowDimensions().fontScale);

  function showWanted({ nativeEvent }: LayoutChangeEvent) {
    const offered = data.filter((option) => !isDisabled(option));
    const wanted = offered.find(isChosen) ?? offered[0];
    const row = wanted === undefined ? 0 : data.indexOf(wanted);
    const offset = getOffsetOfRow(row, { count: data.length, rowHeight, height: nativeEvent.layout.height });
    list.current?.scrollToOffset({ offset, animated: false });
  }
  const renderOption = ({ item }: { item: T }) => {
    const name = getName(item);
    const disabled = isDisabled(item);
    const chosen = isChosen(item);
    return (
      <Touchable
        aria-selected={chosen}
        accessibilityLabel={name}
        disabled={disabled}
        onPress={() => onSelect(item)}
        style={[styles.row, { height: rowHeight }]}
        highlight={appStyles.theme.getBackground()}
      >
        <Text
          numberOfLines={appStyles.oneLine}
          style={[styles.name, chosen && styles.strong, disabled && styles.disabled]}
        >
          {name}
        </Text>
        {chosen && <Icon name="checkmark" size={22} color={appStyles.theme.getPrimaryText()} />}
      </Touchable>
    );
  };
  const options = (
    <List
      ref={list}
      data={data}
      keyExtractor={getKey}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: index * rowHeight, index })}
      renderItem={renderOption}
      onLayout={showWanted}
      style={styles.list}
    />
  );
  return (
    <Sheet
      open={isVisible}
      onClose={onBackdropPress}
      propagateSwipe
      label={title || 'Options'}
      testID={testIds.workOrder.OPTIONS}
    >
      {!!title && <Text style={styles.title}>{title}</Text>}
      {source ? (
        <WhenLoaded answer={source} failure="The choices could not be loaded.">
          {() => options}
        </WhenLoaded>
      ) : (
        options
      )}
    </Sheet>
  );
}
