import { AttrId } from '../../data/AttrId';
import { EntityKind } from '../BattleViewEnum';
import type { AttrValue } from './AttrValue';
import type { BattleSkill } from './BattleSkill';
import type { BuffInstance } from './BuffInstance';

/** A change of an attribute that can be taken back. */
export interface AttrChange {
  readonly id: AttrId;
  readonly points: number;
  readonly share: number;
}

/** Who fights in a battle that is computed here. */
export class BattleUnit {
  /** By `AttrId`. */
  readonly attrs: (AttrValue | undefined)[] = [];
  /** Those that it casts in its turn, the normal one first. */
  skills: BattleSkill[] = [];
  /** Those that answer to events, by their ids. */
  readonly passives = new Map<number, BattleSkill>();
  /** In the order in which they came. */
  readonly buffLst: BuffInstance[] = [];
  /** `ControlFlag`s */
  status = 0;
  /** What its hits have taken in this round. */
  roundDamage = 0;
  /** Has had its death, and no other. */
  hasDied = false;
  /** The battle treats all units as beginners. */
  level = 0;

  constructor(
    /** Its camp and place: 2003. */
    readonly id: number,
    readonly camp: number,
    /** From 1; 1 and 2 are the front row. */
    readonly pos: number,
    readonly entityKind: EntityKind,
    readonly code: number,
    readonly roleId: number | bigint,
  ) {}

  get kind(): EntityKind {
    return this.entityKind;
  }

  get life(): number {
    return this.attrs[AttrId.Life]!.value;
  }

  get anger(): number {
    return this.attrs[AttrId.Anger]!.value;
  }

  get isDead(): boolean {
    return this.attrs[AttrId.Life]!.value <= 0;
  }

  /** 0 when it has none of it. */
  getAttr(id: AttrId): number {
    return this.attrs[id]?.value ?? 0;
  }

  /** Without what the battle has done to it; of life and anger the most that there can be. */
  getBaseAttr(id: AttrId): number {
    return this.attrs[id]?.base ?? 0;
  }

  /**
   * Points, then a share: 0.2 raises by a fifth. What the unit has none of can't change, and who has no life left gets
   * none.
   */
  addAttr(id: AttrId, points = 0, share = 0): void {
    if (id !== AttrId.Life || !this.isDead) this.attrs[id]?.add(points, share);
  }

  /** `addAttr` for a while: `undoAttr` takes the result. Nobody dies of it. */
  changeAttr(id: AttrId, points = 0, share = 0): AttrChange {
    const attr = this.attrs[id];
    if (!attr?.isGauge) {
      attr?.add(points, share);
      return { id, points, share };
    }
    const before = attr.value;
    this.addAttr(id, points, share);
    if (id === AttrId.Life && before > 0 && attr.value <= 0) attr.add(1);
    return { id, points: attr.value - before, share: 0 };
  }

  /** Nobody dies of it either. */
  undoAttr({ id, points, share }: AttrChange): void {
    this.addAttr(id, id === AttrId.Life ? Math.max(-points, 1 - this.life) : -points, -share);
  }
}

/** Alive, and somebody who takes turns and can be hit. */
export const isFighting = (unit: BattleUnit): boolean => unit.entityKind === EntityKind.HERO && !unit.isDead;
