export type User = { id: string; name: string };

export const emptyDb = () => ({ users: new Map<string, User>() });
export type Db = ReturnType<typeof emptyDb>;
