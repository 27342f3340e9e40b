// eslint-disable-next-line no-restricted-imports -- everybody else takes it from here
import { FormProvider, useFormContext } from 'react-hook-form';
import { addBridge } from '../overlays/contextBridge';

addBridge(() => {
  const form = useFormContext();
  return function provide(sheet) {
    return form ? <FormProvider {...form}>{sheet}</FormProvider> : sheet;
  };
});

/** React Hook Form's own, for forms whose sheets and dialogs hold fields too. */
export { FormProvider };
