import { act, waitFor } from '@testing-library/react-native';

import { cartGateway, type CartLine } from '@/api/cartGateway';
import { getProduct } from '@/api/catalog/catalog';
import { asVariantLine } from '@/api/products';
import { useSession } from '@/core/session/SessionProvider';
import { cartStorage } from '@/core/storage';
import { useCartModel } from '@/features/cart/model/useCartModel';

import { samples } from '../../../../backend/catalogue/samples';
import type { Db } from '../../../../backend/db';
import { PASSWORD, people } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

type Start = Parameters<typeof renderModel>[1];

const open = (start?: Start) =>
  renderModel(() => ({ cart: useCartModel({ gateway: cartGateway, storage: cartStorage }), ...useSession() }), start);

type App = Awaited<ReturnType<typeof open>>;

async function lineOf(slug: string): Promise<Omit<CartLine, 'quantity'>> {
  const product = await getProduct(slug);
  return asVariantLine(product, product.variants[0]!);
}

const stored = async () => JSON.parse((await cartStorage.get()) ?? 'null') as CartLine[] | null;
const quantities = ({ model }: App) => model.cart.lines.map(({ quantity }) => quantity);
const signIn = ({ model }: App) => model.signInWithPassword(people.customer.email, PASSWORD);
const variantOf = (db: Db, slug: string) => [...db.products.values()].find((one) => one.slug === slug)!.variants[0]!;

async function fill(app: App) {
  const lines = await Promise.all([samples.plain, samples.sizes, samples.lastThree].map(lineOf));
  await act(async () => {
    for (const line of lines) await app.model.cart.add(line, 3);
  });
  return lines;
}

beforeEach(() => cartStorage.clear());

test("a guest's cart goes to the account at sign-in, which tells what fell short", async () => {
  const app = await open();
  const [kept, gone, fewer] = await fill(app);
  expect(quantities(app)).toEqual([3, 3, 3]);
  variantOf(app.db, samples.sizes).stock = 0;
  variantOf(app.db, samples.lastThree).stock = 1;

  await act(() => signIn(app));
  await waitFor(() => expect(quantities(app)).toEqual([3, 1]));
  expect(app.model.cart.merged).toMatchObject({
    cause: 'signIn',
    dropped: [{ variantId: gone!.variantId, reason: 'out_of_stock' }],
    trimmed: [{ variantId: fewer!.variantId, asked: 3, kept: 1 }],
  });
  expect(app.model.cart.quantityOf(kept!.variantId)).toBe(3);
  expect(await stored()).toBeNull();
});
