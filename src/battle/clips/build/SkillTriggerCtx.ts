import { ActionStateType } from '../../../core/enums/ActionStateType';
import { SkillKind } from '../../../data/BattleEnum';
import { PlaceholderSkill } from '../../../data/GameConst';
import { SkillTable } from '../../../data/tables/SkillTable';
import type { ActionNode } from '../../../ui/clips/ActionNode';

/** A cast, and the clip that what comes of it joins. */
export interface CastEntry {
  readonly fromId: number;
  readonly skillID: number;
  readonly targetId: number;
  readonly node: ActionNode;
}

interface OpenCast extends CastEntry {
  /** Only what this one reports may join the cast. */
  readonly group?: ResultGroup;
}

/** Results of one cast that follow one another, in a battle that is computed here. */
export interface ResultGroup {
  readonly casterId: number;
  readonly skillId: number;
  readonly round: number;
  /** Where their clips go. */
  readonly node: ActionNode;
  /** Reports that they have been shown. */
  readonly notify: ActionNode;
}

/**
 * Remembers, while results become clips, which casts are open: what one of them has caused plays inside its clips, not
 * after everything else. A clip that has begun takes nothing more.
 */
export class SkillTriggerCtx {
  /** Each was caused by the one before. */
  private stack: OpenCast[] = [];
  /** Attackers of one side who strike together: the first of them, and the clip that holds all. */
  sideCasterId = 0;
  sideNode?: ActionNode;
  /** Of which nothing says how they are shown. */
  readonly unshown = new Set<number>();
  private readonly skins = new Map<number, number>();
  private group?: ResultGroup;

  push(entry: CastEntry, sideCasterId = 0, sideNode?: ActionNode): void {
    this.stack.push({ ...entry, group: this.group });
    this.sideCasterId = sideCasterId;
    this.sideNode = sideNode;
  }

  /** The cast that a result belongs to. Those that are over then are forgotten. */
  find(caster: number, skill: number, target: number): CastEntry | undefined {
    const { stack } = this;
    const isSame = (entry: OpenCast | undefined) =>
      caster > 0 &&
      entry?.fromId === caster &&
      entry.skillID === skill &&
      entry.group === this.group &&
      isOpen(entry.node);
    const kind = skill > 0 ? SkillTable.get(skill)?.skillType : undefined;
    if (skill === PlaceholderSkill || (kind !== undefined && kind !== SkillKind.Passive)) {
      const root = skill !== PlaceholderSkill && isSame(stack[0]) ? stack[0] : undefined;
      this.stack = root ? [root] : [];
      return root;
    }
    const own = skill > 0 ? stack.findIndex(isSame) : -1;
    if (own >= 0) {
      const [entry] = stack.splice(own);
      return entry;
    }
    while (stack.length && !isCause(stack.at(-1)!, caster, skill, target)) stack.pop();
    return stack.at(-1);
  }

  /** The last cast, if it was on the unit. */
  topFor(unitId: number): CastEntry | undefined {
    const top = this.stack.at(-1);
    return top?.targetId === unitId && isOpen(top.node) ? top : undefined;
  }

  /** Who began the chain; 0 for nobody. */
  get rootCasterId(): number {
    return this.stack[0]?.fromId ?? 0;
  }

  // ---------------------------------------------------------------- groups

  /** Nothing when a new one has to begin. */
  groupOf(casterId: number, skillId: number, round: number): ResultGroup | undefined {
    const { group } = this;
    const isSame = group?.casterId === casterId && group.skillId === skillId && group.round === round;
    return isSame && isOpen(group.node) ? group : undefined;
  }

  setGroup(group: ResultGroup): void {
    this.group = group;
  }

  // ---------------------------------------------------------------- skins

  setSkin(unitId: number, skin: number): void {
    if (skin) this.skins.set(unitId, skin);
  }

  getSkin(unitId: number): number {
    return this.skins.get(unitId) ?? 0;
  }

  clearSkins(): void {
    this.unshown.clear();
    this.skins.clear();
  }

  /** Skins stay. */
  reset(): void {
    this.stack = [];
    this.sideCasterId = 0;
    this.sideNode = undefined;
    this.group = undefined;
  }
}

const isOpen = (node: ActionNode) => node.status === ActionStateType.Idle;

/** The unit acts again, or answers to what happened to it. */
function isCause({ node, fromId, targetId, skillID }: CastEntry, caster: number, skill: number, target: number) {
  const answers = targetId !== fromId && targetId === caster && (targetId !== target || skillID === skill);
  return isOpen(node) && (fromId === caster || answers);
}
