import type { ReactNode } from 'react';

import { Loading } from '@/design/feedback/Loading';
import type { IconType } from '@/design/feedback/ToneIcon';
import { VStack } from '@/design/VStack';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';

type Props<Data> = {
  read: { data: Data | undefined; isError: boolean; refetch: () => unknown };
  /** Of the page's retry state; a part of a page has none, and takes a line instead. */
  icon?: IconType;
  failed: string;
  children: (data: Data) => ReactNode;
};

/** One record from its loading on; what is known stays under a retry line when it can't be read again. */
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
