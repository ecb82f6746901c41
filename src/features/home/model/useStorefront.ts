/*
 * Joins the home's three catalogue requests and the single-store setting into one result, so that
 * the page can wait for its sections and retry them together.
 */
import { useListCategories, useListStores, useReadHome } from '@/api/catalogue/catalogue';
import { useSingleStore } from '@/api/useSingleStore';

/** The data of the home's sections. A section whose request fails is left out. */
export function useStorefront() {
  const home = useReadHome();
  const categories = useListCategories();
  const stores = useListStores();
  const singleStore = useSingleStore();
  const reads = [home, categories, stores];
  // A refresh that fails while older data is still there doesn't count, so its section stays.
  const failed = reads.filter((read) => read.isLoadingError);

  return {
    home: home.data,
    homePending: home.isPending,
    categories: categories.data,
    stores: singleStore ? undefined : stores.data,
    pending: reads.some((read) => read.isPending),
    failed: failed.length > 0,
    retry: () => Promise.all(failed.map((read) => read.refetch())),
  };
}
