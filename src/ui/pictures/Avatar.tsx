import { View } from 'react-native';

import { Text } from '@/design/Text';
import { figure } from '@/design/tokens/scales';
import { INK, SOFT, type Tone } from '@/design/tokens/tones';
import { Mascot } from '@/mascot/Mascot';
import { GUEST_SEED } from '@/mascot/moods';
import { usePictureFailure } from '@/ui/model/usePictureFailure';
import { Picture } from '@/ui/pictures/Picture';

type Props = {
  source?: string | null;
  headers?: Record<string, string>;
  /** Shown if there is neither a picture nor a seed. */
  initials?: string;
  /** Determines the mascot's face that is shown without a picture. */
  seed?: string | null;
  size?: number;
  square?: boolean;
  tone?: Tone;
};

/** A person's picture, initials or mascot. */
export function Avatar({ source, headers, initials, seed, size = figure.md, square, tone = 'primary' }: Props) {
  const { failed, onError } = usePictureFailure(source, headers);

  const content = () => {
    if (source && !failed) return <Picture uri={source} headers={headers} onError={onError} />;
    if (initials && !seed) {
      return (
        <Text size="label" className={INK[tone]}>
          {initials}
        </Text>
      );
    }
    return <Mascot seed={seed ?? GUEST_SEED} size={size} shape={square ? 'squircle' : 'circle'} />;
  };

  return (
    <View
      className={`shrink-0 items-center justify-center overflow-hidden ${square ? 'rounded-md' : 'rounded-full'} ${SOFT[tone]}`}
      style={{ width: size, height: size }}
    >
      {content()}
    </View>
  );
}
