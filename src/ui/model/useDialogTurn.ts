import { createStore, useStore } from '@/core/createStore';
import { useListed } from '@/ui/model/useListed';

const turns = createStore<readonly string[]>([]);

/** For dialogs that open by themselves: true while this one may show, so that one follows the other. */
export function useDialogTurn(key: string, wants: boolean) {
  useListed(turns, key, wants);
  const [ahead] = useStore(turns);
  return wants && ahead === key;
}
