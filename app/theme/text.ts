import type { TextStyle } from 'react-native';
import { font } from './font';
import { theme } from './theme';

/** Running text stays legible on a small phone. */
const body = Math.max(14, font.size.s);

const style = (weight: keyof typeof font.type, fontSize: number, lineHeight: number, color: string) =>
  ({ fontFamily: font.type[weight], fontSize, lineHeight: lineHeight * fontSize, color }) satisfies TextStyle;

/**
 * The font, size and colour of every text, named by its purpose. Use them in a themed style sheet:
 * `createThemedStyles({ name: { ...text.rowTitle, marginTop: space.s } })`.
 */
export const text = {
  /** The amount or other number that a screen is about. */
  amount: style('semiBold', font.size.xxl, 1.2, theme.text1),
  /** The large title in the content of a screen. */
  screenTitle: style('medium', font.size.xl, 1.3, theme.text1),
  /** The question of a dialog, the name at the head of a menu, an empty page. */
  dialogTitle: style('medium', font.size.l, 1.3, theme.text1),
  /** The heading of a section, sheet or card, and the title in a screen's header. */
  sectionTitle: style('semiBold', font.size.m, 1.3, theme.text1),
  /** The main line of a large row or card. */
  rowTitle: style('medium', font.size.m, 1.3, theme.text1),
  /** The title of a small card or of an entry in a history. */
  cardTitle: style('semiBold', body, 1.4, theme.text1),
  /** The text of a dialog or an introduction. */
  lead: style('regular', font.size.m, 1.5, theme.text1),
  /** Running text. */
  body: style('regular', body, 1.5, theme.text2),
  /** The name of a field, a choice or a small row. */
  label: style('medium', body, 1.4, theme.text1),
  /** An explanation: the second line of a row, a note under a field. */
  small: style('regular', font.size.xs, 1.5, theme.text2),
  /** One or two words: a status, a count, a tab. */
  tag: style('medium', font.size.xs, 1.3, theme.text2),
  /** The small print. */
  caption: style('regular', font.size.xxs, 1.7, theme.text2),
  /** The text of a button. The button chooses its colour. */
  button: { fontFamily: font.type.bold, fontSize: font.size.m },
  /** Added to another style for words that stand out: `{ ...text.body, ...text.strong }`. */
  strong: { fontFamily: font.type.semiBold, color: theme.text1 },
} as const satisfies Record<string, TextStyle>;
