import { useState } from 'react';
import { View } from 'react-native';
import { appStyles } from '@/theme';
import { thermModes } from '@/vocabulary/devices';
import { ConfirmBtn } from '../parts/ConfirmBtn';
import { type Setpoints, step } from './setpoints';
import { type Kind, TempController } from './TempController';

type Props = {
  setpoints: Setpoints;
  systemMode: string;
  onDone: (setpoints: Setpoints) => void;
};

const kindsOf: Partial<Record<string, Kind[]>> = {
  [thermModes.AUTO]: ['heat', 'cool'],
  [thermModes.HEAT]: ['heat'],
  [thermModes.COOL]: ['cool'],
};

/** Shows the setpoints of the mode. Nothing is sent before "Done". */
export function ChangeTemp({ setpoints: initial, systemMode, onDone }: Props) {
  const [setpoints, setSetpoints] = useState(initial);
  const kinds = kindsOf[systemMode] ?? [];
  return (
    <View style={styles.screen}>
      {kinds.map((kind, index) => (
        <TempController
          key={kind}
          kind={kind}
          value={setpoints[kind]}
          onStep={(of, by) => setSetpoints((current) => step(current, of, by))}
          isNarrow={kinds.length > 1}
          corner={kinds.length > 1 && index === 0 ? 'lowerRight' : 'upperLeft'}
        />
      ))}
      <ConfirmBtn
        isOver
        text="Done"
        onPress={() => onDone(setpoints)}
        {...(kinds.length > 0 && { buttonColor: 'white', textColor: appStyles.theme.getPrimaryText() })}
      />
    </View>
  );
}

const styles = { screen: { flex: 1, flexDirection: 'row' } } as const;
