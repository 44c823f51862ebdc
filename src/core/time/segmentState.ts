import { atTimeOfDay, DAY, type TimeOfDay } from './calendar';

/** The parts of every day in which something is open, in their order. */
export type DaySegments = readonly (readonly [open: TimeOfDay, close: TimeOfDay])[];

export interface SegmentState {
  isOpen: boolean;
  /** When it closes or opens next, in zoned seconds. */
  nextTime: number;
  /** 2 open, 1 closed, 0 in the very second in which that changes. */
  status: number;
}

export function segmentState(now: number, segments: DaySegments): SegmentState {
  const bounds = segments.flat().map(time => atTimeOfDay(now, time));
  if (!bounds.length || bounds.includes(now)) return { isOpen: false, nextTime: 0, status: 0 };
  const next = bounds.findIndex(bound => now < bound);
  const isOpen = next % 2 === 1;
  return { isOpen, nextTime: next < 0 ? bounds[0]! + DAY : bounds[next]!, status: isOpen ? 2 : 1 };
}
