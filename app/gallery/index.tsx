import React, { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { NavigationContainer } from '@react-navigation/native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { GestureRoot } from '@core/views/phone/GestureRoot';
import { KeyboardProvider } from '@core/views/phone/keyboard';
import { OverlayHost } from '@core/views/overlays/overlay';
import { ToastHost } from '@core/views/overlays/ToastHost';
import { DialogHost } from '@/components/overlays/DialogHost';
import { OutlinedButton } from '@/components/buttons/OutlinedButton';
import { appStyles, createThemedStyles } from '@/theme';
import { loadFonts } from '@/theme/loadFonts';
import { Live, Sample, type Examples } from './example';
import { sections } from './examples';

void loadFonts();

const whiteLabel = { primary: '#7A1F3D', accent: '#E08E45', heat: '#C8553D', cool: '#2F6690' };

/**
 * Every shared view with its inputs, in both looks: `/gallery` of a development build.
 * `?only=Buttons` shows one section, `?look=property` starts in a property's own colours.
 */
export default function Gallery() {
  const asked = new URLSearchParams(globalThis.location?.search);
  const [isDefault, setDefault] = useState(asked.get('look') !== 'property');
  if (appStyles.theme.isDefault() !== isDefault || !appStyles.theme.getPrimary())
    if (isDefault) appStyles.applyDefaultTheme();
    else appStyles.applyWhiteLabelTheme(whiteLabel);

  const only = asked.get('only');
  const shown = Object.entries(sections).filter(([title]) => !only || title === only);
  return (
    <GestureRoot style={styles.root}>
      <SafeAreaProvider>
        <KeyboardProvider>
          <OverlayHost>
            <NavigationContainer>
              <ScrollView key={String(isDefault)} contentContainerStyle={styles.page}>
                <OutlinedButton
                  small
                  text={isDefault ? "Show a property's colours" : 'Show the default colours'}
                  onPress={() => setDefault(!isDefault)}
                />
                {shown.map(([title, examples]) => (
                  <Section key={title} title={title} examples={examples} />
                ))}
              </ScrollView>
            </NavigationContainer>
          </OverlayHost>
          <DialogHost />
          <ToastHost />
        </KeyboardProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

const Section = ({ title, examples }: { title: string; examples: Examples }) => (
  <View>
    <Text style={styles.section} testID="gallery-section">
      {title}
    </Text>
    {Object.entries(examples).map(([name, samples]) => (
      <View key={name} testID={`gallery-${name}`}>
        <Text style={styles.name}>{name}</Text>
        {samples.map((sample) =>
          sample.type === Live ? sample : <Sample key={sample.key}>{sample}</Sample>,
        )}
      </View>
    ))}
  </View>
);

const { space, text, theme } = appStyles;
const styles = createThemedStyles({
  root: { flex: 1, backgroundColor: 'white' },
  page: { padding: space.m, paddingBottom: 100 },
  section: {
    ...text.screenTitle,
    ...text.strong,
    marginTop: space.xl,
    marginBottom: space.s,
  },
  name: {
    ...text.sectionTitle,
    color: theme.text2,
    marginTop: space.m,
    marginBottom: space.s,
  },
});
