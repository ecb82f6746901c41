/*
 * Turns plain data into a menu: each block becomes an optional heading above a `RowGroup`, and
 * each entry a `ListRow` with a toned icon and a count bubble.
 */
import type { ReactNode } from 'react';

import { CountBubble } from '@/design/feedback/CountBubble';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import type { Tone } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';

/**
 * `key` has to be unique within its block, as it becomes the React key of the row. Without
 * `onPress` the row is plain, with no press target or chevron. A missing `tone` means 'primary'.
 */
type HubEntry = {
  key: string;
  title: string;
  caption?: ReactNode;
  icon: IconType;
  tone?: Tone;
  count?: number;
  countLabel?: string;
  onPress?: () => void;
};

/**
 * `label` is also the React key of the block, so labels within a menu must differ. Blocks without
 * one go by position: the third gets `block-2`.
 */
export type HubBlock = { label?: string; rows: HubEntry[] };

/** The menu of a hub page: groups of rows, each with a heading if it has one. */
export function HubMenu({ blocks }: { blocks: HubBlock[] }) {
  return (
    <VStack className="w-full max-w-measure-form gap-lg">
      {blocks.map(({ label, rows }, i) => (
        <VStack key={label ?? `block-${i}`} className="gap-sm">
          {label && (
            <Text size="label" className="px-xs text-app-text-muted">
              {label}
            </Text>
          )}
          <RowGroup>
            {rows.map(({ key, title, caption, icon, tone = 'primary', count, countLabel, onPress }) => (
              <ListRow
                key={key}
                title={title}
                subtitle={caption}
                leading={<ToneIcon soft icon={icon} tone={tone} size="lg" />}
                meta={<CountBubble placement="inline" count={count} label={countLabel} />}
                onPress={onPress}
              />
            ))}
          </RowGroup>
        </VStack>
      ))}
    </VStack>
  );
}
