export const selectText = (field: unknown) => (field as HTMLInputElement).select();
