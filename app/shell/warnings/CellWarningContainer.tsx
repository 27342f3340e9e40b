import { useEffect } from 'react';
import { tracker } from '@core/services/tracker';
import { lazyView } from '@core/views/loading/lazyView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { investigatorAction } from '@/smart/state/investigator/actions';
import { investigatorSelector } from '@/smart/state/investigator/selectors';
import { OnDemand } from '../OnDemand';

const CellWarning = lazyView(() => import('./CellWarning'));

/** Shown when the hub has lost the internet and uses its cellular connection. */
export function CellWarningContainer() {
  const dispatch = useAppDispatch();
  const showCellWarning = useAppSelector(investigatorSelector.getShowCellWarning);

  useEffect(() => {
    if (showCellWarning) tracker.logEvent('CONNECTIVITY_WARNING_SHOWN');
  }, [showCellWarning]);

  return (
    <OnDemand when={showCellWarning}>
      {() => (
        <CellWarning
          showCellWarning={showCellWarning}
          hideCellWarning={() => dispatch(investigatorAction.hideCellWarning())}
        />
      )}
    </OnDemand>
  );
}
