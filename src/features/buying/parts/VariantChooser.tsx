import { createContext, type ReactNode, use, useState } from 'react';

import { VariantPicker } from '@/features/buying/parts/VariantPicker';

/** `title` stands in until the product has been read. */
type Request = { slug: string; title?: string };

const ChooseContext = createContext<((request: Request) => void) | null>(null);

/** Stands around the screens: the one sheet through which every card puts its product into the cart. */
export function VariantChooser({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<Request>();
  const [open, setOpen] = useState(false);
  const choose = (wanted: Request) => {
    setRequest(wanted);
    setOpen(true);
  };
  return (
    <ChooseContext value={choose}>
      {children}
      {request && <VariantPicker key={request.slug} {...request} open={open} onClose={() => setOpen(false)} />}
    </ChooseContext>
  );
}

export function useChooseVariant() {
  const choose = use(ChooseContext);
  if (!choose) throw new Error('VariantChooser is missing above this card');
  return choose;
}
