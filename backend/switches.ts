import type { Db } from './db';
import type { Operations } from './operations';

/** A fault of an operation, or of the live channel. */
export type Fault = {
  /** Delays the answer by milliseconds or until the promise resolves. The work itself is done at once. */
  wait?: number | Promise<unknown>;
  /** Breaks the connection before the request is handled, or after it. */
  lose?: 'request' | 'answer';
  /** Refuses the request. For the live channel, `status` is the closing code. */
  refuse?: { status: number; detail?: unknown; error?: string };
  /** Called when the request arrives. */
  before?: () => void;
  /** The number of calls that are affected. Without it, all are until the switch is deleted. */
  times?: number;
};

/** By operation. "*" applies to all operations without a switch of their own. */
export type Switches = Map<keyof Operations | 'sockets' | '*', Fault>;

/** What `fetch` throws when the connection fails. */
export class ConnectionLost extends TypeError {
  override message = 'Network request failed';
}

export function takeFault({ switches }: Db, name: keyof Operations | 'sockets'): Fault {
  const key = switches.has(name) ? name : '*';
  const fault = switches.get(key);
  if (fault?.times !== undefined && --fault.times <= 0) switches.delete(key);
  fault?.before?.();
  return fault ?? {};
}

export const delay = (wait: Fault['wait']) =>
  typeof wait === 'number' ? new Promise((resolve) => setTimeout(resolve, wait)) : wait;
