import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';

type RowProps = { title?: string; details?: (string | undefined)[]; start?: ReactNode; children?: ReactNode };

/** A thing in a sheet, with what can be done about it at its end. */
export const Row = ({ title, details = [], start, children }: RowProps) => (
  <View style={styles.row}>
    {start}
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {details.filter(Boolean).map((detail) => (
        <Text key={detail} style={styles.detail}>
          {detail}
        </Text>
      ))}
    </View>
    {children}
  </View>
);

/** Leads on to a screen. */
export const LinkRow = ({ text: title, onPress }: { text: string; onPress: () => void }) => (
  <Touchable highlight={color.touchableBg} accessibilityLabel={title} onPress={onPress} style={styles.row}>
    <Text style={[styles.title, styles.texts]}>{title}</Text>
    <Icon name="chevron-forward" size={20} color={appStyles.theme.getText2()} />
  </Touchable>
);

type ButtonProps = {
  /** With the name of the thing, for who hears the buttons one after the other. */
  label: string;
  onPress: () => void;
};

export const RemoveButton = ({ label, onPress }: ButtonProps) => (
  <TouchableImage
    imageSource="trash-outline"
    accessibilityLabel={label}
    onPress={onPress}
    imageStyle={{ width: 22, height: 22, tintColor: appStyles.theme.getError() }}
  />
);

type LinkProps = ButtonProps & { text: string; color?: string };

export const RowLink = ({ text: word, label, color: tint, onPress }: LinkProps) => (
  <UnderlinedTextButton
    text={word}
    accessibilityLabel={label}
    onPress={onPress}
    containerStyle={styles.link}
    textStyle={tint ? { color: tint } : undefined}
    underlinedColor={tint}
  />
);

const { color, space, text } = appStyles;
const styles = createThemedStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: 12,
  },
  texts: { flex: 1 },
  title: text.label,
  detail: text.small,
  link: { alignSelf: 'center' },
});
