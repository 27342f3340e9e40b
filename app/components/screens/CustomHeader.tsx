import React from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';
import { Picture, type PictureSource } from '@core/views/pictures/Icon';
import { appStyles, createThemedStyles } from '@/theme';
import { Logo } from '../cards/Logo';

type Props = { title?: string; icon?: PictureSource; textStyle?: StyleProp<TextStyle> };

const height = appStyles.getHeaderHeightWithoutStatusBar();

/** The middle of a navigation header: a title, a picture or, without either, the app's logo. */
export function CustomHeader({ title, icon, textStyle }: Props) {
  if (title)
    return (
      <View style={styles.start}>
        <Text role="heading" numberOfLines={1} style={[styles.title, textStyle]}>
          {title}
        </Text>
      </View>
    );
  return (
    <View style={styles.centre}>
      {icon ? <Picture source={icon} style={styles.icon} /> : <Logo size={0.75 * height} />}
    </View>
  );
}

const styles = createThemedStyles({
  start: { flex: 1, justifyContent: 'center' },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { ...appStyles.text.sectionTitle, color: appStyles.theme.primaryDark25 },
  icon: { width: 0.82 * height, height: 0.82 * height },
});
