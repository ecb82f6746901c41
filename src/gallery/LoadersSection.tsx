import { BrandLoader } from '@/design/BrandLoader';
import { BrandMark } from '@/design/BrandMark';
import { CompanyMark } from '@/design/CompanyMark';
import { HStack } from '@/design/HStack';
import { Loading } from '@/design/Loading';
import { AppleMark, FacebookMark, GoogleMark } from '@/design/SignInMarks';
import { TagPoint } from '@/design/TagPoint';
import { figure, type FigureSize, glyph } from '@/design/tokens/scales';
import { useAppColors } from '@/design/useAppColors';
import { VStack } from '@/design/VStack';

export function LoadersSection() {
  const { danger } = useAppColors();
  return (
    <VStack className="gap-lg">
      <HStack className="flex-wrap items-center gap-md">
        <BrandMark />
        <CompanyMark size={glyph.hero} />
        <GoogleMark size={glyph.hero} />
        <AppleMark size={glyph.hero} />
        <FacebookMark size={glyph.hero} />
        <TagPoint height={glyph.hero} color={danger} />
      </HStack>
      <HStack className="flex-wrap items-center gap-md">
        {(Object.keys(figure) as FigureSize[]).map((size) => (
          <BrandLoader key={size} size={size} />
        ))}
      </HStack>
      <Loading size="inline" label="Buscando direcciones…" />
      <Loading />
    </VStack>
  );
}
