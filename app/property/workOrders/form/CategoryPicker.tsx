import { DropDown } from '@/components/fields/DropDown';
import type { OptionNode } from '@/components/overlays/NestedListDialog';
import type { Answers, CategoryEntry } from './questions';

type Props = {
  title: string;
  value: string;
  categories: readonly CategoryEntry[];
  disabled: boolean;
  onSelect: (answers: Answers) => void;
};

/** Categories expand to their sub-categories. Only a category without any can be selected itself. */
export function CategoryPicker({ categories, onSelect, ...field }: Props) {
  const picks: CategoryEntry[] = [];
  // Entries get their position as id: names and the service's ids aren't unique.
  const toNode = (entry: CategoryEntry): OptionNode => ({
    name: entry.name,
    id: entry.entries.length > 0 ? undefined : picks.push(entry),
    next_level: entry.entries.map(toNode),
  });
  return (
    <DropDown
      {...field}
      nested
      defaultText="Select one"
      options={categories.map(toNode)}
      onSelect={({ id }) => {
        const picked = picks[Number(id) - 1];
        if (picked) onSelect(picked.answers);
      }}
    />
  );
}
