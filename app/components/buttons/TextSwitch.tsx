import React from 'react';
import { TextSwitch as CoreTextSwitch } from '@core/views/buttons/TextSwitch';
import { appStyles, createThemedStyles } from '@/theme';

type CoreProps = React.ComponentProps<typeof CoreTextSwitch>;

/** The on/off switch in the theme's colours; the caller's `onPress` decides about the new value. */
export function TextSwitch(props: Omit<CoreProps, 'trackColor' | 'thumbColor' | 'textColor' | 'textStyle'>) {
  const { theme } = appStyles;
  const [track, thumb] = theme.isDefault()
    ? [theme.getAccentDark25(), theme.getAccent()]
    : [theme.getPrimary(), theme.getPrimaryLight15()];
  const trackColor = props.value ? track : theme.getLine2();
  const textColor = appStyles.readableOn(trackColor);
  return (
    <CoreTextSwitch
      {...props}
      trackColor={trackColor}
      thumbColor={props.value ? thumb : 'white'}
      textColor={textColor}
      textStyle={[styles.text, { color: textColor }]}
    />
  );
}

const styles = createThemedStyles({ text: appStyles.text.tag });
