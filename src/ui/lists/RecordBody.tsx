import type { ReactNode } from 'react';

import { Loading } from '@/design/feedback/Loading';
import type { IconType } from '@/design/feedback/ToneIcon';
import { VStack } from '@/design/VStack';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';

type Props<Data> = {
  read: { data: Data | undefined; isError: boolean; refetch: () => unknown };
  /**
   * For a record that is the whole page: the icon of its error state. Without it, loading and errors take a single
   * line.
   */
  icon?: IconType;
  failed: string;
  children: (data: Data) => ReactNode;
};

/** A record with its loading and error states. If a refetch fails, the old data stays below an alert. */
export function RecordBody<Data>({ read, icon, failed, children }: Props<Data>) {
  const { data, isError, refetch } = read;
  if (data === undefined && !isError) return <Loading size={icon ? 'page' : 'inline'} />;
  if (data === undefined && icon) return <RetryState icon={icon} title={failed} onRetry={() => void refetch()} />;
  return (
    <VStack className={icon ? 'gap-xl' : 'gap-md'}>
      {isError && <RetryAlert text={failed} onRetry={refetch} />}
      {data !== undefined && children(data)}
    </VStack>
  );
}
