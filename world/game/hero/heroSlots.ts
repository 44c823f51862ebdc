import { gradeForLevel } from '../../../src/hero/growth/heroRules';
import { HeroSlotCostTable } from '../../../src/hero/slots/HeroSlotCostTable';
import { HeroSlotMsg } from '../../../src/hero/slots/HeroSlotMsg';
import { filled, settingOf } from '../../tables/filled';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge } from '../things';
import { Heroes } from './heroes';

const REFUSED = { err: 1 };
/** So many heroes decide the level that those in the slots share. */
const TOP = 5;

/** Slots whose heroes have the level of the fifth best one. */
export class HeroSlots {
  /** Open ones. */
  count = 2;
  /** Uuids by position. */
  private readonly seats = new Map<number, string>();
  private told = '';

  constructor(private readonly player: Player) {}

  get info() {
    return {
      level: this.level,
      slotCount: this.count,
      equipLevel: 1,
      topHeroes: JSON.stringify(this.top.map(({ uuid }) => uuid)),
      slots: this.slots,
      maxLevel: 0,
    };
  }

  get slots(): string {
    return JSON.stringify([...this.seats]);
  }

  holds(uuid: string): boolean {
    return [...this.seats.values()].includes(uuid);
  }

  /** Only heroes at level 1, whom nobody needs as they are. */
  seat(uuid: string, position: number): boolean {
    const hero = this.player.get(Heroes).find(uuid);
    const isFree = position >= 1 && position <= this.count && !this.seats.has(position);
    if (hero?.level !== 1 || !isFree || this.holds(uuid) || this.top.includes(hero)) return false;
    this.seats.set(position, uuid);
    this.follow();
    return true;
  }

  free(uuid: string): boolean {
    const [position] = [...this.seats].find(([, seated]) => seated === uuid) ?? [];
    if (position === undefined) return false;
    this.seats.delete(position);
    this.raise(uuid, 1);
    return true;
  }

  /** The best ones may have grown. */
  follow(): void {
    for (const uuid of this.seats.values()) this.raise(uuid, this.level);
    const { info } = this;
    const telling = `${info.level} ${info.topHeroes}`;
    if (telling !== this.told) this.player.push(HeroSlotMsg, 'infoPush', { info });
    this.told = telling;
  }

  private raise(uuid: string, level: number): void {
    const heroes = this.player.get(Heroes);
    const hero = heroes.find(uuid);
    if (!hero || hero.level === level) return;
    Object.assign(hero, { level, sectionLevel: gradeForLevel(level) });
    heroes.tellOf(hero);
    heroes.onGrown(hero);
  }

  private get top() {
    const others = this.player.get(Heroes).all.filter(({ uuid }) => !this.holds(uuid));
    return others.sort((a, b) => b.level - a.level).slice(0, TOP);
  }

  private get level(): number {
    return this.top.at(-1)?.level ?? 1;
  }
}

export const heroSlots = answers(HeroSlotMsg, {
  info: (_request, player) => ({ info: player.get(HeroSlots).info }),
  unlock(_request, player) {
    const slots = player.get(HeroSlots);
    const { unlockCost, backupCost } = filled(HeroSlotCostTable).get(slots.count - 1) ?? {};
    if (!unlockCost || slots.count >= settingOf('heroSlotMaxNum')) return REFUSED;
    const cost = charge(player, unlockCost) ?? charge(player, backupCost ?? unlockCost);
    return cost ? { cost, slotCount: ++slots.count } : REFUSED;
  },
  placeHero({ uuid, index }, player) {
    const [heroes, slots] = [player.get(Heroes), player.get(HeroSlots)];
    if (!slots.seat(uuid, index)) return REFUSED;
    return { slots: slots.slots, hero: heroes.recordOf(heroes.find(uuid)!) };
  },
  removeHero({ uuid }, player) {
    const slots = player.get(HeroSlots);
    return slots.free(uuid) ? { slots: slots.slots } : REFUSED;
  },
});
