import { createContext, type ReactNode, use, useState } from 'react';

import { usePath } from '@/core/router';
import { VariantPicker } from '@/features/buying/parts/VariantPicker';
import { unitsOf } from '@/features/buying/rules/variants';
import { useCart } from '@/features/cart/model/CartProvider';

/** `title` is shown until the product has been read. */
type Request = { slug: string; title: string };

const ChooseContext = createContext<((request: Request) => void) | null>(null);

/** Stands around the screens. It holds the sheet that "Agregar" opens on every card, to choose a variant and add it. */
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
      {request && <ChooserSheet request={request} open={open} onClose={() => setOpen(false)} />}
    </ChooseContext>
  );
}

type SheetProps = { request: Request; open: boolean; onClose: () => void };

/** Shows only on the page where it was opened, and again on coming back to that page, as after signing up. */
function ChooserSheet({ request, open, onClose }: SheetProps) {
  const path = usePath();
  const [opened, setOpened] = useState({ request, path });
  if (opened.request !== request) setOpened({ request, path });
  return <VariantPicker key={request.slug} {...request} open={open && opened.path === path} onClose={onClose} />;
}

export type CardBuy = ReturnType<typeof useCardBuy>;

/** For a product's card: how many units the cart holds, and `onAdd`, which opens the sheet to add more. */
export function useCardBuy({ slug, name }: { slug: string; name: string }) {
  const { lines } = useCart();
  const choose = use(ChooseContext);
  if (!choose) throw new Error('VariantChooser is missing above this card');
  return { quantity: unitsOf(lines, slug), onAdd: () => choose({ slug, title: name }) };
}
