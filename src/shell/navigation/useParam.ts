import { useLocalSearchParams, useNavigation } from 'expo-router';

/**
 * One parameter of the page's address, the first if it is given twice, and a way to change it that adds no step to the
 * history and never reaches another page.
 */
export function useParam(name: string) {
  const given = useLocalSearchParams<Record<string, string | string[]>>()[name];
  const navigation = useNavigation<{ setParams: (params: Record<string, string | undefined>) => void }>();
  const write = (value: string | undefined) => navigation.setParams({ [name]: value });
  return [Array.isArray(given) ? given[0] : given, write] as const;
}
