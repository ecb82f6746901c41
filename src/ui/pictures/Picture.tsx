import { Image } from 'expo-image';

import { motion } from '@/design/tokens/motion';

type PictureProps = {
  uri: string;
  /** For a protected picture: `useApiImage` returns its `uri` and `headers`. */
  headers?: Record<string, string>;
  fit?: 'cover' | 'contain';
  /** For screen readers, which skip a picture without it. */
  label?: string;
  /** The URL of a smaller copy in the cache, shown while this one loads. */
  placeholder?: string;
  onLoad?: () => void;
  /** The frame then stays empty. */
  onError?: () => void;
};

const FILLED = { width: '100%', height: '100%' } as const;

/** A picture from the network. It fills its parent, which sets its size and corners. */
export function Picture({ uri, headers, fit = 'cover', label = '', placeholder, onLoad, onError }: PictureProps) {
  return (
    <Image
      source={{ uri, headers, cacheKey: uri }} // without the token in the headers, which changes
      recyclingKey={uri} // a recycled row doesn't keep showing its last picture
      contentFit={fit}
      placeholder={placeholder ? { uri: placeholder, cacheKey: placeholder } : null}
      placeholderContentFit={fit}
      transition={motion.duration.fast}
      accessible={label !== ''}
      accessibilityLabel={label}
      onLoad={onLoad}
      onError={onError}
      style={FILLED}
    />
  );
}
