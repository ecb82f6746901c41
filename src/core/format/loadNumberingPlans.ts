type NumberingPlans = typeof import('@/core/format/numberingPlans');

// Required when first used: importing it would read all countries' number ranges at the app's start.
const numberingPlans = () => require('@/core/format/numberingPlans') as NumberingPlans;

export const loadNumberingPlans = async () => numberingPlans();

/** What reads and writes phone numbers; null while a browser fetches it. */
export const useNumberingPlans = (): NumberingPlans | null => numberingPlans();
