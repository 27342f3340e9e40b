import { type ComponentProps, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import type { Id } from '@core/api/types';
import { useNow } from '@core/hooks/useNow';
import { ActionButton, roomForActionButton } from '@/components/buttons/ActionButton';
import { JumpingDots } from '@/components/loading/JumpingDots';
import { TryAgain } from '@/components/loading/TryAgain';
import { EmptyBackgroundWithMessage } from '@/components/screens/EmptyBackgroundWithMessage';
import { authSelector } from '@/store/authorization/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { appStyles, createThemedStyles } from '@/theme';
import { appMessages } from '@/vocabulary/appMessages';
import { commonHelpers } from '@/vocabulary/commonHelpers';
import { deviceTypes } from '@/vocabulary/devices';
import { devicesAction } from '../state/devices/actions';
import { devicesSelector } from '../state/devices/selectors';
import type { ThermostatView } from '../state/devices/views';
import { Lock } from './Lock';
import { ScheduleToggle } from './ScheduleToggle';
import { Switches } from './Switches';
import { ThermActions } from './ThermActions';
import { Thermostat } from './Thermostat';

const places: ComponentProps<typeof ActionButton>['actionButtonItems'] = [
  { title: 'Schedule', routeName: 'Schedule', icon: 'calendar-outline' },
  { title: 'History', routeName: 'History', icon: 'time-outline' },
  { title: 'Add', routeName: 'AddDevice', icon: 'add' },
];

export function Dashboard() {
  const hasHome = useAppSelector(authSelector.getUnitId) !== undefined;
  const isWaiting = useAppSelector(devicesSelector.isWaitingForDevices);
  const [firstName] = useAppSelector(authSelector.getUserName).split(' ');
  const timeOfDay = commonHelpers.getTimeBasedGreeting(useNow());
  const [chosenId, setChosenId] = useState<Id>();
  const [isSheetVisible, setSheetVisible] = useState(false);
  function showThermActions({ id }: ThermostatView) {
    setChosenId(id);
    setSheetVisible(true);
  }

  if (!hasHome) return <EmptyBackgroundWithMessage message={appMessages.noHome} />;
  if (isWaiting) return <JumpingDots />;
  return (
    <View style={styles.screen}>
      <ScheduleToggle />
      <ScrollView contentContainerStyle={styles.content}>
        {!!firstName && (
          <Text role="heading" style={styles.greeting}>
            {`Good ${timeOfDay} ${firstName}!`}
          </Text>
        )}
        <Devices showThermActions={showThermActions} />
        <Switches />
      </ScrollView>
      <ThermActions deviceId={chosenId} isVisible={isSheetVisible} hide={() => setSheetVisible(false)} />
      <ActionButton actionButtonItems={places} />
    </View>
  );
}

type DevicesProps = { showThermActions: (item: ThermostatView) => void };

/** Locks and thermostats, in the order of the device list. */
function Devices({ showThermActions }: DevicesProps) {
  const dispatch = useAppDispatch();
  const devices = useAppSelector(devicesSelector.getAdjustedNonSwitches);
  const areMissing = useAppSelector(devicesSelector.areDevicesMissing);
  if (areMissing)
    return (
      <TryAgain
        message="Your devices could not be loaded."
        onRetry={() => dispatch(devicesAction.fetchDevices())}
      />
    );
  return (
    <View>
      {devices.map((item) =>
        item.type === deviceTypes.LOCK ? (
          <Lock key={item.id} item={item} />
        ) : (
          <Thermostat key={item.id} item={item} showThermActions={showThermActions} />
        ),
      )}
    </View>
  );
}

const { color, dimension, space, text } = appStyles;

const styles = createThemedStyles({
  screen: { flex: 1, backgroundColor: color.screenBg },
  /** The gap is small, so that even a small phone shows the upper edge of the switches below four devices. */
  content: { gap: space.m, paddingTop: space.l, ...roomForActionButton },
  greeting: { ...text.screenTitle, paddingHorizontal: 0.1 * dimension.fullWidth },
});
