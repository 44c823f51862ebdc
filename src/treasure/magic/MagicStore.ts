import { BaseManager } from '../../core/base/BaseManager';
import { copyWith } from '../../net/message/copyWith';
import type { Magical } from '../../net/records/Magical';
import type { UuidNum } from '../../net/records/SEntity';
import { MagicModuleEventType } from './MagicModuleEventType';
import { isWearable } from './magicRules';
import { MagicTable, MagicType } from './magicTables';

const { WeaponsChanged, WearChanged, MaterialsChanged } = MagicModuleEventType;

/** How many lie in the stack: the server may leave out that it is one. */
export const numOf = ({ num }: Pick<Magical, 'num'>): number => num || 1;

/** Nothing for a weapon that our tables don't know. */
const kindOf = ({ code }: Magical): MagicType | undefined => MagicTable.get(code)?.kind;

/** The player's divine weapons. */
export abstract class MagicStore extends BaseManager {
  private readonly stacks = new Map<string, Magical>();
  /** What has changed and wasn't announced yet. */
  private readonly changes = new Set<MagicModuleEventType>();

  // ---------------------------------------------------------------- what the player has

  /** Worn or not, with those that only serve as material. */
  get weapons(): readonly Magical[] {
    return [...this.stacks.values()];
  }

  getWeapon(uuid: string): Magical | undefined {
    return this.stacks.get(uuid);
  }

  getWornBy(heroUuid: string): Magical | undefined {
    return heroUuid ? this.weapons.find(weapon => weapon.heroUuid === heroUuid) : undefined;
  }

  /** Those that heroes can wear. */
  get wearable(): readonly Magical[] {
    return this.weapons.filter(isWearable);
  }

  getWeaponCount(code: number): number {
    return this.sum(weapon => weapon.code === code);
  }

  getMaterialCount(kind: MagicType): number {
    return kind === MagicType.Normal ? 0 : this.sum(weapon => kindOf(weapon) === kind);
  }

  private sum(isMeant: (weapon: Magical) => boolean): number {
    return this.weapons.reduce((sum, weapon) => sum + (isMeant(weapon) ? numOf(weapon) : 0), 0);
  }

  // ---------------------------------------------------------------- what the server says

  /** With `clear` these are all that there are. */
  putWeapons(weapons: readonly Magical[] = [], clear = false): void {
    if (clear) {
      this.stacks.clear();
      for (const type of [WeaponsChanged, WearChanged, MaterialsChanged]) this.changes.add(type);
    }
    for (const weapon of weapons) this.store(weapon);
    this.flushChanges();
  }

  putWeapon(weapon: Magical | undefined): void {
    if (weapon) this.putWeapons([weapon]);
  }

  removeWeapon(uuid: string): void {
    const weapon = this.stacks.get(uuid);
    if (!weapon) return;
    this.note(weapon, weapon.heroUuid !== '');
    this.stacks.delete(uuid);
    this.flushChanges();
  }

  /** Of a reward, whose `num` is what was gained. */
  addWeapon(weapon: Magical): void {
    const known = this.stacks.get(weapon.uuid);
    this.putWeapon(known ? copyWith(known, { num: numOf(known) + numOf(weapon) }) : weapon);
  }

  /** Used up, or given away. */
  takeWeapons({ uuid, num }: UuidNum): void {
    const known = this.stacks.get(uuid);
    if (!known) return;
    const left = numOf(known) - (num || 1);
    if (left > 0) this.putWeapon(copyWith(known, { num: left }));
    else this.removeWeapon(uuid);
  }

  protected clearWeapons(): void {
    this.stacks.clear();
    this.changes.clear();
  }

  /** A hero wears one at a time. The server tells only of the new one. */
  private store(weapon: Magical): void {
    const { uuid, heroUuid } = weapon;
    const replaced = this.getWornBy(heroUuid);
    if (replaced && replaced.uuid !== uuid) this.stacks.set(replaced.uuid, copyWith(replaced, { heroUuid: '' }));
    this.note(weapon, heroUuid !== (this.stacks.get(uuid)?.heroUuid ?? ''));
    this.stacks.set(uuid, weapon);
  }

  private note(weapon: Magical, isWearerNew: boolean): void {
    const kind = kindOf(weapon);
    this.changes.add(WeaponsChanged);
    if (isWearerNew) this.changes.add(WearChanged);
    if (kind !== undefined && kind !== MagicType.Normal) this.changes.add(MaterialsChanged);
  }

  /** However many weapons an answer brings, each event comes once. */
  private flushChanges(): void {
    const changes = [WeaponsChanged, WearChanged, MaterialsChanged].filter(type => this.changes.has(type));
    this.changes.clear();
    for (const type of changes) this.emit(type);
    if (changes.length) this.refreshDots();
  }

  protected abstract refreshDots(): void;
}
