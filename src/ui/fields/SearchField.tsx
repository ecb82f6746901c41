import Search from 'lucide-react-native/icons/search';
import X from 'lucide-react-native/icons/x';
import { type Ref, useState } from 'react';
import { type TextInput, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useTranslation } from '@/core/format/translation';
import { Pressable } from '@/design/buttons/Pressable';
import type { IconType } from '@/design/feedback/ToneIcon';
import { useColorFade } from '@/design/motion/useColorFade';
import { useRotating } from '@/design/motion/useRotating';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { CONTROL_SQUARE } from '@/design/tokens/boxes';
import { motion } from '@/design/tokens/motion';
import { FOCUS_RING } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { FieldMark } from '@/ui/fields/FieldMark';
import { Input } from '@/ui/fields/Input';

/** A suggestion. `name` is the part of `text` that is highlighted. */
type SearchHint = { text: string; name: string };

type Props = {
  value: string;
  onChange: (text: string) => void;
  onSubmit?: (text: string) => void;
  /** Keeps the focus and the keyboard after the return key. */
  staysOnSubmit?: boolean;
  placeholder?: string;
  /** Shown in turn instead of the placeholder. */
  hints?: readonly SearchHint[];
  autoFocus?: boolean;
  maxLength?: number;
  icon?: IconType;
  /** "hero" is a large field at the top of a page, with a search button. */
  variant?: 'plain' | 'hero';
  /** The colour of the hero, and of the names in its hints. */
  tint?: string;
  ref?: Ref<TextInput>;
};

/** The longest search text that the server accepts for lists. */
const LONGEST = 100;

const NO_HINTS: SearchHint[] = [];

export function SearchField({ value, onChange, icon: Icon = Search, variant = 'plain', ref, ...props }: Props) {
  const { t } = useTranslation();
  const colors = useAppColors();
  const [focused, setFocused] = useState(false);
  const hint = useRotating(props.hints ?? NO_HINTS, motion.dwell.rotate);
  const accent = useColorFade(props.tint ?? colors.primary);
  const edge = useAnimatedStyle(() => ({ borderColor: accent.get() }));
  const fill = useAnimatedStyle(() => ({ backgroundColor: accent.get() }));
  const hero = variant === 'hero';
  const submit = () => props.onSubmit?.(value);

  return (
    <Animated.View
      style={hero && edge}
      className={classes(
        'h-control-field flex-row items-center gap-sm rounded-full bg-app-surface',
        hero ? 'border-line pr-xs pl-lg shadow-md' : 'border px-md',
        !hero && (focused ? 'border-app-primary' : 'border-app-border'),
      )}
    >
      {!hero && <Icon size={glyph.md} color={colors.textMuted} />}
      <View className="h-full min-w-0 flex-1 justify-center">
        {!value && <Suggestion hint={hint} placeholder={props.placeholder} tint={props.tint} />}
        <Input
          ref={ref}
          value={value}
          onChangeText={onChange}
          onSubmitEditing={submit}
          blurOnSubmit={!props.staysOnSubmit}
          maxLength={props.maxLength ?? LONGEST}
          returnKeyType="search"
          accessibilityLabel={props.placeholder}
          autoFocus={props.autoFocus}
          autoComplete="off"
          importantForAutofill="no"
          textContentType="none"
          textAlignVertical="center"
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
        />
      </View>
      {value !== '' && <FieldMark icon={X} label={t('clearSearch')} onPress={() => onChange('')} />}
      {hero && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={props.placeholder}
          onPress={submit}
          className={`rounded-full ${FOCUS_RING}`}
        >
          <Animated.View style={fill} className={`items-center justify-center rounded-full ${CONTROL_SQUARE.compact}`}>
            <Icon size={glyph.lg} color={props.tint ? colors.textInverse : colors.onSolid} />
          </Animated.View>
        </Pressable>
      )}
    </Animated.View>
  );
}

/** Replaces the input's own placeholder, which can have only one colour. */
function Suggestion({ hint, placeholder, tint }: { hint?: SearchHint } & Pick<Props, 'placeholder' | 'tint'>) {
  const dark = useThemeMode().mode === 'dark';
  const { primary } = useAppColors();
  const index = hint ? hint.text.indexOf(hint.name) : -1;
  const start = index < 0 ? hint?.text.length : index;
  return (
    <Text
      aria-hidden
      boxed
      size="item"
      numberOfLines={1}
      className="pointer-events-none absolute inset-x-0 text-app-text-muted"
    >
      {hint ? (
        <>
          {hint.text.slice(0, start)}
          {dark ? (
            <Text size="itemStrong">{hint.name}</Text>
          ) : (
            <Text size="item" style={{ color: tint ?? primary }}>
              {hint.name}
            </Text>
          )}
          {index < 0 ? '' : hint.text.slice(index + hint.name.length)}
        </>
      ) : (
        placeholder
      )}
    </Text>
  );
}
