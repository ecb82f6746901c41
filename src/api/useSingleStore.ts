import { useReadConfig } from '@/api/config/config';

/** Whether customers see one shop, without stores' names and pickup; not before that is known. */
export const useSingleStore = () => useReadConfig().data?.single_store === true;
