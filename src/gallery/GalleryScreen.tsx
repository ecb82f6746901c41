import Monitor from 'lucide-react-native/icons/monitor';
import Moon from 'lucide-react-native/icons/moon';
import Sun from 'lucide-react-native/icons/sun';
import { ScrollView, View } from 'react-native';

import { BrandMark } from '@/design/brand/BrandMark';
import { IconButton } from '@/design/buttons/IconButton';
import { Pressable } from '@/design/buttons/Pressable';
import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { BODY_SCROLL, PAGE_SCROLL } from '@/design/rows/scrolling';
import { Text } from '@/design/Text';
import { THEME_PREFERENCES, type ThemePreference, useThemeMode } from '@/design/theme/useThemeMode';
import { BRAND_WORDMARK } from '@/design/tokens/brand';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { pages, sections } from '@/gallery/sections';

type Props = {
  /** The section to show. By default all of them. */
  section?: string;
  onOpen: (section?: string) => void;
};

/** Shows the shared components of the app, also for screenshots. */
export function GalleryScreen({ section, onOpen }: Props) {
  const Page = section && pages[section];
  if (Page) return <Page />;
  const shown = Object.entries(sections).filter(([name]) => !section || name === section);
  return (
    <VStack className="flex-1 bg-app-background">
      <Bar onOpen={onOpen} />
      <HStack className="min-h-0 flex-1">
        <Contents section={section} onOpen={onOpen} />
        <ScrollView
          role="main"
          {...PAGE_SCROLL}
          className="flex-1"
          contentContainerClassName="items-center gap-xxl px-lg py-xl"
        >
          {shown.map(([name, Section]) => (
            <VStack key={name} className="w-full max-w-measure-reading gap-lg">
              <Text size="display" role="heading" className="capitalize">
                {name}
              </Text>
              <View>
                <Section />
              </View>
            </VStack>
          ))}
        </ScrollView>
      </HStack>
    </VStack>
  );
}

function Bar({ onOpen }: Pick<Props, 'onOpen'>) {
  return (
    <HStack className="z-bar items-center justify-between border-b border-app-border bg-app-surface px-lg py-sm">
      <Pressable role="link" onPress={() => onOpen()} className="flex-row items-center gap-sm rounded-sm">
        <BrandMark size={glyph.display} />
        <Text size="title">
          {BRAND_WORDMARK.lead}
          <Text size="title" className="text-app-primary">
            {BRAND_WORDMARK.accent}
          </Text>
        </Text>
      </Pressable>
      <ThemeSwitch />
    </HStack>
  );
}

const LOOKS: Record<ThemePreference, IconType> = { light: Sun, dark: Moon, system: Monitor };

function ThemeSwitch() {
  const { preference, setPreference } = useThemeMode();
  return (
    <HStack className="gap-xs">
      {THEME_PREFERENCES.map((one) => (
        <IconButton
          key={one}
          icon={LOOKS[one]}
          tone={one === preference ? 'primary' : 'quiet'}
          label={one}
          onPress={() => setPreference(one)}
        />
      ))}
    </HStack>
  );
}

/** The list of sections, beside them if the window is wide enough. */
function Contents({ section, onOpen }: Props) {
  const names = [...Object.keys(sections), ...Object.keys(pages)];
  return (
    <View role="navigation" className="hidden w-pane-rail border-r border-app-border md:flex">
      <ScrollView {...BODY_SCROLL} contentContainerClassName="p-md">
        {names.map((name) => (
          <Pressable
            key={name}
            role="link"
            aria-label={`Ver ${name}`}
            onPress={() => onOpen(name)}
            className={`rounded-sm px-md py-sm data-[hover=true]:bg-app-surface-variant ${name === section ? 'bg-app-primary-soft' : ''}`}
          >
            <Text
              size="label"
              className={`capitalize ${name === section ? 'text-app-primary-ink' : 'text-app-text-muted'}`}
            >
              {name.replace('-', ' ')}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}
