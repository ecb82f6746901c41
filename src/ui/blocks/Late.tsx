import { type ComponentType, useEffect, useState } from 'react';

type Props<Own> = { part: () => Promise<ComponentType<Own>>; props: Own };

const arrived = new Map<unknown, unknown>();

/** Something that comes by itself, once a browser has fetched its code; as nobody asked for it, a failure isn't told. */
export function Late<Own extends object>({ part, props }: Props<Own>) {
  const [Part, setPart] = useState(() => arrived.get(part) as ComponentType<Own> | undefined);

  useEffect(() => {
    const show = (fetched: ComponentType<Own>) => {
      arrived.set(part, fetched);
      setPart(() => fetched);
    };
    if (!Part) part().then(show, () => null);
  }, [Part, part]);

  return Part ? <Part {...props} /> : null;
}
