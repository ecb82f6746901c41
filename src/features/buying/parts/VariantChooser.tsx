import { createContext, type ReactNode, use, useState } from 'react';

import { usePath } from '@/core/router';
import { VariantPicker } from '@/features/buying/parts/VariantPicker';

/** `title` stands in until the product has been read. */
type Request = { slug: string; title?: string };

const ChooseContext = createContext<((request: Request) => void) | null>(null);

/** Stands around the screens: the one sheet through which every card puts its product into the cart. */
export function VariantChooser({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<Request>();
  const [open, setOpen] = useState(false);
  const choose = (wanted: Request) => {
    setRequest({ ...wanted });
    setOpen(true);
  };
  return (
    <ChooseContext value={choose}>
      {children}
      {request && <Chooser request={request} open={open} onClose={() => setOpen(false)} />}
    </ChooseContext>
  );
}

type ChooserProps = { request: Request; open: boolean; onClose: () => void };

/** Covers only the page of its card, and is there again for whoever comes back to it, as from making an account. */
function Chooser({ request, open, onClose }: ChooserProps) {
  const path = usePath();
  const [asked, setAsked] = useState({ request, path });
  if (asked.request !== request) setAsked({ request, path });
  return <VariantPicker key={request.slug} {...request} open={open && asked.path === path} onClose={onClose} />;
}

export function useChooseVariant() {
  const choose = use(ChooseContext);
  if (!choose) throw new Error('VariantChooser is missing above this card');
  return choose;
}
