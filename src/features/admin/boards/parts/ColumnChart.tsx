import { useState } from 'react';
import { View } from 'react-native';

import { accessibilitySelected } from '@/design/buttons/accessibilityState';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { stroke } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { labelled } from '@/features/vendor/money/rules/insights';
import { Card } from '@/ui/blocks/Card';

/** Shapes for the legend's swatches, to combine with the colour of a series. */
export const SWATCH = { bar: 'size-sm', line: 'h-stroke-line w-lg rounded-full' };

export type ChartSeries = { label: string; swatch: string };

export type ChartColumn = {
  key: string;
  label: string;
  /** From the bottom up. */
  stack: { value: number; fill: string }[];
  line: number;
  readings: (ChartSeries & { value: string })[];
};

export function ChartLegend({ entries }: { entries: ChartSeries[] }) {
  return (
    <HStack className="flex-wrap gap-x-lg gap-y-xs">
      {entries.map((entry) => (
        <Series key={entry.label} {...entry} />
      ))}
    </HStack>
  );
}

type Props = { columns: ChartColumn[]; top: number; lineFill: string };

/** Stacked bars under a stepped line. It shows the figures of the last column until another is tapped. */
export function ColumnChart({ columns, top, lineFill }: Props) {
  const [tapped, tap] = useState(Infinity);
  const chosen = columns[tapped] ?? columns.at(-1);

  return (
    <VStack className="gap-sm">
      <HStack className="h-frame-chart">
        {columns.map((column, at) => (
          <Column key={column.key} column={column} top={top} selected={column === chosen} at={at} onTap={tap} />
        ))}
        {/* Drawn twice: the wider stroke in the card's colour sets it off from the bars that it crosses. */}
        <SteppedLine columns={columns} top={top} lineFill="bg-app-surface" rim={stroke.hair} />
        <SteppedLine columns={columns} top={top} lineFill={lineFill} rim={0} />
      </HStack>
      <HStack aria-hidden>
        {columns.map(({ key, label }, at) => (
          <View key={key} className="min-w-0 flex-1 items-center">
            {labelled(at, columns.length) && (
              <View className="w-badge-xl">
                <Text size="tab" className="text-center text-app-text-muted">
                  {label}
                </Text>
              </View>
            )}
          </View>
        ))}
      </HStack>
      {chosen && (
        <Card tone="well" pad="md" className="gap-xs">
          <Text size="label">{chosen.label}</Text>
          {chosen.readings.map(({ value, ...series }) => (
            <HStack key={series.label} className="items-center justify-between gap-md">
              <Series {...series} />
              <Text size="label" className="tabular-nums">
                {value}
              </Text>
            </HStack>
          ))}
        </Card>
      )}
    </VStack>
  );
}

const scaled = (value: number, top: number) => `${(Math.max(0, value) / top) * 100}%` as const;

type ColumnProps = { column: ChartColumn; top: number; selected: boolean; at: number; onTap: (at: number) => void };

function Column({ column: { label, stack }, top, selected, at, onTap }: ColumnProps) {
  const total = stack.reduce((sum, { value }) => sum + value, 0);
  return (
    <Pressable
      harmless
      role="button"
      aria-label={label}
      {...accessibilitySelected(selected)}
      onPress={() => onTap(at)}
      className={classes(
        'min-w-0 flex-1 justify-end rounded-t-sm px-stroke-hair',
        selected && 'bg-app-surface-variant',
      )}
    >
      <View className="flex-col-reverse overflow-hidden rounded-t-sm" style={{ height: scaled(total, top) }}>
        {stack.map(({ value, fill }) => (
          <View key={fill} className={fill} style={{ flexGrow: Math.max(0, value) * 100 }} />
        ))}
      </View>
    </Pressable>
  );
}

/** The stepped line: flat across each column, with a step at its left edge. `rim` makes it wider on every side. */
function SteppedLine({ columns, top, lineFill, rim }: Props & { rim: number }) {
  const thick = stroke.line + 2 * rim;
  const levels = columns.map(({ line }) => Math.max(0, line));
  return (
    <HStack className="absolute inset-0" style={{ pointerEvents: 'none' }}>
      {levels.map((to, at) => {
        const from = levels[at - 1] ?? to;
        return (
          <View key={at} className="flex-1">
            <View
              className={`absolute ${lineFill}`}
              style={{
                left: -rim,
                right: -stroke.line - rim,
                bottom: scaled(to, top),
                marginBottom: -rim,
                height: thick,
              }}
            />
            <View
              className={`absolute ${lineFill}`}
              style={{
                left: -rim,
                width: thick,
                bottom: scaled(Math.min(from, to), top),
                height: scaled(Math.abs(to - from), top),
              }}
            />
          </View>
        );
      })}
    </HStack>
  );
}

function Series({ label, swatch }: ChartSeries) {
  return (
    <HStack className="shrink items-center gap-sm">
      <View className={swatch} />
      <Caption shrink>{label}</Caption>
    </HStack>
  );
}
