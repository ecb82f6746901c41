import { Image } from 'expo-image';

import { motion } from '@/design/tokens/motion';

type PictureProps = {
  uri: string;
  /** What the request takes along; `useApiImage` gives both for a protected picture. */
  headers?: Record<string, string>;
  fit?: 'cover' | 'contain';
  /** Read out; without it the picture is a mere decoration. */
  label?: string;
  /** The address of a smaller copy that is at hand, shown until this one has come. */
  placeholder?: string;
  onLoad?: () => void;
  /** Nothing is drawn then. */
  onError?: () => void;
};

const FILLED = { width: '100%', height: '100%' } as const;

/** Any picture from the network. It fills its frame, which gives it its size and corners. */
export function Picture({ uri, headers, fit = 'cover', label = '', placeholder, onLoad, onError }: PictureProps) {
  return (
    <Image
      source={{ uri, headers, cacheKey: uri }} // by the address alone, whichever token it was fetched with
      recyclingKey={uri} // a row that is used again doesn't go on showing its last picture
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
