import { useState } from 'react';
import { View } from 'react-native';

import { Pressable } from '@/design/buttons/Pressable';
import { spokenChosen } from '@/design/buttons/spokenState';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { VStack } from '@/design/VStack';
import { labelled } from '@/features/vendor/money/rules/insights';
import { Card } from '@/ui/blocks/Card';

/** A series' swatch is one of these shapes with its fill. */
export const SWATCH = { bar: 'size-sm', line: 'h-stroke-line w-lg rounded-full' };

export type ChartSeries = { label: string; swatch: string };

export type ChartColumn = {
  key: string;
  label: string;
  /** Bottom first. */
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

/** Stacked bars under a stepped line. It reads out the newest column until another is tapped. */
export function ColumnChart({ columns, top, lineFill }: Props) {
  const [tapped, tap] = useState(Infinity);
  const chosen = columns[tapped] ?? columns.at(-1);

  return (
    <VStack className="gap-sm">
      <HStack className="h-frame-chart">
        {columns.map((column, at) => (
          <Column
            key={column.key}
            column={column}
            before={columns[at - 1]?.line}
            top={top}
            lineFill={lineFill}
            selected={column === chosen}
            at={at}
            onTap={tap}
          />
        ))}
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

type ColumnProps = Omit<Props, 'columns'> & {
  column: ChartColumn;
  /** The line's level to the left. */
  before: number | undefined;
  selected: boolean;
  at: number;
  onTap: (at: number) => void;
};

function Column({ column: { label, stack, line }, before, top, lineFill, selected, at, onTap }: ColumnProps) {
  const scaled = (value: number) => `${(Math.max(0, value) / top) * 100}%` as const;
  const [from, to] = [Math.max(0, before ?? line), Math.max(0, line)];
  return (
    <Pressable
      role="button"
      aria-label={label}
      {...spokenChosen(selected)}
      onPress={() => onTap(at)}
      className={classes(
        'min-w-0 flex-1 justify-end rounded-t-sm px-stroke-hair',
        selected && 'bg-app-surface-variant',
      )}
    >
      <View
        className="flex-col-reverse overflow-hidden rounded-t-sm"
        style={{ height: scaled(stack.reduce((sum, { value }) => sum + value, 0)) }}
      >
        {stack.map(({ value, fill }) => (
          <View key={fill} className={fill} style={{ flexGrow: Math.max(0, value) * 100 }} />
        ))}
      </View>
      <View className={`absolute inset-x-0 h-stroke-line ${lineFill}`} style={{ bottom: scaled(to) }} />
      <View
        className={`absolute left-0 w-stroke-line ${lineFill}`}
        style={{ bottom: scaled(Math.min(from, to)), height: scaled(Math.abs(to - from)) }}
      />
    </Pressable>
  );
}

function Series({ label, swatch }: ChartSeries) {
  return (
    <HStack className="shrink items-center gap-sm">
      <View className={swatch} />
      <Text size="caption" className="shrink text-app-text-muted">
        {label}
      </Text>
    </HStack>
  );
}
