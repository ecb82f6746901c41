import type { Db } from './db';
import type { Operations } from './operations';

/** What goes wrong with an operation, or with the live channel. */
export type Fault = {
  /** The work is done at once, but the answer comes after so many milliseconds, or when the promise is kept. */
  wait?: number | Promise<unknown>;
  /** The connection breaks: before the backend has seen the request, or after it has done the work. */
  lose?: 'request' | 'answer';
  /** For the live channel, `status` is the code it closes with. */
  refuse?: { status: number; detail?: unknown; error?: string };
  /** Runs as the request arrives. */
  before?: () => void;
  /** For so many calls; otherwise until the switch is deleted. */
  times?: number;
};

/** By operation; "*" stands for all that have no switch of their own. */
export type Switches = Map<keyof Operations | 'sockets' | '*', Fault>;

/** What a request without an answer looks like to `fetch`. */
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

export const waited = (wait: Fault['wait']) =>
  typeof wait === 'number' ? new Promise((resolve) => setTimeout(resolve, wait)) : wait;
