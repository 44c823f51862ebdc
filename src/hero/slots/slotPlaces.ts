import { ConfigTable } from '../../core/tables/ConfigTable';
import { HeroSlotCostTable } from './HeroSlotCostTable';
import { HeroSlotModule } from './HeroSlotModule';

/** What the window shows of one slot. */
export interface SlotData {
  /** Of the hero in it; empty without one. */
  uuid: string;
  locked: boolean;
  /** From 0. */
  index: number;
  openCount: number;
}

export const slotLimit = (): number => Number(ConfigTable.get('heroSlotMaxNum')?.param ?? 0);

/** Also those that can't be opened yet. */
export function slotPlaces(): SlotData[] {
  const { slotCount: openCount, slots } = HeroSlotModule.Ins.info;
  const toPlace = (_: unknown, index: number) => ({
    uuid: slots[index] ?? '',
    locked: index >= openCount,
    index,
    openCount,
  });
  return Array.from({ length: slotLimit() }, toPlace);
}

/** It is the first that isn't open. */
export const isNextSlot = ({ locked, index, openCount }: SlotData): boolean => locked && index === openCount;

/** Only the next slot has one, and none before the server has told of the slots. */
export const priceOf = (slot: SlotData) => (isNextSlot(slot) ? HeroSlotCostTable.get(slot.openCount - 1) : undefined);
