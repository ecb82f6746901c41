import { createContext, type ReactNode, use, useState } from 'react';

import { ImagePeek } from '@/ui/pictures/ImagePeek';

const PeekContext = createContext<((url: string) => void) | null>(null);

/** Wraps the screens, with one viewer for all their single pictures. `usePeekImage` opens it. */
export function ImagePeeker({ children }: { children: ReactNode }) {
  const [{ url, isOpen }, setShown] = useState({ url: '', isOpen: false });
  const peek = (wanted: string) => setShown({ url: wanted, isOpen: true });
  return (
    <PeekContext value={peek}>
      {children}
      {url !== '' && <ImagePeek url={url} isOpen={isOpen} onClose={() => setShown({ url, isOpen: false })} />}
    </PeekContext>
  );
}

export function usePeekImage() {
  const peek = use(PeekContext);
  if (!peek) throw new Error('ImagePeeker is missing above this picture');
  return peek;
}
