import type { StyleProp, ViewStyle } from 'react-native';
import type { Facility } from '@core/api/types';
import { Drawing, type Shape } from '@core/views/pictures/Drawing';
import { TouchableNative } from '@/components/buttons/TouchableNative';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles } from '@/theme';
import { amenityAction } from '../../state/actions';
import { amenitySelector } from '../../state/selectors';

type Props = { facility: Facility; size: number; style?: StyleProp<ViewStyle> };

export function PinButton({ facility: { facilityUuid, name }, size, style }: Props) {
  const dispatch = useAppDispatch();
  const isPinned = useAppSelector(amenitySelector.getPinned).includes(facilityUuid);
  return (
    <TouchableNative
      accessibilityLabel={`Pin ${name ?? 'amenity'} to top`}
      aria-selected={isPinned}
      onPress={() => dispatch(amenityAction.pinFacility(facilityUuid, !isPinned))}
      style={[styles.button, style]}
    >
      <Drawing plane={[24, 24]} shapes={isPinned ? filledTack : tack} width={size} style={styles.tack} />
    </TouchableNative>
  );
}

const body = 'M8 3h8v2l-1.5 1v4.5L17.5 13v2h-11v-2l3-2.5V6L8 5z';
const line = { stroke: 'white', strokeWidth: 1.6 };
const tack: Shape[] = [
  { d: body, ...line },
  { d: 'M12 15v6', ...line },
];
const filledTack: Shape[] = [{ d: `${body}z`, fill: 'white' }, ...tack];

const { radius, touchTarget } = appStyles;
const styles = {
  button: {
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  tack: { transform: [{ rotate: '35deg' }] },
} as const;
