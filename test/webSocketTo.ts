import type { Db } from '../backend/db';
import { connect, type Socket } from '../backend/signals';

/** A `WebSocket` class that connects to a backend in the same process. */
export const webSocketTo = (db: Db) =>
  class {
    static readonly OPEN = 1;
    readyState = 0;
    onopen?: () => void;
    onmessage?: (event: { data: string }) => void;
    onerror?: () => void;
    onclose?: (event: { code: number }) => void;

    #socket: Socket = {
      send: (data) => this.#later(() => this.readyState === 1 && this.onmessage?.({ data })),
      close: (code) => this.#later(() => this.#end(code)),
      drop: () => this.#later(() => this.#end(1006)),
    };
    #line = connect(db, this.#socket);

    constructor(readonly url: string) {
      this.#later(() => {
        if (this.readyState !== 0) return;
        this.readyState = 1;
        this.onopen?.();
      });
    }

    send(text: string) {
      if (this.readyState !== 1) throw new Error('The socket is not open');
      this.#later(() => this.#line.receive(text));
    }

    /** If the backend has dropped the connection, no close event follows. */
    close(code = 1000) {
      if (db.sockets.has(this.#socket)) this.#end(code);
    }

    #end(code: number) {
      if (this.readyState > 1) return;
      this.readyState = 2;
      this.#later(() => {
        this.readyState = 3;
        this.#line.ended();
        if (code === 1006) this.onerror?.();
        this.onclose?.({ code });
      });
    }

    /** Events come after the current code has finished, as with a real WebSocket. */
    #later(work: () => void) {
      queueMicrotask(work);
    }
  };
