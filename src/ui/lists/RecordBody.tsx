import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { Loading } from '@/design/feedback/Loading';
import type { IconType } from '@/design/feedback/ToneIcon';
import { VStack } from '@/design/VStack';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';

type Props<Data> = {
  read: Pick<UseQueryResult<Data, unknown>, 'data' | 'isError' | 'refetch'>;
  icon: IconType;
  failed: string;
  children: (data: Data) => ReactNode;
};

/** One record from its loading on; what is known stays under a retry line when it can't be read again. */
export function RecordBody<Data>({ read: { data, isError, refetch }, icon, failed, children }: Props<Data>) {
  if (data === undefined)
    return isError ? <RetryState icon={icon} title={failed} onRetry={() => void refetch()} /> : <Loading />;
  return (
    <VStack className="gap-xl">
      {isError && <RetryAlert text={failed} onRetry={refetch} />}
      {children(data)}
    </VStack>
  );
}
