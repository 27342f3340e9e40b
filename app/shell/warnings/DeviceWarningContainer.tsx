import { useEffect } from 'react';
import { tracker } from '@core/services/tracker';
import { lazyView } from '@core/views/loading/lazyView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { investigatorAction } from '@/smart/state/investigator/actions';
import { investigatorSelector } from '@/smart/state/investigator/selectors';
import { OnDemand } from '../OnDemand';

const DeviceWarning = lazyView(() => import('./DeviceWarning'));

/** Shown when devices in the home don't report as expected. */
export function DeviceWarningContainer() {
  const dispatch = useAppDispatch();
  const { showStateWarning, devices } = useAppSelector(investigatorSelector.getShowStateWarning);

  useEffect(() => {
    if (showStateWarning) tracker.logEvent('DEVICE_WARNING_SHOWN', { devices: JSON.stringify(devices) });
  }, [showStateWarning, devices]);

  return (
    <OnDemand when={showStateWarning}>
      {() => (
        <DeviceWarning
          showStateWarning={showStateWarning}
          devices={devices}
          hideDeviceStateWarning={() => dispatch(investigatorAction.hideDeviceStateWarning())}
        />
      )}
    </OnDemand>
  );
}
