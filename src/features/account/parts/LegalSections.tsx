import { fillIn, useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useLegalSections } from '@/features/account/model/useLegalSections';
import { Prose } from '@/features/account/parts/Prose';
import { Section } from '@/ui/blocks/Section';
import { RetryAlert } from '@/ui/lists/RetryAlert';

/** The sections of a legal document. */
export function LegalSections({ document }: { document: Parameters<typeof useLegalSections>[0] }) {
  const { t } = useTranslation();
  const { content, failure, retry } = useLegalSections(document);
  if (failure) return <RetryAlert text={t(failure)} onRetry={retry} />;
  if (!content) return <Loading size="inline" />;

  const { sections, values } = content;
  return Object.entries(sections).map(([key, { title, body, item = {} }]) => (
    <VStack key={key} className="gap-sm">
      <Section wrap title={fillIn(title, values)} />
      <Prose className="text-app-text-muted">{fillIn(body, values)}</Prose>
      {Object.entries(item).map(([point, text]) => (
        <BulletItem key={point}>{fillIn(text, values)}</BulletItem>
      ))}
    </VStack>
  ));
}

function BulletItem({ children }: { children: string }) {
  return (
    <HStack className="gap-sm">
      <Text aria-hidden className="text-app-text-muted">
        •
      </Text>
      <Prose className="flex-1 text-app-text-muted">{children}</Prose>
    </HStack>
  );
}
