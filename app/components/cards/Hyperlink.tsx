import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { LinkifyIt } from 'linkify-it';
import { browser } from '@core/services/browser';
import { enterKey } from '@core/views/fields/keyStrokes';
import { createThemedStyles, appStyles } from '@/theme';

const finder = new LinkifyIt({ fuzzyLink: true, fuzzyEmail: false });

type Piece = { text: string; url?: string };

/** "see example.com" gives "see " and a link to http://example.com. */
export function splitLinks(text: string): Piece[] {
  const pieces: Piece[] = [];
  let end = 0;
  for (const { index, lastIndex, text: link, url } of finder.match(text) ?? []) {
    if (index > end) pieces.push({ text: text.slice(end, index) });
    pieces.push({ text: link, url });
    end = lastIndex;
  }
  if (end < text.length) pieces.push({ text: text.slice(end) });
  return pieces;
}

/** A text whose web links open in the phone's browser. */
export const Hyperlink = ({
  children = '',
  linkStyle,
  ...props
}: Omit<TextProps, 'children'> & { children?: string; linkStyle?: StyleProp<TextStyle> }) => (
  <Text {...props}>
    {splitLinks(children).map(({ text, url }, index) => {
      if (!url) return text;
      const open = () => browser.open(url, false);
      return (
        <Text key={index} role="link" style={[styles.link, linkStyle]} onPress={open} {...enterKey(open)}>
          {text}
        </Text>
      );
    })}
  </Text>
);

const styles = createThemedStyles({ link: { color: appStyles.theme.accentDark25 } });
