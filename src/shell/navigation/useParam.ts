import { useLocalSearchParams, useNavigation } from 'expo-router';

/** One query parameter of this page, and a setter that adds no step to the history. */
export function useParam(name: string) {
  const given = useLocalSearchParams<Record<string, string | string[]>>()[name];
  const value = Array.isArray(given) ? given[0] : given;
  const navigation = useNavigation<{ setParams: (params: Record<string, string | undefined>) => void }>();
  const write = (next: string | undefined) => navigation.setParams({ [name]: next });
  // After signing in on a page of its own, expo-router comes back with a removed parameter as this word.
  return [value === 'undefined' ? undefined : value, write] as const;
}
