import * as account from './accounts/account';
import * as notices from './accounts/notices';
import * as phoneProof from './accounts/phoneProof';
import * as signIn from './accounts/signIn';
import * as health from './health';
import * as threads from './messaging/threads';
import * as reviews from './reviews';

/** What the backend is made of; each is a `Room`, and they are seeded in this order. */
export const rooms = { health, signIn, account, phoneProof, notices, threads, reviews };
