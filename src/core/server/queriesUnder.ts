/** A predicate for `invalidateQueries`: the queries whose path begins with one of these. */
export const queriesUnder =
  (...paths: string[]) =>
  ({ queryKey: [path] }: { queryKey: readonly unknown[] }) =>
    typeof path === 'string' && paths.some((one) => path.startsWith(one));
