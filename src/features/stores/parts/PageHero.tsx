import type { IconType } from '@/design/feedback/ToneIcon';
import { HeroBand, type HeroBandProps, HeroMark } from '@/features/catalogue/parts/HeroBand';
import { StoreFace } from '@/ui/pictures/StoreFace';

type Props = Pick<HeroBandProps, 'title' | 'subtitle' | 'wash' | 'facts'> & {
  icon?: IconType;
  /** Replaces the icon. */
  face?: { url: string | null; seed: string };
};

export function PageHero({ icon, face, ...band }: Props) {
  const mark = <HeroMark icon={icon}>{face && <StoreFace face={face.url} seed={face.seed} size="xxl" />}</HeroMark>;
  return <HeroBand {...band} mark={mark} />;
}
