import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { SavedChecklist } from '../parts/SavedChecklist';
import { IntegratedForm } from './IntegratedForm';
import { StandaloneForm } from './StandaloneForm';

/** Questions about the repairs that the inspection led to. */
export default function MimoWorkOrder() {
  const { standalone_work_orders } = useAppSelector(setupSelector.getSettings);
  const Form = standalone_work_orders ? StandaloneForm : IntegratedForm;
  return <SavedChecklist>{(checklist) => <Form {...checklist} />}</SavedChecklist>;
}
