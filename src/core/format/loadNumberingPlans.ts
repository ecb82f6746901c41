type NumberingPlans = typeof import('@/core/format/numberingPlans');

// Required on first use: an import would load all countries' number ranges when the app starts.
const numberingPlans = () => require('@/core/format/numberingPlans') as NumberingPlans;

export const loadNumberingPlans = async () => numberingPlans();

/** The functions for phone numbers; null while a browser loads them. */
export const useNumberingPlans = (): NumberingPlans | null => numberingPlans();
