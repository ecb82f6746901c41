import { useLocalSearchParams, useNavigation } from 'expo-router';

/** One query parameter of this page, and a setter that adds no step to the history. */
export function useParam(name: string) {
  const given = useLocalSearchParams<Record<string, string | string[]>>()[name];
  const navigation = useNavigation<{ setParams: (params: Record<string, string | undefined>) => void }>();
  const write = (value: string | undefined) => navigation.setParams({ [name]: value });
  return [Array.isArray(given) ? given[0] : given, write] as const;
}
