import React, { useEffect, useState } from 'react';
import { Animated, PixelRatio, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { styles as core } from '@core/styles';
import { glide } from '../phone/motion';

/** The label stands above a pill. In the other two it floats up from the placeholder's place. */
export type FieldLook = 'pill' | 'outlined' | 'underlined';

export type FieldAppearance = {
  look?: FieldLook;
  label?: string | number;
  labelStyle?: StyleProp<TextStyle>;
  /** Colour of border and label while the field has the focus. */
  outlineColor?: string;
  /** Colour of border and label without the focus. */
  borderColor?: string;
  textColor?: string;
  errorColor?: string;
  fontFamily?: string;
  /** Shown under the field. If the prop is given, even as undefined, there is always room for its line. */
  error?: string;
  help?: string;
  disabled?: boolean;
  /** At the right end of the field. */
  accessory?: React.ReactNode;
  /** Distributed: size and position go to the outer view, colours and borders to the box, type to the text. */
  style?: StyleProp<TextStyle>;
};

type Props = FieldAppearance & {
  focused: boolean;
  filled: boolean;
  multiline?: boolean;
  /** Id of the line below, for `aria-describedby`. */
  messageId?: string;
  /** Renders the content of the border with the given style. */
  children: (style: StyleProp<TextStyle>) => React.ReactNode;
};

// At least 16: an iPhone's browser zooms into anything smaller.
const FONT_SIZE = Math.max(16, core.responsiveFontSize(1.68));
export const SMALL_FONT_SIZE = Math.max(12, core.responsiveFontSize(1.37));
const LABEL_SCALE = 0.76;
const LINE_HEIGHT = 1.3;
const inset = { pill: core.space.m, outlined: core.space.m, underlined: 0 };

const isAboutPlace =
  /^(margin|(min|max)?width$|flex(Grow|Shrink)?$|alignSelf|position|top|left|right|bottom|zIndex)/i;
const isAboutText = /^(color|font|text|letterSpacing|lineHeight)/;

function splitStyle(style: StyleProp<TextStyle>) {
  const all = Object.entries(StyleSheet.flatten(style) ?? {});
  const only = (wanted: (name: string) => boolean): TextStyle =>
    Object.fromEntries(all.filter(([name]) => wanted(name)));
  return {
    place: only((name) => isAboutPlace.test(name)),
    text: only((name) => isAboutText.test(name)),
    box: only((name) => !isAboutPlace.test(name) && !isAboutText.test(name)),
  };
}

const isGiven = (label?: string | number) => label !== undefined && label !== '';
/** Whether the label floats: then it takes the placeholder's place while the field is empty. */
export const hasFloatingLabel = ({ look = 'pill', label }: FieldAppearance) =>
  look !== 'pill' && isGiven(label);

/** The frame of all form fields: the label, the border around the content, and the line below. */
export function FieldFrame(props: Props) {
  const {
    look = 'pill',
    label,
    labelStyle,
    error,
    help,
    disabled,
    accessory,
    focused,
    filled,
    multiline,
  } = props;
  const {
    outlineColor = 'black',
    borderColor = '#707070',
    textColor = 'black',
    errorColor = '#d0021b',
  } = props;
  const { fontFamily } = props;
  const { place, box, text } = splitStyle(props.style);

  const fontSize = text.fontSize ?? FONT_SIZE;
  const line = fontSize * LINE_HEIGHT * PixelRatio.getFontScale();
  const floats = hasFloatingLabel(props);
  const above = floats ? line * LABEL_SCALE : 0;
  const end = accessory ? core.touchTarget : inset[look];
  const verticalInset = floats ? 10 : multiline ? 12 : 0;
  const lineColor = error ? errorColor : focused ? outlineColor : borderColor;
  const thick = focused || !!error;

  return (
    <View style={place}>
      {look === 'pill' && isGiven(label) && (
        <Text {...saidByTheField} style={[styles.label, { fontFamily, color: textColor }, labelStyle]}>
          {label}
        </Text>
      )}
      <View
        style={[
          styles.box,
          styles[look],
          multiline && look === 'pill' && styles.multiline,
          { borderColor: lineColor, minHeight: Math.max(core.touchTarget, above + line + 2 * verticalInset) },
          box,
          thick && { boxShadow: `0 ${look === 'underlined' ? '1px 0 0' : '0 0 1px'} ${lineColor}` },
          disabled && styles.disabled,
        ]}
      >
        {props.children([
          styles.content,
          {
            fontFamily,
            fontSize,
            color: textColor,
            // A margin, because text would scroll behind the label in a padding.
            marginTop: multiline ? above : 0,
            paddingTop: multiline ? verticalInset : verticalInset + above,
            paddingBottom: verticalInset,
            paddingLeft: inset[look],
            paddingRight: accessory ? 0 : inset[look],
          },
          text,
        ])}
        {floats && (
          <FloatingLabel
            up={focused || filled}
            drop={line / 2}
            style={[
              { top: verticalInset, left: inset[look], right: end },
              (focused || filled) && widened(inset[look], end),
              {
                fontFamily,
                fontSize,
                lineHeight: fontSize * LINE_HEIGHT,
                color: thick ? lineColor : borderColor,
              },
              labelStyle,
            ]}
          >
            {label}
          </FloatingLabel>
        )}
        {accessory}
      </View>
      {('error' in props || help) && (
        <Text
          id={props.messageId}
          aria-live="polite"
          style={[
            styles.message,
            { fontFamily, color: error ? errorColor : borderColor, marginHorizontal: inset[look] },
          ]}
        >
          {error || help || ' '}
        </Text>
      )}
    </View>
  );
}

// The field has the label as its accessible name: screen readers would read it twice.
const saidByTheField = { accessible: false, importantForAccessibility: 'no' } as const;

const MORE = 1 / LABEL_SCALE - 1;
/** The floating label is scaled down, so it has room for a longer text. */
const widened = (left: number, right: number) =>
  ({ right: `${-100 * MORE}%`, marginRight: right + MORE * (left + right) }) as const;

type FloatingLabelProps = React.PropsWithChildren<{ up: boolean; drop: number; style: StyleProp<TextStyle> }>;

function FloatingLabel({ up, drop, style, children }: FloatingLabelProps) {
  const [height] = useState(() => new Animated.Value(up ? 1 : 0));
  useEffect(() => {
    const move = glide(height, up ? 1 : 0, { duration: 150 });
    move.start();
    return () => move.stop();
  }, [up, height]);
  const between = (rest: number, top: number) =>
    height.interpolate({ inputRange: [0, 1], outputRange: [rest, top] });
  return (
    <Animated.Text
      {...saidByTheField}
      numberOfLines={1}
      maxFontSizeMultiplier={up ? 1.3 : 1.1}
      style={[
        styles.floating,
        style,
        { transform: [{ translateY: between(drop * LABEL_SCALE, 0) }, { scale: between(1, LABEL_SCALE) }] },
      ]}
    >
      {children}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: SMALL_FONT_SIZE, marginBottom: core.space.xs + 2 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    backgroundColor: core.color.screenBg,
  },
  pill: { borderRadius: core.radius.round },
  outlined: { borderRadius: core.radius.s },
  underlined: { borderWidth: 0, borderBottomWidth: 1, backgroundColor: 'transparent' },
  multiline: { borderRadius: core.radius.m },
  disabled: { opacity: 0.5 },
  content: { flex: 1, minWidth: 0, alignSelf: 'stretch' },
  floating: { position: 'absolute', transformOrigin: 'top left', pointerEvents: 'none' },
  message: { fontSize: SMALL_FONT_SIZE, marginTop: core.space.xs },
});
