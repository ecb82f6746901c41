import { useTranslation } from '@/core/format/translation';
import { THEME_PREFERENCES, useThemeMode } from '@/design/theme/useThemeMode';
import { Section } from '@/ui/blocks/Section';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';

/** The choice between light, dark and the device's setting. */
export function Appearance() {
  const { t } = useTranslation();
  const { preference, setPreference } = useThemeMode();
  const segments = THEME_PREFERENCES.map((key) => ({ key, label: t(`auth:theme.${key}`) }));
  return (
    <Section title={t('auth:profile.appearance')}>
      <SegmentedControl segments={segments} active={preference} onSelect={setPreference} />
    </Section>
  );
}
