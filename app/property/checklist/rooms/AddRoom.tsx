import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import type { ChecklistCategory } from '@core/api/types';
import { Icon } from '@core/views/pictures/Icon';
import { Touchable } from '@core/views/buttons/Touchable';
import { CheckBox } from '@/components/fields/CheckBox';
import { OutlinedTextInput } from '@/components/fields/OutlinedTextInput';
import { WhenLoaded } from '@/components/loading/WhenLoaded';
import { BottomSheetWithButtons } from '@/components/overlays/BottomSheetWithButtons';
import type { ServerData } from '@/store/hooks/server';
import { appStyles, createThemedStyles } from '@/theme';
import { isNameTaken, proposeName } from '../state/rooms/names';
import type { ChecklistRoom } from '../state/rooms/readRooms';

const isRoom = ({ category }: ChecklistCategory) => category !== 'Miscellieneous'; // the service's own spelling

type Props = {
  isVisible: boolean;
  categories: ServerData<readonly ChecklistCategory[]>;
  rooms: readonly ChecklistRoom[];
  onClose: () => void;
  onAdd: (name: string, category: ChecklistCategory) => void;
};

/** Needs a new `key` each time it opens, which clears the last choice. */
export function AddRoom({ isVisible, categories, rooms, onClose, onAdd }: Props) {
  const [category, setCategory] = useState<ChecklistCategory>();
  const [name, setName] = useState('');
  const [typed, setTyped] = useState(''); // may be empty, while `name` keeps its last value
  const [isNaming, setNaming] = useState(false);
  const [isTypeMissing, setTypeMissing] = useState(false);
  const content = useRef<ScrollView>(null);
  const isTaken = isNameTaken(rooms, name);

  /** Scrolls to the name field, which is at the end and shows the error. */
  const showField = () => isNaming && content.current?.scrollToEnd();
  function choose(chosen: ChecklistCategory) {
    setCategory(chosen);
    const proposed = proposeName(rooms, chosen);
    setName(proposed);
    setTyped(proposed);
    setTypeMissing(false);
  }
  function rename(text: string) {
    setTyped(text);
    if (text.trim()) setName(text);
  }
  function add() {
    if (!category) return setTypeMissing(true);
    if (isTaken) return setNaming(true); // the error is shown under the field
    onClose();
    onAdd(name.trim(), category);
  }

  return (
    <BottomSheetWithButtons
      isVisible={isVisible}
      onBackdropPress={onClose}
      buttons={[{ text: 'Add Room', onPress: add }]}
      renderContent={() => (
        <>
          <Text role="heading" style={styles.title}>
            Add a Room
          </Text>
          <ScrollView
            ref={content}
            onContentSizeChange={showField}
            onLayout={showField}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            <Text
              role={isTypeMissing ? 'alert' : undefined}
              style={[styles.label, isTypeMissing && styles.error]}
            >
              Room Type: {isTypeMissing && 'Please select a room type'}
            </Text>
            <WhenLoaded answer={categories} failure="The room types could not be loaded.">
              {(all) => (
                <View role="radiogroup" aria-label="Room Type" style={styles.types}>
                  {all.filter(isRoom).map((one) => (
                    <CheckBox
                      key={one.id}
                      checked={one.id === category?.id}
                      accessibilityLabel={one.category}
                      title={<TypeTexts {...one} />}
                      onPress={() => choose(one)}
                      style={styles.type}
                    />
                  ))}
                </View>
              )}
            </WhenLoaded>
            {category && (
              <View style={styles.naming}>
                <View style={styles.name}>
                  <Text style={styles.label}>Room Name:</Text>
                  <Text numberOfLines={appStyles.oneLine} style={styles.given}>
                    {name.trim()}
                  </Text>
                  <Touchable
                    accessibilityLabel="Change the name"
                    aria-expanded={isNaming}
                    onPress={() => setNaming(!isNaming)}
                    style={styles.pencil}
                  >
                    <Icon name="pencil" size={20} color={appStyles.theme.getPrimaryText()} />
                  </Touchable>
                </View>
                {isNaming && (
                  <OutlinedTextInput
                    label="Room Name"
                    value={typed}
                    maxLength={LONGEST_NAME}
                    onChangeText={rename}
                    error={isTaken ? 'Room name already in use' : undefined}
                    style={styles.field}
                  />
                )}
              </View>
            )}
          </ScrollView>
        </>
      )}
    />
  );
}

const TypeTexts = ({ category, infoBlurb }: ChecklistCategory) => (
  <>
    {category}
    {!!infoBlurb && <Text style={styles.blurb}>{`\n${infoBlurb}`}</Text>}
  </>
);

const LONGEST_NAME = 20;
const { size, space, text, theme, touchTarget } = appStyles;
const styles = createThemedStyles({
  content: { gap: space.s, paddingHorizontal: space.l, paddingBottom: space.m },
  title: { ...text.dialogTitle, paddingTop: space.l, paddingBottom: space.s, textAlign: 'center' },
  label: text.label,
  error: { color: theme.errorText },
  types: { flexDirection: 'row', flexWrap: 'wrap' },
  type: {
    width: '50%',
    minWidth: 110 * appStyles.fontScale, // one below the other when text is very large
    alignItems: 'flex-start',
    paddingRight: space.s,
  },
  blurb: text.small,
  naming: { borderTopWidth: size.thinLine, borderColor: theme.line4, paddingTop: space.s },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  given: { ...text.label, ...text.strong, flexShrink: 1 },
  pencil: { width: touchTarget, height: touchTarget, alignItems: 'center', justifyContent: 'center' },
  field: { width: '100%' },
});
