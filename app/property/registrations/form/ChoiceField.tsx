import { DropDown } from '@/components/fields/DropDown';
import { type LoadChoices, useChoices } from './useChoices';

type Props = { label: string; value: string; load: LoadChoices; onChange: (key: string) => void };

export function ChoiceField({ label, value, load, onChange }: Props) {
  const source = useChoices(load);
  const choices = source.data ?? {};
  return (
    <DropDown
      title={label}
      source={source}
      value={choices[value] ?? value}
      options={Object.entries(choices).map(([key, name]) => ({ name, key }))}
      onSelect={({ key }) => onChange(key)}
    />
  );
}
