// Measures how smoothly long lists scroll and the wheel spins on a slow phone.
import { chatter, pastChats } from '../../backend/history/chats';
import { DOWN, reportFrames } from './frameRate';
import { onAPhone, startAt } from './slowPhone';

/** Seconds to scroll through the home page's sections and a hundred rows. */
const THROUGH_THE_HOME = 25;
const CHAT_LINES = 1000;
const THROUGH_THE_CHAT = 32;
/** Seconds for a spin with its confetti. */
const SPIN = 8.5;

async function main() {
  await onAPhone('customer', async (page, db) => {
    await startAt(page, '/');
    await reportFrames('the home at rest', page, 0, 5);
    await reportFrames('the home, scrolled', page, DOWN, THROUGH_THE_HOME);

    const [shelf] = db.categories.values();
    for (const product of db.products.values()) product.category_id = shelf!.id;
    await startAt(page, `/category/${shelf!.slug}`);
    await reportFrames('a shelf that holds every product, scrolled', page, DOWN, 10);

    const thread = db.threads.get(pastChats.long)!;
    chatter(db, thread, CHAT_LINES - thread.messages.length);
    await startAt(page, `/messages/${thread.id}`);
    await reportFrames(`a chat, back through ${CHAT_LINES} lines`, page, -DOWN, THROUGH_THE_CHAT);
  });

  await onAPhone(
    'customer',
    async (page) => {
      await startAt(page, '/');
      await page.getByRole('button', { name: 'Girar' }).last().click();
      await reportFrames('a spin with its confetti', page, 0, SPIN);
    },
    { greeted: true },
  );
}

void main();
