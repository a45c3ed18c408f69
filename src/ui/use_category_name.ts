import { useStore } from 'jotai';
import type { Cached } from '../logic/container';
import { useCached } from './use_cached';
import type { NamedCategory, NamingService } from './widgets/category_dialogs';
import { mustChange } from './widgets/database_write';

/** The name of one of the user's own categories as it is now, and how to change it. */
export function useCategoryName(
  categories: Cached<readonly NamedCategory[]>,
  service: NamingService,
  { id, name: nameBefore }: NamedCategory,
) {
  const container = useStore();
  const name = useCached(categories)?.value?.find((category) => category.id === id)?.name ?? nameBefore;

  async function rename(name: string) {
    await mustChange(service.updateCategory(id, name));
    await container.get(categories).catch(() => {}); // the name before does not show once more
  }
  return { name, rename };
}
