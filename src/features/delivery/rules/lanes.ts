import { joined } from '@/core/format/wording';

const DELIVERY_LANES = ['immediate', 'scheduled'] as const;

export type DeliveryLane = (typeof DELIVERY_LANES)[number];
export type ByLane<Value> = Record<DeliveryLane, Value>;
export type LaneTab = { key: DeliveryLane; label: string; count: number; spoken: string };

/** The request's `immediate` parameter. */
export const LANE_IMMEDIATE: ByLane<boolean> = { immediate: true, scheduled: false };

export const defaultLane = ({ immediate, scheduled }: ByLane<number>): DeliveryLane =>
  !immediate && scheduled > 0 ? 'scheduled' : 'immediate';

/** A search looks through both lanes. */
export const laneFilter = (lane: DeliveryLane, search: string) => (search.trim() ? undefined : LANE_IMMEDIATE[lane]);

export const laneTabs = (labels: ByLane<string>, counts: ByLane<number>, spokenCount: (count: number) => string) =>
  DELIVERY_LANES.map((key): LaneTab => ({
    key,
    label: labels[key],
    count: counts[key],
    spoken: joined(labels[key], spokenCount(counts[key])),
  }));
