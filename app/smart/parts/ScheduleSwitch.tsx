import { Switch, type StyleProp, type ViewStyle } from 'react-native';
import { pressed } from '@core/services/signals';
import { enlargeArea } from '@core/views/buttons/switchArea';
import { appStyles } from '@/theme';

type Props = {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

export function ScheduleSwitch({ label, value, onValueChange, style }: Props) {
  const { isDefault, getAccent, getAccentDark25, getLine1, getPrimary, getPrimaryLight15 } = appStyles.theme;
  const [track, thumb] = isDefault() ? [getAccentDark25(), getAccent()] : [getPrimary(), getPrimaryLight15()];
  function change(next: boolean) {
    pressed.tell();
    onValueChange(next);
  }
  return (
    <Switch
      ref={enlargeArea}
      aria-label={label}
      value={value}
      onValueChange={change}
      trackColor={{ false: getLine1(), true: track }}
      ios_backgroundColor={getLine1()}
      thumbColor={value ? thumb : 'white'}
      {...{ activeThumbColor: thumb }} // only react-native-web knows this one
      style={style}
    />
  );
}
