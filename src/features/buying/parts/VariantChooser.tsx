import { createContext, type ReactNode, use, useState } from 'react';

import { useOpenPageNow, usePath } from '@/core/openPage';
import { VariantPicker } from '@/features/buying/parts/VariantPicker';

/** `title` stands in until the product has been read. */
type Request = { slug: string; title?: string };

const ChooseContext = createContext<((request: Request) => void) | null>(null);

/**
 * Stands around the screens: the one sheet through which every card puts its product into the cart. It covers only the
 * page of that card, and is there again when one comes back from another, as from making an account.
 */
export function VariantChooser({ children }: { children: ReactNode }) {
  const path = usePath();
  const openPage = useOpenPageNow(); // with `path` itself, each step would draw all cards anew
  const [request, setRequest] = useState<Request>();
  const [openOn, setOpenOn] = useState<string | null>(null);
  const choose = (wanted: Request) => {
    setRequest(wanted);
    setOpenOn(openPage().path);
  };
  return (
    <ChooseContext value={choose}>
      {children}
      {request && (
        <VariantPicker key={request.slug} {...request} open={openOn === path} onClose={() => setOpenOn(null)} />
      )}
    </ChooseContext>
  );
}

export function useChooseVariant() {
  const choose = use(ChooseContext);
  if (!choose) throw new Error('VariantChooser is missing above this card');
  return choose;
}
