import React from 'react';
import { Text } from 'react-native';
import { appStyles, createThemedStyles } from '@/theme';
import type { Examples } from '../example';

const styles = createThemedStyles(appStyles.text);
const samples: Partial<Record<string, string>> = {
  amount: '$1,250.00',
  body: 'Running text. The office is open on weekdays from nine to five; at other times ring the bell twice.',
};

/** Each text style by its name. */
export const texts: Examples = Object.fromEntries(
  Object.entries(styles).map(([name, style]) => [
    name,
    [
      <Text key={name} style={style}>
        {samples[name] ?? 'The quick brown fox'}
      </Text>,
    ],
  ]),
);
