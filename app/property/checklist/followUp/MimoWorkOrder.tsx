import { useAppSelector } from '@/store/hooks';
import { setupSelector } from '@/store/setup/selectors';
import { SavedChecklist } from '../parts/SavedChecklist';
import { IntegratedForm } from './IntegratedForm';
import { StandaloneForm } from './StandaloneForm';

/** What the property has to know before it repairs what the inspection found. */
export default function MimoWorkOrder() {
  const { standalone_work_orders } = useAppSelector(setupSelector.getSettings);
  const Form = standalone_work_orders ? StandaloneForm : IntegratedForm;
  return <SavedChecklist>{(checklist) => <Form {...checklist} />}</SavedChecklist>;
}
