import React from 'react';
import { ScrollView, View } from 'react-native';
import { CustomizedListItem, type ListItemRecord } from './CustomizedListItem';
import { customizedListStyles } from './listStyles';

type Props = { data: readonly ListItemRecord[]; scrollEnabled?: boolean };

/** Labels and their values. Use `scrollEnabled` only where the screen around it doesn't scroll. */
export function CustomizedList({ data, scrollEnabled = false }: Props) {
  const Box = scrollEnabled ? ScrollView : View;
  return (
    <Box style={customizedListStyles.container}>
      {data.map((item, index) => (
        <CustomizedListItem key={index} {...item} index={index} />
      ))}
    </Box>
  );
}
