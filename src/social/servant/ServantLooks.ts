import { RandomUtil } from '../../core/math/RandomUtil';
import { ResPath } from '../../core/res/ResPath';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { PetInfo } from './FriendPetMsg';

const figures = ['servant_sweep', 'servant_carry', 'servant_dig'] as const;
/** Seconds for which a servant looks the same. */
const LOOK_INTERVAL = 3600;

/** Who is caught again later counts as another servant. */
const petKey = ({ role, catchDt }: PetInfo) => `${role?.roleId}_${catchDt}`;

/** The figures as which the player sees their servants: each has one by chance, and now and then another. */
export class ServantLooks {
  private readonly looks = new Map<string, { index: number; changedAt: number }>();

  /** New servants get a figure, those who are gone lose theirs. */
  follow(pets: readonly PetInfo[]): void {
    const keys = new Set(pets.map(petKey));
    for (const key of this.looks.keys()) if (!keys.has(key)) this.looks.delete(key);
    for (const key of keys) if (!this.looks.has(key)) this.draw(key);
  }

  /** True when one has changed. */
  rotate(): boolean {
    const now = TimeMgr.Ins.serverTime();
    const due = [...this.looks].filter(([, { changedAt }]) => now - changedAt > LOOK_INTERVAL);
    for (const [key] of due) this.draw(key);
    return due.length > 0;
  }

  private draw(key: string): void {
    const index = RandomUtil.rangeInt(0, figures.length - 1);
    this.looks.set(key, { index, changedAt: TimeMgr.Ins.serverTime() });
  }

  /** Empty for somebody who doesn't serve the player. */
  pathOf(pet: PetInfo): string {
    const look = this.looks.get(petKey(pet));
    return look ? ResPath.spinePath(figures[look.index]!) : '';
  }

  scaleOf(pet: PetInfo): { x: number; y: number } {
    return { x: 1, y: this.looks.get(petKey(pet))?.index === 0 ? 0.95 : 1 };
  }
}
