import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { string } from '@core/utils/string';
import { SelectButton } from '@/components/buttons/SelectButton';
import { CustomCheckBox } from '@/components/fields/CustomCheckBox';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import { readAgain } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { type LoadChoices, useChoices } from './useChoices';

type Props = {
  label: string;
  value: readonly string[];
  load: LoadChoices;
  onChange: (keys: readonly string[]) => void;
};

/** A multiple choice in a sheet, which only "Done" closes. */
export function ColorInput({ label, value, load, onChange }: Props) {
  const source = useChoices(load);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const toggle = (key: string) =>
    onChange(value.includes(key) ? value.filter((one) => one !== key) : [...value, key]);
  return (
    <>
      <SelectButton
        label={label}
        value={string.humanizeString(value.map((key) => source.data?.[key] ?? key).join(', '))}
        icon="add-circle"
        iconColor={appStyles.theme.getPrimaryText()}
        expanded={isOpen}
        onPress={() => {
          readAgain(source);
          setOpen(true);
        }}
      />
      <BottomSheetWithButtons
        isVisible={isOpen}
        onBack={() => undefined} // otherwise a browser's "back" leaves the form
        swipeDirection={null}
        buttons={[{ text: 'Done', onPress: close }]}
        renderContent={() => (
          <>
            <Text role="heading" style={styles.title}>
              Select all colors that apply
            </Text>
            <WhenLoaded answer={source} failure="The colors could not be loaded.">
              {(colors) => (
                <ScrollView style={styles.list} contentContainerStyle={styles.colors}>
                  {Object.entries(colors).map(([key, name]) => (
                    <CustomCheckBox
                      key={key}
                      title={name}
                      checked={value.includes(key)}
                      onPress={() => toggle(key)}
                      hitSlop={0} // the rows are high enough; larger touch areas would overlap
                      containerStyle={styles.color}
                    />
                  ))}
                </ScrollView>
              )}
            </WhenLoaded>
          </>
        )}
      />
    </>
  );
}

const { dimension, space, text } = appStyles;
const styles = createThemedStyles({
  title: { ...text.sectionTitle, padding: space.l, textAlign: 'center' },
  list: { maxHeight: 0.35 * dimension.fullHeight },
  colors: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.l },
  color: { width: '50%', minHeight: appStyles.touchTarget },
});
