import { useState } from 'react';
import { View } from 'react-native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { KeyboardAvoidingView } from '@core/views/phone/KeyboardAvoidingView';
import { SolidButton } from '@/components/buttons/SolidButton';
import { TextInputWithBorder } from '@/components/fields/TextInputWithBorder';
import { BackgroundWithTriangles } from '@/components/screens/BackgroundWithTriangles';
import { ScreenWithHeader } from '@/components/screens/ScreenWithHeader';
import { useAppDispatch } from '@/store/hooks';
import { messageAction } from '@/store/message/actions';
import { appStyles } from '@/theme';
import { useTarget } from '../parts/useTarget';
import type { SmartParams } from '../routes';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import { checkCode } from './checkCode';

type Props = NativeStackScreenProps<SmartParams, 'CreateCode'>;

/** Creates a code, or edits the one with the `codeId`. */
export default function CreateCode({ route: { params }, navigation }: Props) {
  const { lockId } = params;
  const dispatch = useAppDispatch();
  const before = useTarget((state) =>
    'codeId' in params
      ? devicesSelector.findLockCode(state, lockId, params.codeId)
      : { type: params.type, code: '' },
  );
  const [digits, setDigits] = useState(before?.code ?? '');
  const [error, setError] = useState<string>();
  if (!before) return null;

  function save({ type, code }: { type: string; code: string }) {
    const problem = checkCode(digits, code);
    setError(problem);
    if (problem) return void dispatch(messageAction.showFormMessage(problem));
    dispatch(
      'codeId' in params
        ? devicesAction.editCode(lockId, params.codeId, digits)
        : devicesAction.createCode({ id: lockId, codeValue: digits, codeType: type }),
    );
    navigation.goBack();
  }
  return (
    <BackgroundWithTriangles offsetHeader>
      <KeyboardAvoidingView style={styles.clear}>
        <ScreenWithHeader headerText={`${'codeId' in params ? 'Edit' : 'Add'} ${before.type} code`}>
          <View style={styles.form}>
            <TextInputWithBorder
              autoFocus
              aria-label="Code"
              keyboardType="numeric"
              maxLength={6}
              value={digits}
              {...(error && { error })}
              onChangeText={(text) => {
                setDigits(text);
                setError(undefined);
              }}
              onSubmitEditing={() => save(before)}
              style={styles.field}
            />
            <SolidButton text="Save" width={WIDTH} onPress={() => save(before)} />
          </View>
        </ScreenWithHeader>
      </KeyboardAvoidingView>
    </BackgroundWithTriangles>
  );
}

const WIDTH = 0.8 * appStyles.dimension.fullWidth;
const styles = {
  clear: { backgroundColor: 'transparent' },
  form: { alignItems: 'center', gap: appStyles.space.xl },
  field: { width: WIDTH, textAlign: 'center', fontSize: appStyles.font.size.l, letterSpacing: 4 },
} as const;
