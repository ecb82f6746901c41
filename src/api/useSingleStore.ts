import { useReadConfig } from '@/api/config/config';

/** Whether customers see a single shop, without store names and pickup. False until the configuration has loaded. */
export const useSingleStore = () => useReadConfig().data?.single_store === true;
