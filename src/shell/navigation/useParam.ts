import { useLocalSearchParams, useNavigation } from 'expo-router';

/** One query parameter of this page, and a setter that adds no step to the history. */
export function useParam(name: string) {
  const given = useLocalSearchParams<Record<string, string | string[]>>()[name];
  const value = Array.isArray(given) ? given[0] : given;
  const navigation = useNavigation<{ setParams: (params: Record<string, string | undefined>) => void }>();
  const write = (next: string | undefined) => navigation.setParams({ [name]: next });
  // expo-router writes a removed parameter as "undefined" into the path that leads back from the sign-in.
  return [value === 'undefined' ? undefined : value, write] as const;
}
