import { Text, View } from 'react-native';
import type { PickedFile } from '@core/platform/pickedFile';
import { filePicker } from '@core/services/filePicker';
import { SolidButton } from '@/components/buttons/SolidButton';
import { appStyles, createThemedStyles } from '@/theme';

type Props = { label: string; document?: PickedFile; onPick: (document: PickedFile) => void };

export function DocumentField({ label, document, onPick }: Props) {
  async function choose() {
    const picked = await filePicker.open();
    if (picked) onPick(picked);
  }
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <SolidButton small text="upload new" width={UPLOAD_BUTTON_WIDTH} onPress={() => void choose()} />
      </View>
      {document && (
        <View style={styles.row}>
          <Text style={styles.label}>One Record</Text>
          <Text numberOfLines={appStyles.oneLine} style={styles.name}>
            {document.name}
          </Text>
        </View>
      )}
    </View>
  );
}

const { dimension, space, text } = appStyles;
const UPLOAD_BUTTON_WIDTH = 0.4 * dimension.fullWidth;
const styles = createThemedStyles({
  box: { width: 0.8 * dimension.fullWidth, gap: space.m },
  row: appStyles.splitRow,
  label: { ...text.label, flexShrink: 1 },
  name: { ...text.small, maxWidth: 0.5 * dimension.fullWidth },
});
