import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { appStyles } from '@/theme';

type Props = {
  children: [wide: ReactNode, short: ReactNode];
  /** How long the text in the first field can get. */
  letters: number;
};

const { fontScale, space, touchTarget } = appStyles;
const widthOf = (letters: number) => letters * 9.6 * fontScale + 2 * space.m;

/** Two fields on one line, or below each other where large text leaves no room for both. */
export const FieldPair = ({ children: [wide, short], letters }: Props) => (
  <View style={styles.row}>
    <View style={[styles.wide, { flexBasis: widthOf(letters) + touchTarget }]}>{wide}</View>
    <View style={styles.short}>{short}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  wide: { flexGrow: 2, flexShrink: 1 },
  short: { flexGrow: 1, flexShrink: 1, flexBasis: widthOf(5) },
});
