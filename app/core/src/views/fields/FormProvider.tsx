// eslint-disable-next-line no-restricted-imports -- everybody else takes it from here
import { FormProvider, useFormContext } from 'react-hook-form';
import { addBridge } from '../overlays/contextBridge';

addBridge(() => {
  const form = useFormContext();
  return function provide(sheet) {
    return form ? <FormProvider {...form}>{sheet}</FormProvider> : sheet;
  };
});

/** React Hook Form's provider, which also reaches fields in sheets and dialogs. */
export { FormProvider };
