import { useState } from 'react';
import { Text, View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { DateTime } from 'luxon';
import { useNow } from '@core/hooks/useNow';
import { SolidButton } from '@/components/buttons/SolidButton';
import { DateTimePicker } from '@/components/dates/DateTimePicker';
import { BackgroundWithTriangles } from '@/components/screens/BackgroundWithTriangles';
import { ScreenWithButtons } from '@/components/screens/ScreenWithButtons';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appStyles, createThemedStyles } from '@/theme';
import { useTarget } from '../parts/useTarget';
import type { SmartParams } from '../routes';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import { checkExpiration } from './checkCode';

type Props = NativeStackScreenProps<SmartParams, 'ExtendCode'>;

/** Changes when a temporary code expires. */
export default function ExtendCode({ route: { params }, navigation }: Props) {
  const { lockId, codeId } = params;
  const dispatch = useAppDispatch();
  const code = useTarget((state) => devicesSelector.findLockCode(state, lockId, codeId));
  const current = code?.expiration ? new Date(code.expiration * 1000) : undefined;
  const [next, setNext] = useState<Date>();
  const [isValid, setValid] = useState(false);
  const [isPickerOpen, setPickerOpen] = useState(false);
  const now = new Date(useNow());
  if (!code) return null;

  function pick(date: Date) {
    setPickerOpen(false);
    const problem = checkExpiration(date, current);
    setValid(!problem);
    if (problem) dispatch(messageAction.showFormMessage(problem));
    else setNext(date);
  }
  function save() {
    if (!next) return;
    if (next <= new Date()) return pick(next); // the picked time has passed while the screen was open
    dispatch(devicesAction.extendCode(lockId, codeId, Math.floor(next.getTime() / 1000)));
    navigation.goBack();
  }
  const shown = next ?? current;
  const end = shown && DateTime.fromJSDate(shown);
  return (
    <BackgroundWithTriangles offsetHeader>
      <ScreenWithButtons
        backgroundColor="transparent"
        headerText="Code Expires"
        buttons={[{ buttonText: 'save updates', disabled: !isValid, onPress: save }]}
      >
        <View style={styles.body}>
          {end && (
            <>
              <Text style={styles.date}>{end.toFormat('LLLL d, yyyy')}</Text>
              <Text style={styles.time}>
                {/* Shows the phone's time zone, since a travelling resident may be in another one than the door. */}
                {`@ ${end.toFormat('h:mm a').toLowerCase()}\n${end.toFormat('ZZZZZ')}`}
              </Text>
            </>
          )}
          <View style={styles.reset}>
            <SolidButton
              small
              text="reset"
              width={0.27 * dimension.fullWidth}
              backgroundColor="white"
              textColor={appStyles.theme.getPrimaryText()}
              onPress={() => setPickerOpen(true)}
            />
          </View>
        </View>
        <DateTimePicker
          mode="datetime"
          isVisible={isPickerOpen}
          date={shown}
          minimumDate={now}
          onConfirm={pick}
          onCancel={() => setPickerOpen(false)}
        />
      </ScreenWithButtons>
    </BackgroundWithTriangles>
  );
}

const { dimension, text } = appStyles;
const styles = createThemedStyles({
  body: { alignItems: 'center', gap: 0.03 * dimension.fullHeight },
  date: { ...text.amount, textAlign: 'center' },
  time: { ...text.lead, textAlign: 'center' },
  reset: { marginTop: 0.06 * dimension.fullHeight, borderRadius: 99, ...appStyles.shadowStyle },
});
