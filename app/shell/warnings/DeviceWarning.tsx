import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { string } from '@core/utils/string';
import { TextScroll } from '@core/views/lists/TextScroll';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import type { NamedDevice } from '@/smart/state/investigator/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { warningStyles } from './warningStyles';

type Props = { showStateWarning: boolean; devices: NamedDevice[]; hideDeviceStateWarning: () => void };

/** "lock_front door" is the front door. */
const getName = (name: string | undefined) =>
  string.capitalizeFirstLetter(name?.slice(name.indexOf('_') + 1));

const Content = ({ devices }: { devices: NamedDevice[] }) => {
  const [beforeList, advice, helpline] = appMessages.deviceStateWarningText;
  return (
    <TextScroll contentContainerStyle={styles.content}>
      <Text role="heading" style={[styles.text, warningStyles.title]}>
        {appMessages.deviceStateWarningTitle}
      </Text>
      <Text style={styles.text}>{beforeList}</Text>
      <ScrollView nestedScrollEnabled persistentScrollbar style={styles.list}>
        {devices.map(({ id, name }) => (
          <Text key={id} style={styles.device}>
            ◦ {getName(name)} - Id: {id}
          </Text>
        ))}
      </ScrollView>
      <Text style={styles.text}>
        {advice}
        {'\n\n'}
        {helpline}
      </Text>
    </TextScroll>
  );
};

export default function DeviceWarning({ showStateWarning, devices, hideDeviceStateWarning }: Props) {
  const [shown, setShown] = useState(devices); // keeps the list while the sheet slides away
  if (showStateWarning && devices !== shown) setShown(devices);
  return (
    <BottomSheetWithButtons
      isVisible={showStateWarning}
      propagateSwipe
      renderContent={() => <Content devices={shown} />}
      buttons={[{ text: 'Okay', onPress: hideDeviceStateWarning }]}
      testID="deviceWarning"
    />
  );
}

const { dimension, space, text, theme } = appStyles;

const styles = createThemedStyles({
  content: { paddingVertical: space.xl, paddingHorizontal: 0.1 * dimension.fullWidth, gap: space.m },
  text: { ...text.body, color: theme.text1, textAlign: 'center' },
  list: { maxHeight: 0.3 * dimension.fullHeight, flexGrow: 0 },
  device: text.cardTitle,
});
