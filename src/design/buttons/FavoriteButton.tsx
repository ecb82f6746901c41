/*
 * An icon button with an animated heart, which tells its owner when it is pressed. It keeps no
 * state: the heart and the label follow `favorite`, so nothing changes until the owner passes a
 * new value.
 */
import { useTranslation } from '@/core/format/translation';
import { HeartPop } from '@/design/buttons/HeartPop';
import { IconButton, type IconButtonProps } from '@/design/buttons/IconButton';
import { CONTROL_GLYPH, glyph } from '@/design/tokens/scales';

type Props = Pick<IconButtonProps, 'tone' | 'size' | 'hint' | 'hintId' | 'className'> & {
  favorite: boolean;
  onToggle: () => void;
};

export function FavoriteButton({ favorite, onToggle, size = 'compact', ...look }: Props) {
  const { t } = useTranslation();
  // The label names what a press will do, not the current state.
  return (
    <IconButton
      {...look}
      size={size}
      glyph={<HeartPop favorite={favorite} size={glyph[CONTROL_GLYPH[size]]} />}
      label={t(favorite ? 'favorites:remove' : 'favorites:add')}
      onPress={onToggle}
    />
  );
}
