import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Touchable } from '@core/views/buttons/Touchable';
import { Icon } from '@core/views/pictures/Icon';
import { TouchableImage } from '@/components/buttons/TouchableImage';
import { UnderlinedTextButton } from '@/components/buttons/UnderlinedTextButton';
import { appStyles, createThemedStyles } from '@/theme';

type RowProps = { title?: string; details?: (string | undefined)[]; start?: ReactNode; children?: ReactNode };

/** An item in a sheet, with its buttons at the end. */
export const Row = ({ title, details = [], start, children }: RowProps) => (
  <View style={styles.row}>
    {start}
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      {details.filter(Boolean).map((detail) => (
        <Text key={detail} style={styles.detail}>
          {detail}
        </Text>
      ))}
    </View>
    {children}
  </View>
);

/** A row that opens a screen. */
export const LinkRow = ({ text: title, onPress }: { text: string; onPress: () => void }) => (
  <Touchable highlight={color.touchableBg} accessibilityLabel={title} onPress={onPress} style={styles.row}>
    <Text style={[styles.title, styles.texts]}>{title}</Text>
    <Icon name="chevron-forward" size={20} color={appStyles.theme.getText2()} />
  </Touchable>
);

type ButtonProps = {
  /** Includes the item's name, since screen readers read the buttons without their rows. */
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

const { color, dimension, fontScale, space, text } = appStyles;
const styles = createThemedStyles({
  row: {
    ...appStyles.splitRow,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: 12,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 0.3 * fontScale * dimension.fullWidth },
  title: text.label,
  detail: text.small,
  link: { alignSelf: 'center' },
});
