import { useState } from 'react';
import { api } from '@core/api';
import { authSelector } from '@/store/authorization/selectors';
import { useAppSelector } from '@/store/hooks';
import { useServerData } from '@/store/hooks/server';
import { setupSelector } from '@/store/setup/selectors';
import { appMessages } from '@/vocabulary/appMessages';
import { WorkOrderForm } from './WorkOrderForm';

/**
 * Residents can describe the problem or call for help while the property's questions are still loading. If the
 * questions can't be loaded, the description alone is enough.
 */
export function WorkOrder({ onSubmit }: { onSubmit: () => void }) {
  const unitId = useAppSelector(authSelector.getUnitId);
  const service = useAppSelector(setupSelector.getSettings).work_order_api_url;
  const questions = useServerData(
    () => api.getWorkOrderOptions(service, unitId),
    appMessages.failedToFetchWorkOrderOptions,
  );
  const [submitted, setSubmitted] = useState(0);

  return (
    <WorkOrderForm
      key={submitted} // resets the form
      isFirst={submitted === 0}
      asked={questions}
      onDone={() => {
        setSubmitted(submitted + 1);
        onSubmit();
      }}
    />
  );
}
