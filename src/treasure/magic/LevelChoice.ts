import type { Magical } from '../../net/records/Magical';
import type { UuidNum } from '../../net/records/SEntity';
import { type LevelPlan, levelPlan } from './levelPlan';
import { MagicModule } from './MagicModule';
import { numOf } from './MagicStore';
import * as rules from './magicRules';
import { MagicTable, MagicType } from './magicTables';

/** Stacks that can be used up at once. */
const LIMIT = 100;

const expOf = ({ code }: Magical): number => MagicTable.get(code)?.expValue ?? 0;

/** What the player would use up to raise a weapon's level. */
export class LevelChoice {
  weapon!: Magical;
  /** How many of each stack. */
  private readonly chosen = new Map<string, number>();

  begin(weapon: Magical): void {
    this.weapon = weapon;
    this.chosen.clear();
  }

  /** Meanwhile others may have used up what was chosen, or a hero wears it. */
  update(): void {
    this.weapon = MagicModule.Ins.getWeapon(this.weapon.uuid) ?? this.weapon;
    for (const [uuid, num] of this.chosen) {
      const material = MagicModule.Ins.getWeapon(uuid);
      if (!material || !this.canUse(material)) this.chosen.delete(uuid);
      else this.chosen.set(uuid, Math.min(num, numOf(material)));
    }
  }

  canUse(material: Magical): boolean {
    return rules.feeds(this.weapon, material);
  }

  numOf({ uuid }: Magical): number {
    return this.chosen.get(uuid) ?? 0;
  }

  /** All of the stack is chosen: one more would be none. */
  isWhole(material: Magical): boolean {
    return this.numOf(material) === numOf(material);
  }

  /** Experience */
  get added(): number {
    const materials = [...this.chosen].map(([uuid, num]) => [MagicModule.Ins.getWeapon(uuid), num] as const);
    return materials.reduce((sum, [material, num]) => sum + (material ? expOf(material) * num : 0), 0);
  }

  get plan(): LevelPlan {
    return levelPlan(this.weapon, this.added);
  }

  /** Also what can't be used up, behind the others. The least valuable come first. */
  get materials(): Magical[] {
    const others = MagicModule.Ins.weapons.filter(({ uuid, code }) => {
      const kind = MagicTable.get(code)?.kind;
      return uuid !== this.weapon.uuid && kind !== undefined && kind !== MagicType.Star;
    });
    return others.sort(
      (a, b) =>
        Number(this.canUse(b)) - Number(this.canUse(a)) ||
        rules.qualityOf(a.code) - rules.qualityOf(b.code) ||
        a.star - b.star ||
        a.level - b.level ||
        a.code - b.code,
    );
  }

  // ---------------------------------------------------------------- choosing: each gives why it can't be done, if so

  /** One more or one less. One more than all of a stack is none. */
  change(material: Magical, delta: 1 | -1): string {
    const before = this.numOf(material);
    const num = before + delta > numOf(material) ? 0 : before + delta;
    const trouble = num > before ? this.whyFull : '';
    if (!trouble) this.set(material, num);
    return trouble;
  }

  /** As much as the next level takes. */
  addForNextLevel(): string {
    const trouble = this.whyFull;
    if (trouble) return trouble;
    const { added, plan } = this;
    for (const material of this.materials.filter(each => this.canUse(each))) {
      for (let num = this.numOf(material) + 1; num <= numOf(material); num++) {
        if (this.plan.level > plan.level || this.chosen.size >= LIMIT) break;
        this.set(material, num);
      }
    }
    return this.added > added ? '' : '没有可添加的材料';
  }

  private set({ uuid }: Magical, num: number): void {
    if (num > 0) this.chosen.set(uuid, num);
    else this.chosen.delete(uuid);
  }

  private get whyFull(): string {
    if (rules.isMaxLevel(this.weapon)) return '已满级';
    if (this.plan.level >= rules.maxLevel(this.weapon.code)) return '已选满';
    return this.chosen.size >= LIMIT ? `一次性最多放入${LIMIT}个材料` : '';
  }

  /** For the request; nothing is chosen any more. */
  takeAll(): UuidNum[] {
    const materials = [...this.chosen].map(([uuid, num]) => ({ uuid, num }));
    this.chosen.clear();
    return materials;
  }

  get isEmpty(): boolean {
    return !this.chosen.size;
  }
}
