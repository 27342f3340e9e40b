/*
 * Edits the heat and cool setpoints that the current mode uses, and hands over the differences on
 * "Done". Steps collect in local state as a pair: the setpoints as they were at the first press,
 * and as they are now. `getChanges` compares the two.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { appStyles } from '@/theme';
import { thermModes } from '@/vocabulary/devices';
import { ChangeGuard } from '../parts/ChangeGuard';
import { ConfirmBtn } from '../parts/ConfirmBtn';
import { getChanges, refusals, type Setpoints, step } from './setpoints';
import { type Kind, TempController } from './TempController';

type Props = {
  setpoints: Setpoints;
  systemMode: string;
  /** Called with only the setpoints that were changed. */
  onDone: (changes: Setpoints) => void;
};

/**
 * The order matters: in auto mode heat comes first and gets the `lowerRight` corner, cool the
 * other. A mode missing here has no setpoints, and its message is shown instead.
 */
const kindsOf: Partial<Record<string, Kind[]>> = {
  [thermModes.AUTO]: ['heat', 'cool'],
  [thermModes.HEAT]: ['heat'],
  [thermModes.COOL]: ['cool'],
};

/** Shows the setpoints of the mode, and follows changes that others make until the first press. "Done" sends them. */
export function ChangeTemp({ setpoints, systemMode, onDone }: Props) {
  // Rebuilt from the props on each render, and used as long as `edit` has no state. The first step
  // stores it, which freezes `before`: if heat was 68 then and somebody sets 70 later, the
  // comparison still starts from 68. Later steps build on the stored `now`, even when called
  // through a callback from an earlier render.
  const untouched = { before: setpoints, now: setpoints };
  const [edit = untouched, setEdit] = useState<typeof untouched>();
  const kinds = kindsOf[systemMode] ?? [];
  return (
    <View style={styles.screen}>
      {kinds.map((kind, index) => (
        <TempController
          key={kind}
          kind={kind}
          value={edit.now[kind]}
          onStep={(of, by) => setEdit(({ before, now } = untouched) => ({ before, now: step(now, of, by) }))}
          isNarrow={kinds.length > 1}
          corner={kinds.length > 1 && index === 0 ? 'lowerRight' : 'upperLeft'}
        />
      ))}
      {/* somebody else at home has chosen a mode without setpoints */}
      {kinds.length === 0 && <EmptyBackgroundWithMessage message={refusals[systemMode] ?? ''} style={fill} />}
      <ChangeGuard state={systemMode} />
      <ConfirmBtn
        isOver
        text="Done"
        onPress={() => onDone(getChanges(edit.before, edit.now))}
        {...(kinds.length > 0 && { buttonColor: 'white', textColor: appStyles.theme.getPrimaryText() })}
      />
    </View>
  );
}

const fill = { flex: 1 };
const styles = { screen: { flex: 1, flexDirection: 'row' } } as const;
