import { DropDown } from '@/components/fields/DropDown';
import { type LoadChoices, useChoices } from './useChoices';

type Props = { label: string; value: string; load: LoadChoices; onChange: (key: string) => void };

export function ChoiceField({ label, value, load, onChange }: Props) {
  const choices = useChoices(load);
  return (
    <DropDown
      title={label}
      value={choices[value] ?? value}
      options={Object.entries(choices).map(([key, name]) => ({ name, key }))}
      onSelect={({ key }) => onChange(key)}
    />
  );
}
