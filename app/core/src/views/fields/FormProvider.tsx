// eslint-disable-next-line no-restricted-imports -- everybody else takes it from here
import { FormProvider, useFormContext } from 'react-hook-form';
import { addCompanion } from '../overlays/surroundings';

addCompanion(() => {
  const form = useFormContext();
  return function surround(sheet) {
    return form ? <FormProvider {...form}>{sheet}</FormProvider> : sheet;
  };
});

/** React Hook Form's own, for forms whose sheets and dialogs hold fields too. */
export { FormProvider };
