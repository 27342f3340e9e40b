import { Text, type TextProps } from 'react-native';
import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { createLiveValue, useLiveValue } from '../../hooks/liveValue';
import { addBrowserFont } from '../../platform/browserFont';

// The library's own component stays empty for good when its font couldn't be loaded.

const FAMILY = 'ionicons';

const file = require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf');

const hasFont = createLiveValue(false);
void addBrowserFont(FAMILY, file).then(() => hasFont.set(true));

type Props = TextProps & { name: keyof typeof glyphs; size: number; color?: string };

export function Glyph({ name, size, color, style, ...props }: Props) {
  const opacity = useLiveValue(hasFont) ? undefined : 0; // without the font a browser draws boxes
  return (
    <Text
      {...props}
      selectable={false}
      style={[{ fontSize: size, color, opacity }, style, { fontFamily: FAMILY, fontWeight: 'normal' }]}
    >
      {String.fromCodePoint(glyphs[name])}
    </Text>
  );
}
