import { View } from 'react-native';

import { BrandLoader } from '@/design/brand/BrandLoader';
import { BrandMark } from '@/design/brand/BrandMark';
import { CompanyMark } from '@/design/brand/CompanyMark';
import { FaceOval } from '@/design/brand/FaceOval';
import { AppleMark, FacebookMark, GoogleMark } from '@/design/brand/SignInMarks';
import { TagPoint } from '@/design/brand/TagPoint';
import { Loading } from '@/design/feedback/Loading';
import { useAppColors } from '@/design/theme/useAppColors';
import { figure, type FigureSize, glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Samples } from '@/gallery/Samples';
import { Mascot } from '@/mascot/Mascot';
import { GUEST_SEED } from '@/mascot/moods';

const CAMERA = 140;
const OVAL = { x: 25, y: 10, width: 90, height: 120 };

export function LoadersSection() {
  const { danger } = useAppColors();
  return (
    <VStack className="gap-xl">
      <Samples title="Marcas">
        <BrandMark size={glyph.hero} />
        <CompanyMark size={glyph.hero} />
        <GoogleMark size={glyph.hero} />
        <AppleMark size={glyph.hero} />
        <FacebookMark size={glyph.hero} />
        <TagPoint height={glyph.hero} color={danger} />
      </Samples>
      <Samples title="La cara en su sitio">
        {[false, true].map((ready) => (
          <View key={`${ready}`} className="overflow-hidden rounded-lg">
            <Mascot seed={GUEST_SEED} size={CAMERA} shape="square" />
            <FaceOval width={CAMERA} height={CAMERA} oval={OVAL} ready={ready} />
          </View>
        ))}
      </Samples>
      <Samples title="La marca se arma" className="gap-lg">
        {(Object.keys(figure) as FigureSize[]).map((size) => (
          <BrandLoader key={size} size={size} />
        ))}
      </Samples>
      <Samples title="Esperas" className="flex-col flex-nowrap">
        <Loading size="inline" label="Buscando direcciones…" />
        <Loading />
      </Samples>
    </VStack>
  );
}
