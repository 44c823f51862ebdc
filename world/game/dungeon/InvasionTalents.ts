import { SkillTable } from '../../../src/data/tables/SkillTable';
import { CanyonMsg } from '../../../src/dungeon/invasion/CanyonMsg';
import { clock, now } from '../../clock';
import { filled, settingOf } from '../../tables/filled';
import type { Player } from '../server/Player';

/** Of `SkillTable`, by their `subType`. Each has three levels. */
const kinds = [9101, 9111, 9121, 9131, 9141];
const OPTIONS = 3;

interface Offer {
  buffList: { id: number }[];
  dt: number;
  /** In `kinds`: others begin with others. */
  first: number;
}

const rowOf = (id: number) => filled(SkillTable).get(id)!;
const toBuff = (id: number) => ({ id });

/** The talents of a player's run, and those that they can choose from. */
export class InvasionTalents {
  /** One of each kind. */
  private owned: number[] = [];
  /** The first one is the player's to answer; the others wait behind it. */
  private offers: Offer[] = [];
  private offered = 0;

  constructor(private readonly player: Player) {}

  get state() {
    return { choices: this.offers, buffList: this.owned.map(toBuff) };
  }

  /** What the team gains, as `SkillTable` has it. */
  get attrs() {
    return this.owned.flatMap(id => rowOf(id).attrs ?? []);
  }

  /** Another level of some kinds, each time of others. */
  offer(): void {
    const first = this.offered;
    const buffList = this.optionsFrom(first);
    if (!buffList.length) return;
    this.offered++;
    this.offers.push({ buffList, dt: now(), first });
    if (this.offers.length === 1) this.present();
  }

  private optionsFrom(first: number) {
    const inOrder = kinds.map((_, i) => kinds[(first + i) % kinds.length]!);
    return inOrder
      .flatMap(kind => this.next(kind) ?? [])
      .slice(0, OPTIONS)
      .map(toBuff);
  }

  private next(kind: number): number | undefined {
    const level = this.owned.map(rowOf).find(({ subType }) => subType === kind)?.level ?? 0;
    const rows = filled(SkillTable).store.getValues().toArray();
    return rows.find(row => row.subType === kind && row.level === level + 1)?.id;
  }

  /** Who doesn't choose in time gets the first one. */
  private present(): void {
    const [offer] = this.offers;
    if (!offer) return;
    offer.dt = now();
    offer.buffList = this.optionsFrom(offer.first); // the team has more by now
    clock.later(1000 * settingOf('canyonBuffSeconds'), () => {
      if (this.offers[0] !== offer) return;
      const [chosen] = offer.buffList;
      this.choose(chosen!.id);
      this.player.push(CanyonMsg, 'buffPush', { ...this.state, chosen });
    });
  }

  /** False when it isn't offered. */
  choose(id: number): boolean {
    if (!this.offers[0]?.buffList.some(buff => buff.id === id)) return false;
    this.offers.shift();
    this.take(id);
    this.present();
    return true;
  }

  /** Of each offer the first one. */
  chooseAll(): void {
    for (const { first } of this.offers) this.take(this.optionsFrom(first)[0]!.id);
    this.offers = [];
  }

  /** In place of a lower level. */
  private take(id: number): void {
    this.owned = [...this.owned.filter(other => rowOf(other).subType !== rowOf(id).subType), id];
  }

  clear(): void {
    this.owned = [];
    this.offers = [];
  }
}
